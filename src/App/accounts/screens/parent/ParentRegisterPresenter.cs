using System.Text.RegularExpressions;
using Corvane2018.Sequence;
using Engine;
using Tavik.API;

namespace Tavik.Renewal;

/// <summary>The parent's record: written once at the start, changed later from the parents' menu. The server has it, the device only knows that there is one.</summary>
public sealed partial class ParentRegisterPresenter : Behaviour
{
    /// <summary>Comes with the registration, so that the first full stamp card has a story to open.</summary>
    private const string FirstOpera = "0101";

    private Parent? _parent;
    private bool _isSaving;

    public required TextField familyName { get; init; }

    public required TextField firstName { get; init; }

    public required TextField eMail { get; init; }

    public required PaperButton decisionButton { get; init; }

    public required ErrorBubble inputErrorMessage { get; init; }

    /// <summary>Has a "#" where the family's code belongs.</summary>
    public required Label idText { get; init; }

    /// <summary>None is fine. One has letters, digits and a few signs, an @, and an ending of two to four letters.</summary>
    public static bool IsMailAddress(string text) => text.Length == 0 || MailAddress().IsMatch(text);

    public void ClickNext()
    {
        if (_parent == null || _isSaving || SequenceManager.Instance.IsMovingSequence)
            return;
        (familyName.HasError, firstName.HasError) = (string.IsNullOrWhiteSpace(familyName.Text), string.IsNullOrWhiteSpace(firstName.Text));
        var isNamed = !familyName.HasError && !firstName.HasError;
        var isReachable = IsMailAddress(eMail.Text.Trim());
        eMail.HasError = isNamed && !isReachable;
        if (!isNamed || !isReachable)
        {
            inputErrorMessage.Say(isNamed ? "・メールアドレスの [形式:けいしき]が [正:ただ]しくありません" : "・なまえを [入力:にゅうりょく]してください", decisionButton);
            Focus.Set(((TextField[])[familyName, firstName, eMail]).First(field => field.HasError));
            return;
        }

        (_parent.LastName, _parent.FirstName, _parent.Email) = (familyName.Text.Trim(), firstName.Text.Trim(), eMail.Text.Trim());
        Run(Parent.IsRegistered ? SaveAndReturn : () => SaveAndGoTo("UserSelect"));
    }

    protected override void OnCreate()
    {
        idText.Text = idText.Text.Replace("#", CodeText.InGroups(QuenteralNative.GetParentCode()));
        decisionButton.Clicked.Add(ClickNext);
        familyName.Entered.Add(_ => Focus.Set(firstName));
        firstName.Entered.Add(_ => Focus.Set(eMail));
        eMail.Entered.Add(_ => ClickNext());
        Run(Open);
    }

    private async Task Open()
    {
        if (await ServerTrouble.Ask(async () => await Parent.Get() ?? new Parent()) is not { } parent)
        {
            SequenceManager.Instance.Return();
            return;
        }

        (familyName.Text, firstName.Text, eMail.Text) = (parent.LastName ?? "", parent.FirstName ?? "", parent.Email ?? "");
        if (Parent.IsRegistered)
            decisionButton.Text = "[保存:ほぞん]";
        else
            Focus.Set(familyName);
        _parent = parent;
    }

    private async Task SaveAndGoTo(string destination)
    {
        if (!await Save())
            return;
        if (!Parent.IsRegistered)
        {
            await OperaAssetBundle.Download(FirstOpera);
            Parent.IsRegistered = true;
        }

        SequenceManager.Instance.Load(destination);
    }

    private async Task SaveAndReturn()
    {
        if (await Save())
            SequenceManager.Instance.Return();
    }

    /// <summary>Once saved, the screen only leaves; after a failure the button works again.</summary>
    private async Task<bool> Save()
    {
        _isSaving = true;
        return _isSaving = await ServerTrouble.Do(_parent!.Save);
    }

    [GeneratedRegex(@"\A[A-Za-z0-9._%+-]+@[A-Za-z0-9.-]+\.[A-Za-z]{2,4}\z")]
    private static partial Regex MailAddress();
}
