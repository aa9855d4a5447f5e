/*
 * Draws one hint page from the data handed to the constructor: an image, a keyboard, a staff, or a
 * mix of these, depending on which parts of the page are filled. OnCreate adds the piano before
 * the staff because the piano's width decides how much room the staff gets. A node that blocks
 * touches goes in last, so the keyboard and sheets serve as pictures only.
 */
using Engine;
using InGame.corvane2018;
using InGame.corvane2018.FirstLooking;
using SkiaSharp;

namespace InGame.corvane2019.FirstLooking;

/// <summary>The picture of a <see cref="HintPage"/> on a white sheet: notes at the left, keys at the right. It is only looked at.</summary>
public sealed class HintPicture : Panel
{
    private const float Width = 784, Height = 216, Inner = 704, Gap = 24, Wood = 28, KeyHeight = 164;

    private readonly HintPage _page;
    private readonly bool _isLeft;

    public HintPicture(HintPage page, bool isLeft)
        : base("picture")
    {
        (_page, _isLeft) = (page, isLeft);
        Size = (Width, Height);
        Face = SKColors.White;
    }

    protected override void OnCreate()
    {
        if (_page.Picture != null)
            Add(new Image(_page.Picture) { Size = (Inner, Height - 24) });
        var keysWidth = _page.Keys.Count == 0 ? 0 : AddPiano();
        if (_page.Notes.Count > 0)
            AddStaff(keysWidth > 0 ? Inner - keysWidth - Gap : Inner);
        // nothing here answers
        Add(new Node("glass") { Fill = Rim.None, BlocksTouch = true });
    }

    private void AddStaff(float width)
    {
        var notes = _page.Notes.ConvertAll(chord => chord.ConvertAll(Written));
        // The shift keeps the staff at the left edge of the inner width: beside a piano 288 wide
        // it is 392 wide and moves by -156.
        var (size, at) = (new Vec2(width, Height - 24), new Vec2((width - Inner) / 2, 0));
        // A single chord of several notes puts the whole page on a chord sheet. Otherwise the line
        // below takes chord[0], so each entry of Notes must hold a pitch.
        if (notes.Exists(chord => chord.Count > 1))
        {
            var chords = new ChordSheet(size, notes.Count, gap: 20) { At = at, Clef = _page.Clef };
            Add(chords);
            chords.SetKeySignatures(_page.Key);
            chords.Set(notes);
            _page.Played.ForEach(chords.AddInput);
            chords.PointAt(_page.Now);
            return;
        }

        var line = new FirstLookingMusicSheet(size, notes.Count, gap: 20) { At = at, Clef = _page.Clef, HasFingerNumbers = _page.Fingers.Count > 0 };
        Add(line);
        line.SetKeySignatures(_page.Key);
        line.Set(notes.ConvertAll(chord => chord[0]));
        line.SetFingerNumbers(_page.Fingers);
        _page.Played.ForEach(pitch => line.Judge(pitch, Accidental.Natural));
        line.PointAt(_page.Now);
    }

    private PitchWithAccidental Written(Pitch pitch) => new(pitch, pitch.HasAccidental() ? _page.Sign : Accidental.Natural);

    /// <summary>Returns its width.</summary>
    private float AddPiano()
    {
        var (lowest, highest) = (_page.Keys[0], _page.Keys[^1]);
        var count = lowest.GetDegree(highest) + 1;
        var isAlone = _page.Notes.Count == 0;
        // Beside notes the keys share 260 but grow no wider than 62: five keys get 52 each, four
        // get 62.
        var keyWidth = isAlone ? 72 : Math.Min(62, 260f / count);
        var width = (count * keyWidth) + Wood;
        var keyboard = new Keyboard(lowest, highest, keyWidth, KeyHeight);
        Add(new KeyboardCase(keyboard, count) { At = (isAlone ? 0 : (Inner - width) / 2, 4) });
        keyboard.Set([lowest], highest, _isLeft);
        if (!_page.HasHand)
            keyboard.HideHand();
        foreach (var key in keyboard.keys)
            key.IsLit = _page.Lit.Contains(key.Pitch);
        return width;
    }
}
