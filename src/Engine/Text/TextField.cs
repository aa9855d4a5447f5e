using SkiaSharp;

namespace Engine;

/// <summary>
/// One line that a parent or child writes. The caret, the selection and what an input method is composing are shown in place.
/// While it is written in, <see cref="Focus.TextInput"/> has it, and hears anew whenever the caret has moved.
/// </summary>
public sealed class TextField : Selectable, IDragged
{
    private const float TextSize = 28, Margin = 24, DoubleClickSeconds = 0.4f;

    private static readonly TextStyle Written = new() { Size = TextSize, Color = SKColors.White, Align = TextAnchor.MiddleLeft };
    private static readonly TextStyle Unwritten = Written with { Weight = TextWeight.Medium };
    private static readonly SKColor Selection = Palette.Mix(SKColors.White, Palette.FocusRing, 0.3f);

    private readonly TextEdit _edit = new();
    private TextBlock _shown = new("", Written), _hint = new("", Unwritten);
    private string _composed = "";
    private (int Caret, int Length) _composing;
    private bool _isWriting;
    private float _scroll;
    private (double When, int At, int Count) _press;

    public TextField()
        : this("") { }

    public TextField(string name)
    {
        Name = name;
        Size = (400, 72);
    }

    /// <summary>Also raised when code sets another text.</summary>
    public Signal<string> Changed { get; } = new();

    /// <summary>Enter was pressed.</summary>
    public Signal<string> Entered { get; } = new();

    public string Text
    {
        get => _edit.Text;
        set
        {
            value ??= "";
            if (_edit.Text == value)
                return;
            _composed = "";
            _edit.Set(value);
            Rewrite();
            Changed.Raise(value);
        }
    }

    /// <summary>Says what belongs here while it is empty.</summary>
    public string Hint
    {
        get;
        set
        {
            field = value;
            _hint = new TextBlock(value, Unwritten);
            Repaint();
        }
    } = "";

    public int Limit { get => _edit.Limit; init => _edit.Limit = value; }

    /// <inheritdoc cref="TextEdit.Accept"/>
    public Func<string, string>? Accept { get => _edit.Accept; init => _edit.Accept = value; }

    /// <summary>Shows dots, and lets nothing be copied.</summary>
    public bool IsPassword { get; init; }

    /// <summary>Something is wrong with the text; the next change takes the mark away.</summary>
    public bool HasError { get; set => Redraw(ref field, value); }

    /// <summary>Where the lower end of the caret is seen, in canvas units: beside it an input method shows its candidates.</summary>
    public Vec2 CaretPlace => View.ToCanvas(this, PointOf((0, 0.5f)) + (Margin + XOf(Caret) - _scroll, -TextSize * 0.6f));

    protected internal override bool HasLook => true;

    /// <summary>Counted in what is shown, so within what is being composed.</summary>
    private int Caret => _edit.Caret + (_composed.Length > 0 ? _composing.Caret : 0);

    public override void OnPress(Touch touch)
    {
        base.OnPress(touch);
        if (!_isWriting)
            return;
        Settle();
        var at = IndexAt(touch);
        var isAgain = touch.When - _press.When < DoubleClickSeconds && at == _press.At;
        _press = (touch.When, at, isAgain ? _press.Count + 1 : 1);
        if (_press.Count == 1)
            _edit.Go(at, selects: false);
        else if (_press.Count == 2)
            _edit.SelectWord(at);
        else
            _edit.Select(0, Text.Length);
        ShowCaret();
    }

    /// <summary>A finger that moves may want to scroll the page; the mouse selects.</summary>
    public bool Takes(Touch touch) => touch.Id == Touch.Mouse;

    public void OnDragStart(Touch touch) { }

    public void OnDrag(Touch touch)
    {
        if (!_isWriting || _press.Count > 1)
            return;
        _edit.Go(IndexAt(touch), selects: true);
        ShowCaret();
    }

    public void OnDragEnd(Touch touch) { }

    public override void OnFocus(bool hasFocus)
    {
        Settle();
        _isWriting = hasFocus && Interactable;
        if (_isWriting && Focus.ByKeyboard)
            _edit.Select(0, Text.Length);
        if (!_isWriting)
            Focus.TextInput(null);
        ShowCaret();
        base.OnFocus(hasFocus);
    }

    public override void OnText(string text)
    {
        if (!_isWriting)
            return;
        _composed = "";
        Edit(() => _edit.Write(text));
    }

    public override void OnComposing(string text, int caret, int length)
    {
        if (!_isWriting)
            return;
        if (text.Length > 0 && _edit.Start != _edit.End)
            Edit(() => _edit.Write(""));
        _composed = text;
        _composing = (Math.Clamp(caret, 0, text.Length), Math.Max(0, length));
        Rewrite();
    }

    public override bool OnKey(Key key)
    {
        if (!_isWriting)
            return false;
        // what is being composed belongs to the input method, and so do all keys
        if (_composed.Length > 0)
            return true;
        switch (key.Name)
        {
            case "left" or "right":
                _edit.Step(key.Name == "left" ? -1 : 1, key.Control, key.Shift);
                break;
            case "home" or "up":
                _edit.Go(0, key.Shift);
                break;
            case "end" or "down":
                _edit.Go(Text.Length, key.Shift);
                break;
            case "backspace" or "delete":
                Edit(() => _edit.Erase(key.Name == "delete" ? 1 : -1, key.Control));
                return true;
            case "a" when key.Control:
                _edit.Select(0, Text.Length);
                break;
            case "c" or "x" when key.Control:
                Copy(cuts: key.Name == "x");
                return true;
            case "v" when key.Control:
                Edit(() => _edit.Write(Clipboard.Read()));
                return true;
            case "return" or "keypad enter":
                Focus.Set(null);
                Entered.Raise(Text);
                return true;
            case "escape":
                Focus.Set(null);
                return true;
            case "tab":
                return false;
        }

        ShowCaret();
        // letters arrive as text, and must not play a piano key besides
        return true;
    }

    protected internal override void OnDraw(SKCanvas canvas)
    {
        var box = new SKRect(0, 0, Size.X, Size.Y);
        Brush.Rect(canvas, box, 20, Palette.Tinted(Interactable ? SKColors.White : Palette.Idle, Tint));
        var (width, colour) = !Interactable ? (4, Palette.IdleEdge) : HasError ? (6, Palette.Error) : _isWriting ? (6, Palette.FocusRing) : (4f, Palette.PaperEdge);
        Brush.Frame(canvas, box, 20, width, Palette.Tinted(colour, Tint));
        canvas.ClipRect(new SKRect(Margin - 4, 0, Size.X - Margin + 4, Size.Y));
        canvas.Translate(Margin - _scroll, Size.Y / 2);
        if (_isWriting)
            DrawSelection(canvas);
        var isEmpty = Text.Length + _composed.Length == 0;
        var text = isEmpty ? _hint : _shown;
        canvas.Translate(0, -text.Height / 2);
        text.Draw(canvas, Palette.Tinted(isEmpty || !Interactable ? Palette.IdleText : Palette.Ink, Tint));
        canvas.Translate(0, text.Height / 2);
        if (_isWriting && _edit.Start == _edit.End && (_composed.Length == 0 || _composing.Length == 0))
            Brush.Line(canvas, XOf(Caret) + 1, -TextSize * 0.6f, XOf(Caret) + 1, TextSize * 0.6f, 3, Palette.FocusRing, round: true);
    }

    /// <summary>The selection; of a composition a line below all of it and a ground behind the part that is being chosen.</summary>
    private void DrawSelection(SKCanvas canvas)
    {
        var (from, to) = _composed.Length > 0 ? (Caret, Math.Min(Caret + _composing.Length, _edit.Caret + _composed.Length)) : (_edit.Start, _edit.End);
        if (to > from)
            Brush.Rect(canvas, new SKRect(XOf(from), -TextSize * 0.65f, XOf(to), TextSize * 0.65f), 4, Selection);
        if (_composed.Length > 0)
            Brush.Line(canvas, XOf(_edit.Caret) + 1, TextSize * 0.68f, XOf(_edit.Caret + _composed.Length) - 1, TextSize * 0.68f, 3, Palette.FocusRing);
    }

    private float XOf(int index) => _shown.BoxOf(index).Left;

    private int IndexAt(Touch touch) => _shown.IndexAt(touch.In(this).X - PointOf((0, 0)).X - Margin + _scroll, 0);

    private void Edit(Action change)
    {
        var before = Text;
        change();
        Rewrite();
        if (Text != before)
            Changed.Raise(Text);
    }

    /// <summary>Keeps what an input method was still composing when the writer went elsewhere: nobody means to lose it.</summary>
    private void Settle()
    {
        if (_composed.Length == 0)
            return;
        var text = _composed;
        _composed = "";
        Edit(() => _edit.Write(text));
    }

    private void Copy(bool cuts)
    {
        if (IsPassword || _edit.Start == _edit.End)
            return;
        Clipboard.Write(_edit.Selected);
        if (cuts)
            Edit(() => _edit.Write(""));
    }

    private void Rewrite()
    {
        HasError = false;
        var text = Text.Insert(_edit.Caret, _composed);
        _shown = new TextBlock(IsPassword ? new string('•', text.Length) : text, Written, isPlain: true);
        ShowCaret();
    }

    private void ShowCaret()
    {
        var room = Size.X - (2 * Margin);
        var x = XOf(Caret);
        // left alone, it shows how its text begins
        _scroll = _isWriting ? Math.Clamp(Math.Clamp(_scroll, x - room, x), 0, Math.Max(0, XOf(int.MaxValue) + 3 - room)) : 0;
        if (_isWriting)
            Focus.TextInput(this);
        Repaint();
    }
}
