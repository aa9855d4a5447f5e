using Engine;
using SkiaSharp;

/// <summary>What stands behind the values of a radar chart: a spoke for each axis, and rings.</summary>
public sealed class RadarChartFrameGraphic : MeshNode
{
    private readonly List<Vec2> _points = [];
    private readonly List<int> _triangles = [];
    private readonly List<SKColor> _colours = [];
    private int radarCnt;

    public RadarChartFrameGraphic()
        : base("frame") { }

    /// <summary>Widths of the rings, measured along the axes, and of the spokes, as shares of the chart's size.</summary>
    public float FrameBold { get; init; } = 0.02f;

    public float StateBold { get; init; } = 0.02f;

    /// <summary>The rim, the spokes and the rings within.</summary>
    public SKColor FrameColor { get; init; } = Palette.PaperEdge;

    public SKColor StateColor { get; init; } = Palette.PaperRim;

    public SKColor InnerColor { get; init; } = Palette.PaperRim;

    /// <summary>Rings, with the rim.</summary>
    public int MaxLine { get; init; } = 2;

    /// <summary>The values, which say how many axes there are.</summary>
    public required RadarChartGraphic radarChart { get; init; }

    /// <summary>What shall stand at the corners of the rim.</summary>
    public IReadOnlyList<Node> targets { get; init; } = [];

    protected override void OnLateUpdate()
    {
        if (radarCnt == radarChart.Length)
            return;
        radarCnt = radarChart.Length;
        _points.Clear();
        _triangles.Clear();
        _colours.Clear();
        if (radarCnt >= 3)
            Build();
        Set([.. _points], [.. _triangles], [.. _colours]);
    }

    private void Build()
    {
        for (var axis = 0; axis < radarCnt; axis++)
        {
            var way = RadarChartGraphic.DirectionOf(axis, radarCnt);
            var side = VectorUtility.RotDegreeClockWise(way, 90) * (StateBold / 2);
            AddPair(side, StateColor);
            AddPair(side, StateColor, way * RadarChartGraphic.LENGTH);
            _triangles.AddQuad(4 * axis, (4 * axis) + 1, (4 * axis) + 2, (4 * axis) + 3);
        }

        for (var ring = 1; ring < MaxLine; ring++)
            AddRing((float)ring / MaxLine, InnerColor);
        var rim = _points.Count;
        AddRing(1, FrameColor);
        for (var axis = 0; axis < Math.Min(radarCnt, targets.Count); axis++)
            targets[axis].At = _points[rim + (2 * axis) + 1];
    }

    private void AddRing(float level, SKColor colour)
    {
        var first = _points.Count;
        for (var axis = 0; axis < radarCnt; axis++)
        {
            var way = RadarChartGraphic.DirectionOf(axis, radarCnt);
            AddPair(way * (FrameBold / 2), colour, way * (RadarChartGraphic.LENGTH * level));
            var next = first + (2 * ((axis + 1) % radarCnt));
            _triangles.AddQuad(first + (2 * axis), first + (2 * axis) + 1, next, next + 1);
        }
    }

    /// <summary>A point on either side of a place, all in shares of the chart's size.</summary>
    private void AddPair(Vec2 aside, SKColor colour, Vec2 at = default)
    {
        _points.Add(PointOf((0.5f, 0.5f) + at - aside));
        _points.Add(PointOf((0.5f, 0.5f) + at + aside));
        _colours.AddRange([colour, colour]);
    }
}
