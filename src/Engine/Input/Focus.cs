namespace Engine;

/// <summary>Who has the keyboard. Tab goes from one to the next in tree order; a press elsewhere takes it away.</summary>
public static class Focus
{
    public static Node? Node { get; private set; }

    /// <summary>True after Tab or arrows, false after a press: only then a ring is drawn around what has the focus.</summary>
    public static bool ByKeyboard { get; private set; }

    /// <summary>
    /// Called with the text field that wants the system's text input, and again whenever its <see cref="TextField.CaretPlace"/> has moved;
    /// with nothing when the writing ends. The host then also clears what the input method is composing, since the field has kept it.
    /// </summary>
    public static Action<Node?> TextInput { get; set; } = _ => { };

    public static void Set(Node? node, bool byKeyboard = false)
    {
        ByKeyboard = byKeyboard;
        if (node == Node)
            return;
        var old = Node.OrNone();
        Node = node;
        old?.Get<IFocused>()?.OnFocus(false);
        node?.Get<IFocused>()?.OnFocus(true);
    }

    public static void Next(bool back = false)
    {
        var all = Scenes.FindAll<IFocused>().OfType<Living>().Where(living => living.IsAtWork && IsReachable(living.Owner)).Select(living => living.Owner).ToList();
        if (all.Count == 0)
            return;
        var at = Node == null ? -1 : all.IndexOf(Node);
        Set(all[(at + (back ? all.Count - (at < 0 ? 0 : 1) : 1)) % all.Count], byKeyboard: true);
    }

    internal static void PressedOn(Node? hit)
    {
        var node = hit;
        while (node != null && node.Get<IFocused>() == null)
            node = node.Parent;
        Set(node);
    }

    internal static void Forget()
    {
        Node = null;
        ByKeyboard = false;
        TextInput = _ => { };
    }

    /// <summary>Nothing under an open dialog can be reached by keys either.</summary>
    private static bool IsReachable(Node node) => HitTest.At(View.ToCanvas(node))?.IsWithin(node) == true;
}
