public static class VertexHelperUtility
{
    /// <summary>Two triangles between two pairs of points: the first two numbers are one end, the last two the other.</summary>
    public static void AddQuad(this List<int> triangles, int i0, int i1, int i2, int i3) => triangles.AddRange([i0, i3, i2, i0, i1, i3]);
}
