using Engine;
using InGame.corvane2018.FirstLooking;

namespace InGame.corvane2018;

/// <summary>
/// One staff with notes or chords at even distances behind clef and key signature. The node's box is the room they have: the
/// staff lies in its middle, and moves or shrinks only when notes or what belongs to them would stand outside.
/// </summary>
public abstract class StaffRow : Node
{
    protected const float Gap = DefaultNote.Gap;

    /// <summary>Further apart, notes no longer read as a row.</summary>
    private const float MostDistance = 7.6f * Gap;

    /// <summary>What a head and the air about it need, from its middle up or down, in gaps.</summary>
    private const float Head = 0.9f;

    private const float HighHead = 2.5f;

    /// <summary>The notes behind which a bar ends, by their numbers. Nothing here means that all are one bar.</summary>
    protected List<int> _notesPerMeasures = [];

    protected Key _key;

    private readonly float _gap;
    private readonly IReadOnlyList<Node> _columns;
    private readonly Node _page;
    private readonly Staff _staff = new(0);
    private readonly Node _barLines = new("bars");
    private readonly Box _here = new(Palette.Marker) { Name = "here", Radius = 0.7f * Gap, Active = false };
    private readonly Box _signature = new(Palette.GoldLight) { Name = "signature", Radius = 0.7f * Gap, Active = false };

    /// <param name="size">The room for the staff and all its notes.</param>
    /// <param name="gap">From line to line.</param>
    /// <param name="columns">As many as the longest row needs.</param>
    protected StaffRow(Vec2 size, float gap, IReadOnlyList<Node> columns)
    {
        Name = "sheet";
        Size = size;
        (_gap, _columns) = (gap, columns);
        foreach (var (i, column) in columns.Index())
            column.Name = $"note{i + 1}";
        Add(_page = new Node("page") { Children = [Ground, _staff, _barLines, .. columns] });
        Ground.Add(_here, _signature);
        LayOut(columns.Count);
    }

    public Clef Clef
    {
        get => _staff.Clef;
        set => _staff.Clef = value;
    }

    public Key Key => _key;

    /// <summary>For what lies under the lines. It is measured as the notes are, from the middle of the middle line.</summary>
    public Node Ground { get; } = new("ground");

    /// <summary>How much of the room under the staff is taken, from the middle line down, in gaps.</summary>
    protected virtual float RoomBelow => 0;

    public virtual void SetKeySignatures(Key key)
    {
        _key = key;
        _staff.Key = key.ToKeySignature();
    }

    /// <summary>A hint: do not forget the signs behind the clef. It shows nothing where there are none.</summary>
    public void OnClickHintButton()
    {
        var (from, to) = _staff.Signature;
        _signature.Active = to > from;
        _signature.Size = (to - from + (0.7f * Gap), 5.8f * Gap);
        _signature.At = (((from + to - _staff.Size.X) / 2) - (0.05f * Gap), 0.4f * Gap);
    }

    public void ResetHints() => _signature.Active = false;

    /// <summary>Where a name or mark of a note stands: above the staff, or below it when the head is up there.</summary>
    internal static float PlaceBeyondStaff(float height) => height < HighHead * Gap ? 3.5f * Gap : -3.4f * Gap;

    /// <summary>Puts the mark of "now" under a note, or takes it away.</summary>
    public void PointAt(int? index)
    {
        var heads = index is { } at && at < _columns.Count ? Heads(_columns[at]) : [];
        _here.Active = heads.Count > 0;
        if (!_here.Active)
            return;
        var x = _columns[index!.Value].At.X;
        var signs = heads.FindAll(head => head.HasSign);
        var (left, right) = (x - (signs.Count > 0 ? (2.85f * Gap) + signs.Max(head => head.SignShift) : 1.35f * Gap), x + (1.35f * Gap));
        var (low, high) = (Math.Min(-4.1f, LowestOf(heads) - Head) * Gap, Math.Max(4.1f, HighestOf(heads) + Head) * Gap);
        _here.Size = (right - left, high - low);
        _here.At = ((left + right) / 2, (low + high) / 2);
    }

    /// <summary>Spreads the first so many columns over the staff, and finds room for what they show.</summary>
    protected void LayOut(int count)
    {
        FitHeight();
        var from = _staff.Signature.To + (1.6f * Gap) - (_staff.Size.X / 2);
        var room = (_staff.Size.X / 2) - from;
        var distance = Math.Min(room / Math.Max(count, 1), MostDistance);
        var first = from + ((room - (distance * (count - 1))) / 2);
        foreach (var (i, column) in _columns.Index())
            column.At = (first + (distance * i), 0);
        _barLines.DestroyChildren();
        foreach (var last in _notesPerMeasures.Where(last => last < count - 1))
            _barLines.Add(new Box(Engraver.LineColour) { Size = (0.12f * Gap, 4.09f * Gap), At = (first + (distance * (last + 0.5f)), 0) });
        PointAt(null);
    }

    private static List<DefaultNote> Heads(Node column) => column.AllBelow<DefaultNote>().FindAll(note => note.IsDisplaying);

    private static float LowestOf(List<DefaultNote> heads) => heads.Min(head => head.ImageHeight) / Gap;

    private static float HighestOf(List<DefaultNote> heads) => heads.Max(head => head.ImageHeight) / Gap;

    /// <summary>Each note needs room for its head, and for its mark beyond the staff.</summary>
    private void FitHeight()
    {
        const float Clef = 3.4f, MarkAbove = 4.6f, MarkBelow = 4.2f;
        float above = Clef, below = Math.Max(Clef, RoomBelow);
        foreach (var heads in _columns.Select(Heads).Where(heads => heads.Count > 0))
        {
            var (low, high) = (LowestOf(heads), HighestOf(heads));
            above = Math.Max(above, high < HighHead ? MarkAbove : high + Head);
            below = Math.Max(below, high < HighHead ? Head - low : Math.Max(MarkBelow, Head - low));
        }

        var scale = Math.Min(_gap, Size.Y / (above + below)) / Gap;
        var half = Size.Y / scale / 2;
        _page.Scale = (scale, scale);
        _page.At = (0, scale * Math.Max((below * Gap) - half, Math.Min(0, half - (above * Gap))));
        _staff.Size = (Size.X / scale, 4 * Gap);
    }
}
