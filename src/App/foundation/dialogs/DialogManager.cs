using Corvane2018.Lib;
using Engine;

/// <summary>Opens the app's dialogs. Each kind exists once and is used again; the ground behind them goes with the last one.</summary>
public sealed class DialogManager : SingletonNodebehaviour<DialogManager>
{
    private readonly Dictionary<int, DialogBase> cachedDialogs = [];
    private readonly List<DialogBase> openedDialogs = [];
    private DialogCanvas? dialogCanvasRoot;

    public DialogsTableAsset dialogsTableAsset { get; init; } = new();

    public static DialogSimple CreateDialogSimple() => (DialogSimple)Instance.Create(DialogsTableAsset.DIALOG.SIMPLE);

    public static DialogYesNo CreateDialogYesNo() => (DialogYesNo)Instance.Create(DialogsTableAsset.DIALOG.YESNO);

    public static DialogParentControll CreateDialogParentControll() => (DialogParentControll)Instance.Create(DialogsTableAsset.DIALOG.PARENTCONTROLL);

    /// <summary>In place of something that cannot go on without the server.</summary>
    public static DialogSimple CreateNetworkNotReachableDialog()
    {
        var dialog = CreateDialogSimple().SetTitle("お願い").SetDetail("端末がインターネットに接続されていないため\n進めません。\nご接続の上、再度お試しください。");
        dialog.Title.Scale = (1.2f, 1.2f);
        return dialog;
    }

    public DialogBase DialogInstantiate(int kind)
    {
        dialogCanvasRoot = dialogCanvasRoot.OrNone() ?? DialogCanvas.Open();
        dialogCanvasRoot.OnInitialize();
        if (cachedDialogs.TryGetValue(kind, out var known) && !known.IsGone)
        {
            if (!openedDialogs.Contains(known))
            {
                known.Node.Active = true;
                known.Node.ToFront();
                known.OnInitialize();
                return known;
            }

            // It is still being read: its words stay, and the new ones get a dialog of their own.
            known.onFinishEvent.Add(known.Node.Destroy);
        }

        var dialog = dialogsTableAsset.dialogs[kind]();
        dialogCanvasRoot.SafeArea.Add(dialog.Node);
        dialog.OnInitialize();
        return cachedDialogs[kind] = dialog;
    }

    /// <summary>The next dialog of this kind is a new one, whose buttons nobody listens to yet.</summary>
    public void ClearCache(int kind)
    {
        if (!cachedDialogs.Remove(kind, out var dialog) || dialog.IsGone)
            return;
        dialog.Node.DestroyNow();
        OnCloseDialog(dialog);
    }

    public void OnCloseDialog(DialogBase dialog)
    {
        openedDialogs.Remove(dialog);
        openedDialogs.RemoveAll(other => other.IsGone);
        if (openedDialogs.Count == 0)
            dialogCanvasRoot.OrNone()?.OnClose();
    }

    private DialogBase Create(DialogsTableAsset.DIALOG kind)
    {
        var dialog = DialogInstantiate((int)kind);
        openedDialogs.Add(dialog);
        dialog.buttonCloseEvent.Add(() => OnCloseDialog(dialog));
        return dialog;
    }
}
