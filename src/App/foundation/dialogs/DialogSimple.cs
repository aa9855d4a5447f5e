/*
 * Builds a message dialog on DialogPaper whose single button is passed as closeButton, so Popup
 * ties its click to closing; the setters fill the labels and return the dialog for chaining.
 */
using Corvane2018;
using Engine;

/// <summary>Says something; one button puts it away.</summary>
public sealed class DialogSimple : DialogBase
{
    public required Label title { get; init; }

    public required Label detail { get; init; }

    public Label Title => title;

    public static DialogBase Make()
    {
        var close = new PaperButton("close") { Kind = PaperKind.Red, Text = LocalizationText.Get(Defines.TXT_OK) };
        var paper = new DialogPaper(close);
        var dialog = new DialogSimple { title = paper.Title, detail = paper.Detail, animationRoot = paper, closeButton = close };
        _ = new Node(nameof(DialogSimple)) { Children = [paper], Behaviours = [dialog] };
        return dialog;
    }

    /// <summary>
    /// An empty text hides the label. The text outlasts the closing, since reopening does not reset
    /// it.
    /// </summary>
    public DialogSimple SetTitle(string text)
    {
        DialogPaper.Write(title, text);
        return this;
    }

    public DialogSimple SetDetail(string text)
    {
        DialogPaper.Write(detail, text);
        return this;
    }
}
