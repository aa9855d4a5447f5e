using Engine;

namespace InGame.corvane2019.FirstLooking;

/// <summary>
/// The button that explains a game, page by page, while the play stands still. A game says with <see cref="Explain"/> what
/// the child sees just now; the button is there when there is something to say about it.
/// </summary>
public sealed partial class FirstLookingHint : Node
{
    private const int WithHand = 38, WithReadingHint = 17;

    private (Type Type, int Stage)? _subject;
    private IReadOnlyList<HintPage> _pages = [];
    private int _pageCounter;
    private HintWindow? _window;

    public FirstLookingHint()
        : base("hint")
    {
        Size = (72, 72);
        Active = false;
        Add(new IconButton("hintButton") { Icon = "help", Clicked = { OnClickHintButton } });
    }

    private InGameManager Manager => Above<InGameManager>()!;

    /// <param name="stage">Stages that need no words of their own share a number.</param>
    public void Explain(Type type, int stage)
    {
        if (_subject == (type, stage))
            return;
        _subject = (type, stage);
        _pages = PagesOf(type, stage);
        Active = _pages.Count > 0;
    }

    public void OnClickHintButton()
    {
        if (_window == null)
            Initialize();
        else
            Finish();
    }

    public void OnClickNextButton()
    {
        if (_pageCounter == _pages.Count - 1)
            Finish();
        else
            Show(_pageCounter + 1);
    }

    public void OnClickBackButton() => Show(_pageCounter - 1);

    public void Initialize()
    {
        Log.Line($"{_subject?.Type} stage={_subject?.Stage}");
        if (_pages.Count == 0)
            return;
        Manager.Pause.Stop();
        _window = new HintWindow(OnClickBackButton, OnClickNextButton);
        Scenes.Spawn(new Canvas("hints", Canvas.Dialogs) { Children = [_window] });
        Show(0);
    }

    public void Finish()
    {
        _window?.Parent?.Destroy();
        _window = null;
        Manager.Pause.OnClickRestartButton();
    }

    private static List<HintPage> PagesOf(Type type, int stage)
    {
        const string Folder = "Images/Tutorial/";
        List<HintPage?> pages =
        [
            type is Type.FirstlookingA1 or Type.FirstlookingA2 && stage <= WithHand ? Resources.Load<HintPage>(Folder + "Firstlooking_Hand") : null,
            .. Resources.LoadAll<HintPage>($"{Folder}{type}/{stage}"),
            type == Type.ReadingA2 || (type == Type.ReadingA1 && stage <= WithReadingHint) ? Resources.Load<HintPage>($"{Folder}{type}/{type}_Hint") : null,
        ];
        return [.. pages.OfType<HintPage>()];
    }

    private void Show(int page)
    {
        _pageCounter = page;
        _window!.Show(_pages, page, isLeft: Manager.HasFirstlookingRightResult);
    }
}
