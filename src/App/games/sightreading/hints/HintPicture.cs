using Engine;
using InGame.corvane2018;
using InGame.corvane2018.FirstLooking;

namespace InGame.corvane2019.FirstLooking;

/// <summary>The picture of a <see cref="HintPage"/>, on a sheet of its own. It is only looked at.</summary>
public sealed class HintPicture : Panel
{
    private const float Width = 784, Height = 216, Inner = 704, Gap = 24, HighestKey = 150;

    public HintPicture(HintPage page, bool isLeft)
        : base("picture")
    {
        Size = (Width, Height);
        Face = SkiaSharp.SKColors.White;
        if (page.Picture != null)
            Add(new Image(page.Picture) { Size = (Inner, Height - 24) });
        var keysWidth = page.Keys.Count == 0 ? 0 : page.Notes.Count == 0 ? Inner : 276;
        var staffWidth = Inner - (keysWidth > 0 ? keysWidth + Gap : 0);
        if (page.Notes.Count > 0)
            Add(Staff(page, staffWidth));
        if (page.Keys.Count > 0)
            Add(Piano(page, keysWidth, isLeft));
        // nothing here answers
        Add(new Node("glass") { Fill = Rim.None, BlocksTouch = true });
    }

    private static StaffRow Staff(HintPage page, float width)
    {
        var (size, at) = (new Vec2(width, Height - 24), new Vec2((width - Inner) / 2, 0));
        var written = page.Notes.ConvertAll(chord => chord.ConvertAll(pitch => new PitchWithAccidental(pitch, pitch.HasAccidental() ? page.Sign : Accidental.Natural)));
        if (page.Notes.Exists(chord => chord.Count > 1))
        {
            var chords = new ChordSheet(size, page.Notes.Count, gap: 20) { At = at, Clef = page.Clef };
            chords.SetKeySignatures(page.Key);
            chords.Set(written);
            page.Played.ForEach(chords.AddInput);
            return chords;
        }

        var notes = new FirstLookingMusicSheet(size, page.Notes.Count, gap: 20) { At = at, Clef = page.Clef, HasFingerNumbers = page.Fingers.Count > 0 };
        notes.SetKeySignatures(page.Key);
        notes.Set(written.ConvertAll(chord => chord[0]));
        notes.SetFingerNumbers(page.Fingers);
        page.Played.ForEach(pitch => notes.Judge(pitch, Accidental.Natural));
        return notes;
    }

    /// <summary>The lower end lies behind the edge of the sheet, as it does on the screen.</summary>
    private static Node Piano(HintPage page, float width, bool isLeft)
    {
        var (lowest, highest) = (page.Keys[0], page.Keys[^1]);
        var count = lowest.GetDegree(highest) + 1;
        var keyWidth = (width - 28) / count;
        var keyboard = new Keyboard(lowest, highest, keyWidth, HighestKey);
        var piano = new KeyboardCase(keyboard, count) { At = ((Inner - width) / 2, -6) };
        keyboard.Set(PitchExtension.GetPitches(lowest, highest), highest, isLeft);
        if (!page.HasHand)
            keyboard.HideHand();
        foreach (var key in keyboard.keys)
            key.IsLit = page.Lit.Contains(key.Pitch);
        return piano;
    }
}
