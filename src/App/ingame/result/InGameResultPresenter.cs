using System.Collections;
using Corvane2018;
using Corvane2018.BGM;
using Corvane2018.InGame;
using Corvane2018.Sequence;
using Engine;

/// <summary>
/// Shows what a play has brought, one thing after the other: certificate, medals, a new stage, and with the day's last study its
/// radar, its stamp and perhaps a new story. What it earns is safe before anything is seen.
/// </summary>
public sealed class InGameResultPresenter : Behaviour
{
    private const string DIALOG_OPERA_OPEN_TITLE = "1400", DIALOG_OPERA_OPEN_DETAIL = "1401";

    /// <summary>Each medal has a longer fanfare: when it reaches its last chord, and when other music may follow.</summary>
    private static readonly (string Sound, double Chord, double End)[] Fanfares = [("Se/bronze", 0.9, 1.7), ("Se/silver", 2.6, 3.4), ("Se/gold", 3.5, 4.3)];

    public required Node Shown { get; init; }

    public required IReadOnlyList<ScoreResult> Scores { get; init; }

    /// <summary>The buttons that lead on, once everything has been shown.</summary>
    public required IReadOnlyList<Button> Ways { get; init; }

    /// <summary>What every play earns. A new stage says something better in its place.</summary>
    public required Node Praise { get; init; }

    public required Node effectStageUp { get; init; }

    public required Node effectHanamaruGet { get; init; }

    public required PaperBurst Bits { get; init; }

    /// <summary>They jump for joy whenever paper bits fly.</summary>
    public required IReadOnlyList<Figure> Players { get; init; }

    public required Certificate certificate { get; init; }

    public required WindowRadar windowRadar { get; init; }

    public required WindowStampCard windowStampCard { get; init; }

    private static DataInterface Request => DataInterface.Instance;

    private static IReadOnlyList<Result> Results => Request.Results;

    private static (OperaData? Opera, int Coins, int Stamps) Holdings =>
        CurrentUser.Info is { } child ? (child.CurrentOpera, child.HaveHanamaruCoin, child.GetHanamaruStampCnt()) : default;

    protected override void OnStart()
    {
        if (Results.Count > 0)
            StartRoutine(Present());
        else
            OpenWays();
    }

    protected override void OnDestroy() => BGMManager.Instance?.LetSoundsFade();

    private IEnumerator Present()
    {
        var isNew = !Request.isUpdatedResult;
        Request.isUpdatedResult = true;
        // asked before the play is booked: it may only now have led to the last stage
        var certificateKey = isNew ? CertificateKey() : null;
        var before = Holdings;
        var booking = Book();
        yield return booking;
        var earned = isNew ? booking.Result : null;
        if (isNew)
            _ = SendResult();
        if (certificateKey != null)
            yield return Award(certificateKey);

        yield return ShowMedals(earned is { isStageUp: true });
        var wantsStory = false;
        if (earned is { isStamped: true })
        {
            var now = Holdings;
            effectHanamaruGet.Active = now.Coins > before.Coins;
            yield return Wait.Seconds(4.5);
            yield return ShowRadar();
            if (Opera.isCanPressOpera && (before.Opera != null || now.Opera != null || before.Stamps != now.Stamps))
            {
                windowStampCard.Node.Active = true;
                windowStampCard.Set(before.Opera, now.Opera, before.Stamps, now.Stamps);
                yield return Closed(windowStampCard);
            }

            if (earned.isOperaOpened)
                yield return AskForStory(() => wantsStory = true);
        }

        OpenWays();
        if (wantsStory)
            yield return GoToStories();
    }

    /// <summary>What the note says that this play has earned. If it cannot be booked now, the menu does it.</summary>
    private static async Task<UsrEarnings?> Book()
    {
        if (CurrentUser.Info is not { } child)
            return null;
        var earned = child.Earnings;
        await DiskTrouble.Tell(child.BookEarnings);
        return earned;
    }

    /// <summary>Goes on when the child has left the screen. What does not arrive is sent when the app starts again.</summary>
    private static async Task SendResult()
    {
        if (CurrentUser.Info is not { } child || Request.Category == Category.ComposingPuzzle || CorvaneNetworkManager.Instance.IsConnectFailed)
            return;
        try
        {
            var scores = Results.Select(result => new ApiUserScoreParam(result)).ToArray();
            await ApiResult.Send(new() { parent_code = QuenteralNative.GetParentCode(), user_code = child.UserId, score_datas = scores });
            if (CurrentUser.Info == child)
                child.IResult.SendSuccess([.. scores.Select(score => score.finished_at)]);
        }
        catch (Exception failure)
        {
            Log.Line("the results are not sent yet: " + failure.Message);
        }
    }

    /// <summary>Under this the device keeps that the child has the course's certificate; none when this play does not lead to one.</summary>
    private static string? CertificateKey()
    {
        var first = Results[0];
        if (first.Grade != 3 || CurrentUser.Info is not { } child || !child.IsMaxStage(first.InGameCategoryInfo))
            return null;
        var course = first.Category.GetGroup() switch
        {
            Group.Reading => "読譜",
            Group.FirstLooking => "初見",
            Group.Rhythm => "リズム",
            _ => "聴音",
        };
        var key = $"User_{child.UserId}_{course}_Clear";
        return Preferences.Has(key) ? null : key;
    }

    /// <summary>Only who has taken the certificate has it.</summary>
    private IEnumerator Award(string key)
    {
        var code = Results[0].InGameCategoryInfo;
        var course = Results[0].Category.GetGroup() == Group.FirstLooking ? code.ToLocalizationID_InGameMainMenuCategory() : code.ToLocalizationID_InGameFstSubCategory();
        var isTaken = false;
        certificate.Next.Clicked.Add(() => isTaken = true);
        certificate.Show(CurrentUser.Info.UserName, LocalizationText.Get(course), Corvane2018.DateTime.Today);
        yield return Wait.Until(() => isTaken);
        Preferences.Set(key, 1);
        yield return certificate.Leave();
    }

    private IEnumerator ShowMedals(bool isStageUp)
    {
        Shown.Active = true;
        yield return Wait.Seconds(0.5);
        foreach (var score in Scores)
            score.LetMedalDown();
        var (sound, chord, end) = Fanfares[(int)Results.Max(result => result.Medal)];
        Play(sound);
        StartRoutine(ThrowBits(chord));
        yield return Wait.Seconds(0.5);
        if (!isStageUp)
            yield break;
        yield return Wait.Seconds(end - 0.5);
        (Praise.Active, effectStageUp.Active) = (false, true);
        StartRoutine(ThrowBits(0));
        Play("Se/stageup");
        yield return Wait.Seconds(0.5);
    }

    private IEnumerator ThrowBits(double after)
    {
        yield return Wait.Seconds(after);
        Bits.Play();
        foreach (var (i, player) in Players.Index())
            player.Hop(i * 0.12f);
    }

    private IEnumerator ShowRadar()
    {
        var today = Corvane2018.DateTime.Today;
        windowRadar.SetTitle($"{today.ToMonthDayString()}の がんばり").SetDetail("").SetRadar(Result.GetRadarDaily(today));
        windowRadar.Node.Active = true;
        yield return Closed(windowRadar);
    }

    private static IEnumerator AskForStory(Action yes)
    {
        DialogManager.Instance.ClearCache((int)DialogsTableAsset.DIALOG.YESNO);
        var dialog = DialogManager.CreateDialogYesNo().SetTitle(LocalizationText.Get(DIALOG_OPERA_OPEN_TITLE)).SetDetail(LocalizationText.Get(DIALOG_OPERA_OPEN_DETAIL));
        dialog.YesButton.Clicked.Add(yes);
        dialog.YesButton.Clicked.Add(dialog.OnClose);
        dialog.NoButton.Clicked.Add(dialog.OnClose);
        yield return Closed(dialog);
    }

    private static IEnumerator GoToStories()
    {
        var sequence = SequenceManager.Instance;
        if (!Opera.isCanPressOpera)
        {
            var dialog = DialogManager.CreateDialogSimple().SetTitle(LocalizationText.Get(Defines.TXT_INNER_ERROR)).SetDetail(LocalizationText.Get(Defines.TXT_ERROR_DLDATA_BREAK_MESSAGE));
            yield return Closed(dialog);
            sequence.Load("MainMenu");
            yield break;
        }

        sequence.ForgetHistories();
        sequence.StackHistory("", "MainMenu");
        sequence.LoadOnly("OperaList");
    }

    /// <summary>Over when the window has left. Its listeners last for one opening, so it is open by now.</summary>
    private static IWait Closed(Popup popup)
    {
        var isClosed = false;
        popup.onFinishEvent.Add(() => isClosed = true);
        return Wait.Until(() => isClosed);
    }

    private static void Play(string sound) => BGMManager.Instance.PlaySe(Resources.Load<Clip>(sound));

    private void OpenWays()
    {
        Shown.Active = true;
        foreach (var way in Ways)
            way.Interactable = true;
    }
}
