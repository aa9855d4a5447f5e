namespace Engine;

/// <summary>A square of paper with a picture on it: pause, back, settings.</summary>
public sealed class IconButton : PaperButton
{
    public IconButton()
        : this("") { }

    public IconButton(string name)
        : base(name)
    {
        Size = (72, 72);
        Radius = 24;
        IconSize = 44;
    }
}
