using Engine;
using QuenteralMusicalScore;
using SkiaSharp;

namespace InGame.corvane2018.FirstLooking;

/// <summary>
/// One note of the simple staffs: head, ledger lines, stem with flag or beam, dot, sign, and perhaps its name and finger.
/// The node stands on the staff's middle line; a step is <see cref="Step"/> units, and who needs a larger staff scales it.
/// </summary>
public class DefaultNote : Node
{
    /// <summary>From a line to the next space.</summary>
    public const float Step = 10;

    /// <summary>From a line to the next.</summary>
    public const float Gap = 2 * Step;

    /// <summary>What a child can still count; further than these no head is dragged.</summary>
    private const int MostLedgerLines = 3;

    private const float LedgerReach = (4 + (2 * MostLedgerLines)) * Step;

    private Accidental? _sign;
    private SKColor _signColour = Engraver.Ink, _lineColour = Engraver.LineColour;
    private int _lines, _extraHighLines;

    public DefaultNote(MusicNoteType value = MusicNoteType.fourMinutesNote)
    {
        Value = value;
        Size = (3 * Gap, 2 * LedgerReach);
        Head = new NoteHead(value, Gap) { Size = (1.8f * Gap, 1.1f * Gap), Active = false };
        Add(Head);
    }

    public MusicNoteType Value { get; }

    /// <summary>Where it stands tells the note's height; it can be hidden and coloured.</summary>
    public NoteHead Head { get; }

    /// <summary>The sounding pitch last shown.</summary>
    public Pitch Pitch { get; private set; }

    public bool IsUp { get; private set; }

    /// <summary>Notes of a chord share the stem of their column.</summary>
    public bool HasStem { get; init; } = true;

    public bool HasDot { get; init; }

    /// <summary>Forces the stem's direction.</summary>
    public bool? AlwaysUp { get; init; }

    /// <summary>Joins the stems of neighbouring notes, which then point the same way.</summary>
    public Beam? Beam { get; internal set; }

    /// <summary>The name in hiragana, where the template has one.</summary>
    public Label? NameText
    {
        get;
        init
        {
            field = value;
            AddHidden(value);
        }
    }

    public Label? FingerNumber
    {
        get;
        init
        {
            field = value;
            if (value != null)
                Add(value);
        }
    }

    public bool IsDisplaying => Head.Active;

    public SKColor Color => Head.Tint;

    public float ImageHeight => Head.At.Y;

    /// <summary>As high as the ledger lines reach, and a step more.</summary>
    public float MaxHeight => LedgerReach + Step;

    public float MinHeight => -MaxHeight;

    protected override bool HasLook => true;

    /// <summary>A stem or a flat reaches four gaps beyond the head, and a chord's signs stand in up to four columns.</summary>
    protected override Rim Overhang
    {
        get
        {
            var height = Math.Max(Math.Abs(ImageHeight) - LedgerReach, 0) + (4.5f * Gap);
            return new(6 * Gap, height, 2 * Gap, height);
        }
    }

    /// <summary>The end of the stem, in steps of y upwards from the middle line.</summary>
    internal float StemEnd { get; set; }

    /// <summary>Units by which the sign stands further left, to make room for other heads and signs.</summary>
    internal float SignShift { get; set; }

    internal float StemX => (IsUp ? Engraver.StemAside : -Engraver.StemAside) * Gap;

    private int HeadStep => (int)MathF.Round(ImageHeight / Step);

    /// <summary>In the colour of ink.</summary>
    public void Display(Pitch pitch, Clef clef, Accidental accidental, bool accidentalIsShifted, bool exceptText) =>
        Display(pitch, Engraver.Ink, clef, accidental, accidentalIsShifted, exceptText);

    /// <summary>Draws the note with its sign; a natural one has none.</summary>
    public void Display(Pitch pitch, SKColor color, Clef clef, Accidental accidental, bool accidentalIsShifted, bool exceptText)
    {
        Pitch = pitch;
        if (!exceptText)
            SetName(pitch, accidental);
        SetPosition(pitch, clef, accidental);
        SetColor(color, setBarColor: true, setAccidentalColor: true);
        SignShift = accidentalIsShifted ? 20 : 0;
        _sign = accidental == Accidental.Natural ? null : accidental;
        SetDirection(AlwaysUp ?? (ImageHeight < 0 && !HasAddedNoteAboveTheMiddle()));
    }

    public virtual void Hide()
    {
        Head.Active = false;
        NameText?.Active = false;
        (_sign, _lines, _extraHighLines, _lineColour) = (null, 0, 0, Engraver.LineColour);
        Repaint();
    }

    /// <summary>Puts the head to its place, with the ledger lines that it needs.</summary>
    public void SetPosition(Pitch pitch, Clef clef, Accidental accidental)
    {
        var step = pitch.HeightOnSheet(clef, accidental);
        Head.At = (0, step * Step);
        Head.Active = true;
        FingerNumber?.At = (0, step >= 5 ? Head.At.Y + 30 : 70);
        DisplayLines();
    }

    public void SetColor(SKColor color, bool setBarColor, bool setAccidentalColor)
    {
        Head.Tint = color;
        if (setBarColor)
            _lineColour = color == Engraver.Ink ? Engraver.LineColour : color;
        if (setAccidentalColor)
            _signColour = color;
        Repaint();
    }

    public void SetAccidentalColor(SKColor color)
    {
        _signColour = color;
        Repaint();
    }

    /// <summary>Shows this sign, also a natural one, and no other.</summary>
    public void DisplayAccidental(Accidental accidental)
    {
        _sign = accidental;
        Repaint();
    }

    public void HideAccidental()
    {
        _sign = null;
        Repaint();
    }

    internal bool HasSign => _sign != null;

    public bool IsDisplayingAccidental(Accidental accidental) => _sign == accidental;

    public void SetName(Pitch pitch, Accidental accidental) => NameText?.Text = pitch.ToJapanese(accidental);

    public void DisplayName()
    {
        if (IsDisplaying)
            NameText?.Active = true;
    }

    public void SetFingerNumber(int num) => FingerNumber?.Text = num.ToString();

    /// <summary>The drawing stays as it is.</summary>
    public void UpdatePitch(Pitch pitch) => Pitch = pitch;

    public void SetDirection(bool isUp)
    {
        IsUp = isUp;
        // a stem reaches at least the middle line
        var length = (MusicNoteTypeInfo.flagCount(Value) > 1 ? 4.1f : Engraver.StemLength) * Gap;
        StemEnd = isUp ? Math.Max(ImageHeight + length, 0) : Math.Min(ImageHeight - length, 0);
        Beam?.Lay();
        Repaint();
    }

    internal void JoinBeam(bool isUp, float end)
    {
        (IsUp, StemEnd) = (isUp, end);
        Repaint();
    }

    /// <summary>The ledger lines that the head needs where it stands now.</summary>
    public void DisplayLines()
    {
        _lines = HeadStep;
        _extraHighLines = 0;
        Repaint();
    }

    /// <summary>Upper ledger lines up to a height, for a second note above this one.</summary>
    public void DisplayHighLines(float noteHeight)
    {
        _extraHighLines = (int)((noteHeight + (Step / 2)) / Step);
        Repaint();
    }

    protected override void OnDraw(SKCanvas canvas)
    {
        var (x, middle) = (Size.X / 2, Size.Y / 2);
        var (half, signAt) = Value == MusicNoteType.oneMinutesNote ? (1.25f, 1.17f) : (1.05f, 0.95f);
        Engraver.LedgerLines(canvas, _lines, x, middle, Gap, _lineColour, half);
        if (_extraHighLines > _lines)
            Engraver.LedgerLines(canvas, _extraHighLines, x, middle, Gap, _lineColour, half);
        if (_sign is { } sign)
            Engraver.Sign(canvas, sign.ToAccidentalType(), x - (signAt * Gap) - SignShift, middle - ImageHeight, Gap, _signColour);
        if (!IsDisplaying)
            return;
        if (HasDot)
            Engraver.Dot(canvas, HeadStep, x, middle, Gap, Color);
        if (HasStem && Value != MusicNoteType.oneMinutesNote)
        {
            var value = Beam == null ? Value : MusicNoteType.fourMinutesNote;
            Engraver.Stem(canvas, value, x + StemX, middle - ImageHeight - (IsUp ? 0.12f : -0.12f) * Gap, middle - StemEnd, Gap, Color);
        }
    }

    private bool HasAddedNoteAboveTheMiddle() =>
        AllBelow<IAddedNote>() is { Count: > 0 } added && ImageHeight + (added.FindMax(note => note.DiffFromBase).DiffFromBase * Step) > 0;

    private void AddHidden(Label? label)
    {
        if (label == null)
            return;
        label.Active = false;
        Add(label);
    }
}
