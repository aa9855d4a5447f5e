namespace Engine;

/// <summary>The root of a tree that is measured in canvas units: 1280 × 720, the origin in the middle.</summary>
public class Canvas : Node
{
    public const float Width = 1280, Height = 720;

    /// <summary>The order of the scenes' own canvases, of dialogs above them, and of the busy overlay above all.</summary>
    public const int Scenery = 0, Dialogs = 100, Busy = 200;

    /// <summary>Pictures behind the world, which stay as they are whatever its camera does.</summary>
    public const int Backdrop = -100;

    public Canvas()
        : this("canvas") { }

    public Canvas(string name, int layer = Scenery)
        : base(name)
    {
        Size = (Width, Height);
        Layer = layer;
    }

    /// <summary>Higher ones are drawn later and touched first.</summary>
    public int Layer { get; }
}
