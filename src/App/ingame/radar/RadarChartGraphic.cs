/*
 * Draws the values as a filled polygon, a fan of triangles around the middle, with an outline on
 * request. SetParam and IsDrawOutline only mark the shape dirty; OnLateUpdate then rebuilds mesh
 * and outline once, however many values have changed since, and OnDraw paints what was built.
 * GetParam hands out the live parameter, so a change to it must go back through SetParam to be
 * seen.
 */
using Engine;
using SkiaSharp;

/// <summary>The values of a radar chart: one corner on each axis, the first one straight up, the others clockwise.</summary>
public sealed class RadarChartGraphic : MeshNode, IClicked
{
    public const float LENGTH = 0.5f;

    private RadarParam[] radarParams;
    private SKPath? _outline;
    private bool isDirty = true;

    public RadarChartGraphic(int axes)
        : base("values") => radarParams = [.. Enumerable.Range(0, axes).Select(_ => new RadarParam())];

    public int Length => radarParams.Length;

    public RadarOutlineParam RadarOutlineParam { get; init; } = new();

    public Signal onClick { get; } = new();

    public bool IsDrawOutline
    {
        get;
        set
        {
            // A rebuild that is already pending stays pending when the value is the same.
            isDirty |= field != value;
            field = value;
        }
    }

    /// <summary>The way of an axis from the middle of a chart.</summary>
    public static Vec2 DirectionOf(int axis, int axes) => VectorUtility.RotDegreeClockWise((0, 1), axis * 360f / axes);

    /// <summary>None beyond the last axis.</summary>
    public RadarParam? GetParam(int idx)
    {
        if (idx >= radarParams.Length)
            return null;
        // Values are brought into 0 to 1 here, on reading; SetParam stores them as they come.
        radarParams[idx].percent = Math.Clamp(radarParams[idx].percent, 0, 1);
        return radarParams[idx];
    }

    /// <summary>An axis more makes the chart larger.</summary>
    public void SetParam(int idx, RadarParam param)
    {
        // With 5 axes, index 7 adds three, 5 to 7, and the directions close up to 45 degrees.
        if (idx >= radarParams.Length)
            radarParams = [.. radarParams, .. Enumerable.Range(radarParams.Length, idx + 1 - radarParams.Length).Select(_ => new RadarParam())];
        radarParams[idx] = param;
        isDirty = true;
    }

    protected override Rim Overhang => RadarOutlineParam.lineBold * Size.X;

    public void OnClick(Touch touch) => onClick.Raise();

    protected override void OnLateUpdate()
    {
        if (!isDirty)
            return;
        isDirty = false;
        Build();
    }

    protected override void OnDraw(SKCanvas canvas)
    {
        // Restoring drops any matrix or clip left by the mesh, so that neither touches the
        // outline.
        canvas.Save();
        base.OnDraw(canvas);
        canvas.Restore();
        if (IsDrawOutline)
            Brush.Outline(canvas, _outline!, RadarOutlineParam.lineBold * Size.X, RadarOutlineParam.lineColor);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        _outline?.Dispose();
    }

    private void Build()
    {
        if (Length < 3)
        {
            Log.Line("Cant' Create Radar. Please Create 3 more Radar Params.");
            Set([], []);
            return;
        }

        // A value of 0.6 lies 0.3 of the size from the middle; 0 is drawn as if it were 0.05.
        var corners = Enumerable.Range(0, Length).Select(axis => PointOf((0.5f, 0.5f)) + (DirectionOf(axis, Length) * GetParam(axis)!.DrawPercent * LENGTH * Size)).ToArray();
        for (var axis = 0; axis < Length; axis++)
        {
            if (radarParams[axis].target is { } target)
                target.At = corners[axis];
        }

        // Point 0 is the middle. With five axes the last triangle is 0, 5, 1, which closes the
        // fan.
        var fan = Enumerable.Range(1, Length).SelectMany(corner => new[] { 0, corner, (corner % Length) + 1 }).ToArray();
        Set([PointOf((0.5f, 0.5f)), .. corners], fan, radarParams.All(param => param.color == SKColors.White) ? [] : [SKColors.White, .. radarParams.Select(param => param.color)]);
        _outline?.Dispose();
        var upperLeft = PointOf((0, 1));
        using var line = new SKPathBuilder();
        // The mesh counts y upwards, the path downwards from the upper left, so y is turned round.
        line.MoveTo(corners[^1].X - upperLeft.X, upperLeft.Y - corners[^1].Y);
        foreach (var corner in corners)
            line.LineTo(corner.X - upperLeft.X, upperLeft.Y - corner.Y);
        line.Close();
        _outline = line.Detach();
    }
}
