using System.Text;
using Engine;

namespace Preview;

/// <summary>The scene as text: who is there, where on the canvas, what it says, and which of its switches are off.</summary>
public static class NodeTree
{
    public static string Write()
    {
        var text = new StringBuilder();
        foreach (var scene in Scenes.Loaded.Append(Scenes.Kept))
        {
            if (scene.Roots.Count > 0)
                text.AppendLine($"scene {(scene == Scenes.Kept ? "kept" : scene.Name)}");
            foreach (var root in scene.Roots)
                Write(text, root, 1);
        }

        return text.ToString().TrimEnd();
    }

    public static string Write(Node node)
    {
        var text = new StringBuilder();
        Write(text, node, 0);
        return text.ToString().TrimEnd();
    }

    /// <summary>What the node says, else the first below it that says something.</summary>
    public static string? TextOf(Node node) =>
        OwnText(node) ?? node.AllBelow<Node>().Select(OwnText).FirstOrDefault(text => text != null);

    /// <summary>As it is read, without tags and the readings above words. Labels, text fields and the app's own widgets alike have a "Text".</summary>
    public static string? OwnText(Node node) => node.GetType().GetProperty("Text") is { CanRead: true } says && says.GetValue(node) is string text ? Markup.Plain(text) : null;

    private static void Write(StringBuilder text, Node node, int depth)
    {
        var type = node.GetType().Name;
        var place = View.ToCanvas(node);
        text.Append(' ', depth * 2).Append(node.Name.Length > 0 && node.Name != type ? $"{node.Name} {type}" : type);
        text.Append(FormattableString.Invariant($" at {place.X:0.#},{place.Y:0.#}"));
        if (node.Size != Vec2.Zero)
            text.Append(FormattableString.Invariant($" size {node.Size.X:0.#}x{node.Size.Y:0.#}"));
        if (OwnText(node) is { } says)
            text.Append($" \"{says.ReplaceLineEndings("\\n")}\"");
        if (node.Behaviours.Count > 0)
            text.Append(" [" + string.Join(", ", node.Behaviours.Select(behaviour => behaviour.GetType().Name + (behaviour.Enabled ? "" : " off"))) + "]");
        foreach (var (isSo, word) in Switches(node))
            text.Append(isSo ? " " + word : "");
        text.AppendLine();
        if (!node.Active)
            return;
        foreach (var child in node.Children)
            Write(text, child, depth + 1);
    }

    private static (bool IsSo, string Word)[] Switches(Node node) =>
    [
        (node is Toggle { IsOn: true }, "on"),
        (node is Selectable { Interactable: false }, "not interactable"),
        (!node.Active, "inactive"),
        (!node.Enabled, "disabled"),
        (!node.Visible, "invisible"),
        (node.Opacity < 1, FormattableString.Invariant($"opacity {node.Opacity:0.##}")),
    ];
}
