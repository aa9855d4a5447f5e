/*
 * On start a routine loads texts, stages and mock tables, selects the dummy child and only then
 * fills the dropdown. Each menu entry pairs a name with an action, and the button runs the one at
 * the chosen index. The three result entries first reshape the mock service that the child was
 * given, so the result screen finds the wanted situation.
 */
using System.Collections;
using Corvane2018;
using Corvane2018.InGame;
using Corvane2018.Sequence;
using Engine;

/// <summary>Logs a dummy child in, without server or stored data, and leads to any screen.</summary>
public sealed class MockLoginPresenter : Behaviour
{
    private const string ResultScene = "InGameResult";

    private static readonly string[] Screens =
    [
        "AchievementGraph", "AchievementRadarMonthly", "AlarmNotifycation", "Calendar", "Collection", "CollectionSelect", "InGame", ResultScene,
        "MainMenu", "OperaInfo", "OperaList", "OperaMusic", "OperaStory", "BgmSelect", "StartMenu", "UserSelect",
    ];

    /// <summary>
    /// The selected child holds this same object as data and as result service, so changes made
    /// here later are what the child reads.
    /// </summary>
    private readonly MockUserDataService mockUserDataService = new();
    private readonly List<(string Name, Action Open)> _menu = [];
    private int index;

    public required Dropdown dropdown { get; init; }

    public required Button button { get; init; }

    protected override void OnStart() => StartRoutine(MockLogin());

    /// <summary>
    /// The order matters: SelectUser looks the child up in AccountUsers and throws if the accounts
    /// were not loaded before, and the menu comes last because its actions need CurrentUser.
    /// </summary>
    private IEnumerator MockLogin()
    {
        yield return LocalizationText.Initialize(new CommonAndDbLocalizationLoader(), "", Defines.Language.JA_JP);
        Config.Instance.Load(ConfigSQLiteDataService.Open());
        using (var accounts = new MockAccountDataService())
            Account.Instance.LoadAccountUsers(accounts);
        Account.Instance.LoadAllOperaTableData(new MockOperaDataService());
        yield return Account.Instance.LoadAllOperaStoriesData();
        yield return Account.Instance.SelectUser(mockUserDataService, mockUserDataService, new MockOnceDataService(), Account.Instance.AccountUsers[0].user_id);
        yield return CorvaneNetworkManager.Instance.Initialize(new MockConnector(), Defines.NETWORK_URL, Defines.NETWORK_VERSION);
        // Gives the play screen a valid request, grade 1 and stage 1, when it is opened straight
        // from the menu.
        Ask(Category.FirstLookingRight);
        BuildMenu();
    }

    /// <summary>What a menu would have asked for before the play or its result.</summary>
    private static void Ask(Category game, params Result[] results)
    {
        var request = DataInterface.Instance;
        (request.isUpdatedResult, request.Category, request.Grade, request.Stage, request.Results) = (false, game, 1, 1, [.. results]);
    }

    private void BuildMenu()
    {
        _menu.Add(("InGameResult 全部入り", ShowAllEvents));
        _menu.Add(("InGameResult 次シナリオ", ShowNextScenario));
        _menu.Add(("InGameResult 通常クリア", ShowNormalClear));
        // The fixed names come first, then the remaining registered ones in order. MainMenu is in
        // both lists and appears once; Demo is only registered and follows later. The result
        // screen goes through ShowAllEvents because it needs a result to show.
        foreach (var name in Screens.Concat(Scenes.Names.Except(Screens).Order()))
            _menu.Add((name, name == ResultScene ? ShowAllEvents : () => SequenceManager.Instance.Load(name)));
        dropdown.Options = [.. _menu.Select(entry => entry.Name)];
        dropdown.Changed.Add(chosen => index = chosen);
        // Until the dropdown reports a change the index is 0, which opens the first entry.
        button.Clicked.Add(() => _menu[index].Open());
    }

    /// <summary>A new stage, the stamp that fills the card, and the next story.</summary>
    private void ShowAllEvents() => ShowResult(6, () =>
    {
        mockUserDataService.SetSameResults(new InGameCategoryInfo(Category.Bongo), 1);
        mockUserDataService.AddOperaRelease(MockOperaDataService.Opera, 1);
    });

    /// <summary>The stamp that fills the card, and the first story.</summary>
    private void ShowNextScenario() => ShowResult(6, () => { });

    /// <summary>The day has its stamp already.</summary>
    private void ShowNormalClear() => ShowResult(0, mockUserDataService.AddHanamaruStamp);

    /// <summary>
    /// The resets must precede prepare, or they would wipe what it adds. The opera info is
    /// refreshed once the releases stand, and Ask fills the request before SaveResults reads its
    /// results from there.
    /// </summary>
    private void ShowResult(int stamps, Action prepare)
    {
        mockUserDataService.ResetResults();
        mockUserDataService.ResetOperaRelease();
        mockUserDataService.ResetHanamaruStamp();
        prepare();
        CurrentUser.Info.UpdateOperaInfo();
        CurrentUser.Info.SetHanamaruStampCnt(stamps);
        Ask(Category.Bongo, new Result(Category.Bongo, 1, 1, 200));
        CurrentUser.Info.SaveResults(DataInterface.Instance.Results);
        SequenceManager.Instance.Load(ResultScene);
    }
}
