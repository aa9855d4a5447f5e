/*
 * Decides what the four course buttons and the collection button show and where they lead. Init
 * works out each course's stage and today's result and stores them in the buttons; a click later
 * reads them from there, so Init can run again without new handlers. A course click ends in a
 * dialog or in OnNextStudy, which fills the shared DataInterface and changes the scene. The
 * collection opens at once if it is open today, and otherwise goes through the payment window.
 */
using Corvane2018.InGame;
using Corvane2018.Sequence;
using Engine;

namespace Corvane2018.MainMenu;

/// <summary>What the big doors do: each course once a day, the collection for a day after paying.</summary>
public sealed partial class MainMenuPresenter
{
    /// <summary>
    /// Each course has a title and a detail text, shown in place of a play once its button reports
    /// that the course is complete.
    /// </summary>
    private const string COMPLETE_READING_TITLE_KEY = "39010", COMPLETE_READING_DETAIL_KEY = "39011";
    private const string COMPLETE_FIRSTLOOKING_TITLE_KEY = "39020", COMPLETE_FIRSTLOOKING_DETAIL_KEY = "39021";
    private const string COMPLETE_RHYTHM_TITLE_KEY = "39030", COMPLETE_RHYTHM_DETAIL_KEY = "39031";
    private const string COMPLETE_LISTENING_TITLE_KEY = "39040", COMPLETE_LISTENING_DETAIL_KEY = "39041";
    private const string DIALOG_COLLECTION_SHORT_HANAMARUCOIN_TITLE = "39920", DIALOG_COLLECTION_SHORT_HANAMARUCOIN_DETAIL = "39921";

    /// <summary>
    /// The day for which the buttons were last set. OnUpdate compares it with today and calls Init
    /// when they differ, so Init must set it, or it would run again at every update.
    /// </summary>
    private System.DateTime _day;

    public required StudyButton ReadingButton { get; init; }

    public required StudyButton FirstLookingButton { get; init; }

    public required StudyButton RhythmButton { get; init; }

    public required StudyButton ListeningButton { get; init; }

    public required ContentsCollectionButton CollectionButton { get; init; }

    public required WindowConfirmUseHanamaruCoin windowConfirmUseHanamaruCoin { get; init; }

    /// <summary>Shows each course's next stage. A course that was played today rests until tomorrow.</summary>
    public void Init()
    {
        _day = DateTime.Today;
        var today = User.IResult.GetTodayInGameCategoryStudyResults();
        Build(ReadingButton, InGameStudyCategory.Reading);
        Build(FirstLookingButton, InGameStudyCategory.FirstLooking_R);
        // Rhythm is looked up with Bongo as its third category; the other courses start from 0.
        Build(RhythmButton, InGameStudyCategory.Rhythm, (int)InGameStudyRhythmCategory.Bongo);
        Build(ListeningButton, InGameStudyCategory.Listening);
        CollectionButton.SetLock(!User.IsCanPlayCollection());

        void Build(StudyButton button, InGameStudyCategory course, int game = 0)
        {
            var code = new InGameCategoryInfo((int)InGameCategory.Study, (int)course, game);
            var stage = User.GetCurrentStage(code);
            // The stage can belong to a more exact category than the one asked for. The code takes
            // it over before the results are searched and the button is labelled, so both follow
            // the actual stage. Without a stage the code stays as it was built.
            if (stage != null)
                code.SetCategory(stage.Category);
            SetStudyBuntton(button, code, stage, today.FirstOrDefault(result => IsOfCourse(result.InGameCategoryInfo, code)));
        }
    }

    /// <summary>
    /// Needs the final code, because the label is derived from it. A null stage is passed on to the
    /// button, and OnClickStudy then ignores its clicks.
    /// </summary>
    public void SetStudyBuntton(StudyButton button, InGameCategoryInfo code, StageInfo? stage, Result? result)
    {
        // No result leaves the button open. The date is checked here as well, so a result that
        // finished on another day does not close it.
        button.Interactable = result == null || result.FinishedAt.Date != DateTime.Today;
        button.Set(code, LocalizationText.Get(code.ToLocalizationID_InGameMainMenuCategory()), stage);
    }

    public void OnClickReading() => OnClickStudy(ReadingButton, COMPLETE_READING_TITLE_KEY, COMPLETE_READING_DETAIL_KEY);

    public void OnClickFirstLooking() => OnClickStudy(FirstLookingButton, COMPLETE_FIRSTLOOKING_TITLE_KEY, COMPLETE_FIRSTLOOKING_DETAIL_KEY);

    public void OnClickRhythm() => OnClickStudy(RhythmButton, COMPLETE_RHYTHM_TITLE_KEY, COMPLETE_RHYTHM_DETAIL_KEY);

    public void OnClickListening() => OnClickStudy(ListeningButton, COMPLETE_LISTENING_TITLE_KEY, COMPLETE_LISTENING_DETAIL_KEY);

    /// <summary>Hands the play over. The stage comes last: which one stands in for a final stage depends on the rest.</summary>
    public void OnNextStudy(InGameCategoryInfo code, int grade, int stage)
    {
        // The play is described in full before Go, because the scene is given no arguments. Go
        // does nothing while another change of scene is under way.
        var play = DataInterface.Instance;
        play.isUpdatedResult = false;
        play.Category = code.GetCategory();
        play.Grade = grade;
        play.Stage = stage;
        play.Results = [];
        Go("InGame");
    }

    public void OnClickCollectionButton()
    {
        // no child pays for a room that is not there
        if (User.IsCanPlayCollection() || !Scenes.Knows("Collection"))
        {
            Go("Collection");
            return;
        }

        var window = windowConfirmUseHanamaruCoin;
        window.Node.Active = true;
        window.SetHanamaruCoin(User.HaveHanamaruCoin, Defines.INGAME_COLLECTION_USE_HANAMARU_COIN);
        // The same window is used for every opening, so handlers of an earlier one must go first,
        // or one click would run them all.
        window.onClickCancel.Clear();
        window.onClickOk.Clear();
        window.onClickCancel.Add(window.OnClose);
        window.onClickOk.Add(() => OnCollectionUseHanamaruCoin(window));
    }

    /// <summary>Nothing is taken before the window has gone, and then once.</summary>
    public void OnCollectionUseHanamaruCoin(WindowConfirmUseHanamaruCoin window)
    {
        // Both numbers are read once and kept for the handler below, so the choice to pay and the
        // choice to open cannot disagree even if the coins change in between. Having exactly the
        // price is enough.
        var (price, coins) = (Defines.INGAME_COLLECTION_USE_HANAMARU_COIN, User.HaveHanamaruCoin);
        // From here on a second tap on OK cannot start another payment, and cancel cannot close
        // the window in the middle of this one.
        window.onClickOk.Clear();
        window.onClickCancel.Clear();
        // Registered before either branch below closes the window, so that the end of the closing
        // finds it.
        window.onFinishEvent.Add(() =>
        {
            if (coins >= price)
            {
                User.TodayCollectionOpen();
                Go("Collection");
                return;
            }

            DialogManager.CreateDialogSimple()
                .SetTitle(LocalizationText.Get(DIALOG_COLLECTION_SHORT_HANAMARUCOIN_TITLE))
                .SetDetail(LocalizationText.Get(DIALOG_COLLECTION_SHORT_HANAMARUCOIN_DETAIL));
        });
        // With enough coins the window closes only after Pay is through; with too few it closes at
        // once, and the handler above then shows the dialog.
        if (coins >= price)
            window.Pay(price).Then(window.OnClose);
        else
            window.OnClose();
    }

    /// <summary>The listening games are one course: whichever was played, the day's play is done.</summary>
    private static bool IsOfCourse(InGameCategoryInfo played, InGameCategoryInfo code) =>
        played._inGameCategory == code._inGameCategory
        && played._inGameFstSubCategory == code._inGameFstSubCategory
        && (played._inGameSndSubCategory == code._inGameSndSubCategory || (InGameStudyCategory)code._inGameFstSubCategory == InGameStudyCategory.Listening);

    /// <summary>
    /// Kept apart from Init because it adds handlers: Init runs again on a new day and after the
    /// sync, and a click would then act several times. Call it once.
    /// </summary>
    private void WireCourses()
    {
        ReadingButton.Clicked.Add(OnClickReading);
        FirstLookingButton.Clicked.Add(OnClickFirstLooking);
        RhythmButton.Clicked.Add(OnClickRhythm);
        ListeningButton.Clicked.Add(OnClickListening);
        CollectionButton.Clicked.Add(OnClickCollectionButton);
    }

    /// <summary>
    /// Reads the button at the time of the click, so it follows whatever the last Init stored
    /// there. Completion is checked before the play starts, since a finished course has only its
    /// message to show.
    /// </summary>
    private void OnClickStudy(StudyButton button, string title, string detail)
    {
        if (button.StageInfo == null)
            return;
        if (button.IsStageComplete)
            DialogManager.CreateDialogSimple().SetTitle(LocalizationText.Get(title)).SetDetail(LocalizationText.Get(detail));
        else
            OnNextStudy(button.InGameCategoryInfo, button.Grade, button.Stage);
    }
}
