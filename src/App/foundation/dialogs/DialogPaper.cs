using Engine;

/// <summary>How the usual dialog looks: the conductor thinks, the paper beside him is as high as what is written on it.</summary>
public sealed class DialogPaper : Node
{
    private const float Width = 560, Inner = 496;

    public DialogPaper(params Node[] buttons)
        : base("paper")
    {
        Children =
        [
            new Image("conductor/thinking") { At = (-288, -6), Size = (256, 320) },
            new Panel("panel")
            {
                At = (104, 0),
                Size = (Width, 304),
                Behaviours = [new Column { FitsNode = true, KeepsWidth = true, Padding = new Rim(32, 44, 32, 32), Spacing = 20 }],
                Children =
                [
                    Title,
                    Detail,
                    new Node("buttons") { Size = (Inner, 88), Children = [.. buttons], Behaviours = [new Row { Spacing = 24, Padding = new Rim(0, 0, 0, 8) }] },
                ],
            },
        ];
    }

    public Label Title { get; } = new() { Name = "title", Size = (Inner, 0), Style = Look.Heading, LeastSize = 24 };

    public Label Detail { get; } = new() { Name = "detail", Size = (Inner, 0), Style = Look.Small };

    /// <summary>An empty text takes no room.</summary>
    public static void Write(Label label, string text)
    {
        label.Text = text;
        label.Active = text.Length > 0;
    }
}
