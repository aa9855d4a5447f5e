using Engine;
using QuenteralMusicalScore;
using SkiaSharp;

namespace InGame.corvane2018.FirstLooking;

/// <summary>
/// Joins the stems of neighbouring notes. It stands in the same parent as they do, lies flat for notes of one height,
/// and otherwise leans a little with them.
/// </summary>
public sealed class Beam : Node
{
    private const float Gap = DefaultNote.Gap;

    private readonly DefaultNote[] _notes;

    public Beam(params DefaultNote[] notes)
    {
        _notes = notes;
        foreach (var note in notes)
            note.Beam = this;
    }

    protected override bool HasLook => true;

    protected override Rim Overhang
    {
        get
        {
            var reach = (_notes[^1].At.X - _notes[0].At.X) + (8 * Gap);
            return new(reach, 10 * Gap, reach, 10 * Gap);
        }
    }

    /// <summary>Gives all notes one direction and ends their stems on one line.</summary>
    internal void Lay()
    {
        var shown = Array.FindAll(_notes, note => note.IsDisplaying);
        if (shown.Length < 2)
            return;
        var isUp = _notes[0].AlwaysUp ?? (shown.Min(note => note.ImageHeight) + shown.Max(note => note.ImageHeight) < 0);
        var (first, last) = (shown[0], shown[^1]);
        var rise = Math.Clamp((last.ImageHeight - first.ImageHeight) / Gap, -1, 1) * 0.9f * Gap;
        float Lean(DefaultNote note) => (note.At.X - first.At.X) / (last.At.X - first.At.X) * rise;
        // the nearest head still has a stem of decent length
        var start = isUp
            ? shown.Max(note => note.ImageHeight - Lean(note)) + (3.2f * Gap)
            : shown.Min(note => note.ImageHeight - Lean(note)) - (3.2f * Gap);
        foreach (var note in shown)
            note.JoinBeam(isUp, start + Lean(note));
        Repaint();
    }

    protected override void OnDraw(SKCanvas canvas)
    {
        for (var i = 0; i < _notes.Length; i++)
        {
            var (note, next) = (_notes[i], i + 1 < _notes.Length ? _notes[i + 1] : null);
            if (!note.IsDisplaying)
                continue;
            for (var beam = 0; beam < Math.Max(FlagsOf(note), 1); beam++)
            {
                var inward = (note.IsUp ? 0.76f : -0.76f) * beam * Gap;
                if (next is { IsDisplaying: true } && (beam == 0 || FlagsOf(next) > beam))
                    Engraver.Beam(canvas, EndOf(note, inward), EndOf(next, inward), note.IsUp, Gap, note.Color == next.Color ? note.Color : Engraver.Ink);
                else if (beam > 0 && (i == 0 || FlagsOf(_notes[i - 1]) <= beam))
                    DrawStub(canvas, note, isAhead: i == 0, inward);
            }
        }
    }

    private static int FlagsOf(DefaultNote note) => MusicNoteTypeInfo.flagCount(note.Value);

    /// <summary>A short note beside a longer one: its second beam is a piece that points into the group.</summary>
    private void DrawStub(SKCanvas canvas, DefaultNote note, bool isAhead, float inward)
    {
        var end = EndOf(note, inward);
        var other = new SKPoint(end.X + (isAhead ? 1.1f : -1.1f) * Gap, end.Y);
        Engraver.Beam(canvas, isAhead ? end : other, isAhead ? other : end, note.IsUp, Gap, note.Color);
    }

    private SKPoint EndOf(DefaultNote note, float inward) =>
        new((Size.X / 2) + note.At.X - At.X + note.StemX, (Size.Y / 2) - (note.At.Y - At.Y) - note.StemEnd + inward);
}
