/*
 * Builds a closed dialog with a keep and a delete button, and acts on the answer. Make creates the
 * buttons and the paper and ties them to the window behaviour, whose OnCreate connects keep to
 * closing and delete to Delete.
 */
using Corvane2018.BGM;
using Engine;

namespace Corvane2018;

/// <summary>Asks a parent whether the downloaded stories shall go.</summary>
public sealed class WindowConfirmDeleteOperaData : WindowBase
{
    public required Button CancelButton { get; init; }

    public required Button OkButton { get; init; }

    /// <summary>The whole window, closed.</summary>
    public static Node Make()
    {
        var no = new CorvaneDefaultButton("keep") { Text = LocalizationText.Get(Defines.TXT_CANCEL), buttonSeType = ButtonSeType.CANCEL };
        var yes = new CorvaneDefaultButton("deleteStories") { Kind = PaperKind.Red, Icon = "trash", Text = LocalizationText.Get("10026"), buttonSeType = ButtonSeType.OK };
        var paper = new DialogPaper(no, yes);
        DialogPaper.Write(paper.Title, LocalizationText.Get("10024"));
        DialogPaper.Write(paper.Detail, LocalizationText.Get("10025"));
        var ground = new Box { Name = "ground", Fill = Rim.None, BlocksTouch = true };
        // The node starts inactive, so the caller has to open it.
        return new Node("deleteWindow")
        {
            Fill = Rim.None,
            Active = false,
            Children = [ground, paper],
            Behaviours = [new WindowConfirmDeleteOperaData { CancelButton = no, OkButton = yes, bgImage = ground, animationRoot = paper }],
        };
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        CancelButton.Clicked.Add(OnClose);
        OkButton.Clicked.Add(Delete);
    }

    /// <summary>
    /// Deletion is called before the notice is made. OnClose hangs on the notice's close event, so
    /// after a deletion this window closes together with the notice and not at once.
    /// </summary>
    private void Delete()
    {
        Account.Instance.DeleteOperaData();
        var dialog = DialogManager.CreateDialogSimple().SetTitle("").SetDetail("おぺらのデータを削除しました。");
        dialog.buttonCloseEvent.Add(OnClose);
    }
}
