using Engine;
using InGame.corvane2018.FirstLooking;
using QuenteralMusicalScore;
using SkiaSharp;

/// <summary>Five lines with clef and key signature. The node's middle is that of the middle line.</summary>
public sealed class Staff : Node
{
    /// <summary>Where the signature begins, in gaps from the left end.</summary>
    private const float SignatureAt = 3.6f;

    /// <param name="gap">From line to line.</param>
    public Staff(float width, float gap = DefaultNote.Gap)
        : base("staff")
    {
        Gap = gap;
        Size = (width, 4 * gap);
    }

    public float Gap { get; }

    public Clef Clef
    {
        get;
        set
        {
            field = value;
            Repaint();
        }
    }

    public KeySignatureType Key
    {
        get;
        set
        {
            field = value;
            Repaint();
        }
    }

    /// <summary>The signs of the key lie between these two, counted from the left end.</summary>
    public (float From, float To) Signature => (SignatureAt * Gap, (SignatureAt + Engraver.WidthOfSigns(Key)) * Gap);

    protected override bool HasLook => true;

    protected override Rim Overhang => new(0, 2 * Gap, Gap, 2 * Gap);

    protected override void OnDraw(SKCanvas canvas)
    {
        Engraver.Lines(canvas, 0, Size.X, 2 * Gap, Gap);
        Brush.Line(canvas, Size.X, 0, Size.X, 4 * Gap, 0.16f * Gap, Engraver.LineColour);
        if (Clef is not (Clef.G or Clef.F))
            return;
        var sign = Clef == Clef.F ? ClefType.FClef : ClefType.GClef;
        Engraver.Clef(canvas, sign, 0.6f * Gap, 2 * Gap, Gap);
        Engraver.KeySignature(canvas, Key, sign, SignatureAt * Gap, 2 * Gap, Gap);
    }
}
