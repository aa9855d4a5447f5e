/*
 * Builds a question on DialogPaper with two buttons and lets callers fill and style it. Make
 * passes no closeButton, so a click on either button closes nothing by itself: the caller listens
 * to YesButton and NoButton and calls OnClose. Reopening keeps the texts, sizes and click
 * listeners; after DialogManager.ClearCache the next dialog is built anew.
 */
using Corvane2018;
using Engine;

/// <summary>Asks a question. The screen listens to the two buttons and closes the dialog itself.</summary>
public sealed class DialogYesNo : DialogBase
{
    public required Label title { get; init; }

    public required Label detail { get; init; }

    public required PaperButton buttonYes { get; init; }

    public required PaperButton buttonNo { get; init; }

    public Label Title => title;

    public Button YesButton => buttonYes;

    public Button NoButton => buttonNo;

    public static DialogBase Make()
    {
        var no = new PaperButton("no") { Text = LocalizationText.Get(Defines.TXT_NO) };
        var yes = new PaperButton("yes") { Kind = PaperKind.Red, Text = LocalizationText.Get(Defines.TXT_YES) };
        var paper = new DialogPaper(no, yes);
        var dialog = new DialogYesNo { title = paper.Title, detail = paper.Detail, buttonYes = yes, buttonNo = no, animationRoot = paper };
        _ = new Node(nameof(DialogYesNo)) { Children = [paper], Behaviours = [dialog] };
        return dialog;
    }

    public DialogYesNo SetTitle(string text)
    {
        DialogPaper.Write(title, text);
        return this;
    }

    public DialogYesNo SetDetail(string text)
    {
        DialogPaper.Write(detail, text);
        return this;
    }

    public DialogYesNo SetYesText(string text)
    {
        buttonYes.Text = text;
        return this;
    }

    public DialogYesNo SetNoText(string text)
    {
        buttonNo.Text = text;
        return this;
    }

    /// <summary>
    /// The with expression works on a copy of the style, so Look.Small, which DialogPaper gives to
    /// each detail label, keeps its size.
    /// </summary>
    public void SetDetailFontSize(int size) => detail.Style = detail.Style with { Size = size };

    public void SetYesFontSize(int size) => buttonYes.Style = buttonYes.Style with { Size = size };
}
