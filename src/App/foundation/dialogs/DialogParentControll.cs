/*
 * Builds and runs a gate that opens for someone who can read a number word and hold the matching
 * button. Make builds the nodes once; each opening goes through OnInitialize, which calls Init to
 * deal the numbers and choose the answer. During a hold LongPressButton reports progress to OnKeep
 * and completion to OnSuccess, which either raises onSuccessEvent and closes, or deals again. The
 * index kept in answer ties these steps together.
 */
using System.Globalization;
using Corvane2018.Lib;
using Engine;

/// <summary>The gate before everything that is for parents: hold the button whose number is written as a word.</summary>
public sealed class DialogParentControll : DialogBase
{
    public const int MAX_ITEMS = 10, EASTER_EGG_ERROR_CNT = 10;

    private int[] randomIndexArray = [];
    /// <summary>
    /// The answer is an index into selectButtons and randomIndexArray, not the number shown. The
    /// error count runs on across questions within one opening.
    /// </summary>
    private int answer, error_cnt;

    /// <summary>Raised before the gate closes. Its listeners last for one opening.</summary>
    public Signal onSuccessEvent { get; } = new();

    public required Label detail { get; init; }

    public required ProgressBar slider { get; init; }

    public required LongPressButton[] selectButtons { get; init; }

    public static DialogBase Make()
    {
        var buttons = Enumerable.Range(0, MAX_ITEMS).Select(_ => new LongPressButton { Size = (136, 120), Radius = 28, Style = Look.Button with { Size = 54 } }).ToArray();
        var close = new IconButton("close") { Icon = "close", Anchor = (1, 1), At = (-16, -12) };
        var panel = new Panel("panel")
        {
            Size = (800, 576),
            Children =
            [
                new Label { Text = LocalizationText.Get(((int)LocalizationText.TEXT.PARENT_CONTROL_TITLE).ToString(CultureInfo.InvariantCulture)), Style = Look.Heading with { Size = 38 }, At = (0, 236) },
                new Label { Name = "question", Style = Look.Body with { Size = 32 }, At = (0, 174) }.As(out var detail),
                new Node("numbers") { Size = (720, 280), At = (0, -8), Children = [.. buttons], Behaviours = [new Grid { Columns = 5, Cell = (136, 136), Spacing = 8 }] },
                new ProgressBar { Size = (712, 40), At = (0, -212), Colour = Palette.On }.As(out var slider),
                close,
            ],
        };
        var dialog = new DialogParentControll { detail = detail, slider = slider, selectButtons = buttons, animationRoot = panel, closeButton = close };
        _ = new Node(nameof(DialogParentControll)) { Children = [panel], Behaviours = [dialog] };
        return dialog;
    }

    public override void OnInitialize()
    {
        base.OnInitialize();
        // The base empties just its own two events, so this one is emptied here; otherwise a
        // reused dialog would also tell the listeners of earlier openings.
        onSuccessEvent.Clear();
        error_cnt = 0;
        animationRoot!.At = Vec2.Zero;
        Init();
    }

    /// <summary>A new question, and the numbers in a new order.</summary>
    private void Init()
    {
        randomIndexArray = ExExtension.UniqueRandomArray(MAX_ITEMS, selectButtons.Length);
        answer = Chance.Below(selectButtons.Length);
        // With randomIndexArray[3] = 6 and answer = 3, the word is the text at
        // PARENT_CONTROL_ID_ONE + 6 and button 3 shows 7, so the number words need consecutive ids
        // in counting order.
        var word = LocalizationText.Get((randomIndexArray[answer] + (int)LocalizationText.TEXT.PARENT_CONTROL_ID_ONE).ToString(CultureInfo.InvariantCulture));
        detail.Text = LocalizationText.Get(
            ((int)LocalizationText.TEXT.PARENT_CONTROL_DETAILE).ToString(CultureInfo.InvariantCulture), word, LongPressButton.longPressIntervalSeconds.ToString(CultureInfo.InvariantCulture));
        for (var i = 0; i < selectButtons.Length; i++)
        {
            var button = selectButtons[i];
            // Init runs again after a wrong hold, so the old listeners go first, or one hold would
            // be handled twice. Released is not among those cleared, which keeps the listeners
            // from OnCreate.
            button.RemoveAllListeners();
            button.SetButtonId(i);
            button.Text = (randomIndexArray[i] + 1).ToString(CultureInfo.InvariantCulture);
            button.onPressPercentage.Add(OnKeep);
            button.onLongPress.Add(OnSuccess);
        }

        animationRoot!.TurnX = 0;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // the bar empties wherever the finger is when it lets go
        foreach (var button in selectButtons)
            button.Released.Add(_ => OnRelease());
    }

    private void OnKeep(float percentage) => slider.Share = percentage;

    private void OnRelease() => slider.Share = 0;

    /// <summary>
    /// Runs for each completed hold, right or wrong. The finger is still down at that moment, so
    /// the bar is emptied here without waiting for OnRelease.
    /// </summary>
    private void OnSuccess(int buttonId)
    {
        slider.Share = 0;
        if (buttonId == answer)
        {
            onSuccessEvent.Raise();
            OnClose();
            return;
        }

        Init();
        // The tenth miss brings the count to 10, so the panel spins instead of shaking and the
        // count starts over.
        if (++error_cnt < EASTER_EGG_ERROR_CNT)
        {
            Shake();
            return;
        }

        error_cnt = 0;
        Spin();
    }

    private void Shake()
    {
        const float strength = 8, swings = 3;
        _ = new Tween(animationRoot!, nameof(Node.At), 0.3f, Ease.Linear, () => share =>
        {
            // Three sine swings that fade out: at share 1/12 the offset is 8 * 11/12, about 7.3
            // across and 2.9 vertically, and at share 1 it is 0.
            var swing = MathF.Sin(share * swings * MathF.Tau) * strength * (1 - share);
            animationRoot!.At = (swing, swing * 0.4f);
        })
        { OnRealTime = true };
    }

    private void Spin() => new Tween(animationRoot!, nameof(Node.TurnX), 3, Ease.Out, () => share => animationRoot!.TurnX = 1080 * share) { OnRealTime = true }
        .Then(() => animationRoot!.TurnX = 0);
}
