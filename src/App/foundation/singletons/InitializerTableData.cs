using Engine;

/// <summary>One service that exists before the first screen.</summary>
/// <param name="Object">Makes the node with the service and everything it needs.</param>
/// <param name="DontDestroy">Whether it outlives the first screen.</param>
public sealed record InitializerTableData(Func<Node> Object, bool DontDestroy = true);
