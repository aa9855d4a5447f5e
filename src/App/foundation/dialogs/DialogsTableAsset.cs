/// <summary>How each kind of dialog is built.</summary>
public sealed class DialogsTableAsset
{
    public enum DIALOG
    {
        SIMPLE,
        YESNO,
        PARENTCONTROLL,
    }

    public IReadOnlyList<Func<DialogBase>> dialogs { get; init; } = [DialogSimple.Make, DialogYesNo.Make, DialogParentControll.Make];
}
