/*
 * Draws the stamp card and plays what a new stamp changes on it. The shorter Set puts picture,
 * name, stamps and the count of missing ones into a resting state; the longer one starts from that
 * state and lets StampEffect bring the next stamp. If that filled the card, a routine waits for
 * the stamp to land, opens the picture or a story, and may slide in a fresh card for the next
 * opera. That fresh card is filled through the shorter Set again, which also undoes what the
 * animations left behind.
 */
using System.Collections;
using Corvane2018;
using Corvane2018.BGM;
using Engine;

/// <summary>The paper card itself, in its place on the picture: the opera in progress, its name, and a stamp for each day of study.</summary>
public sealed class StampCard : Node
{
    private const string WINDOW_STAMPCARD_TITLE = "42001", ANIM_STAMPCARD_AUTHOR_NEXT = "StampCardAuthorNext", ANIM_STAMPCARD_STORY_NEXT = "StampCardStoryNext";

    /// <summary>
    /// The next picture comes later among the children of the same box and holds the open picture,
    /// while the current one may still be a silhouette.
    /// </summary>
    private readonly OperaPicture authorCurrentImage = new("current"), authorNextImage = new("next");
    /// <summary>
    /// The places run from left to right, 106 apart: 326, 432, 538 and so on. The length of this
    /// array is also the number of stamps that fill a card.
    /// </summary>
    private readonly HanamaruStamp[] stampObjs = [.. Enumerable.Range(0, Defines.INGAME_OPERA_STAMP_MAX).Select(place => new HanamaruStamp { At = Places.From(326 + (place * 106), 504) })];
    private readonly StampEffect stampEffect = new() { At = Places.From(640, 350) };
    private readonly PaperBurst completeEffect = new() { At = Places.From(640, 330) };
    private readonly Label title, detail, _missing;
    private readonly Node _story, _missingPill;
    private readonly Animator openNextStoryAnimator;

    public StampCard()
        : base("card")
    {
        Fill = Rim.None;
        Children =
        [
            new Panel("frame") { Radius = 40, Face = Palette.Orange, Line = Palette.Orange, Edge = Palette.OrangeEdge }.Lies(232, 104, 816, 492),
            new Box(Palette.Paper) { Radius = 28 }.Lies(250, 122, 780, 456),
            new Box(Palette.Hex(0x8e7a86)) { Name = "picture", Radius = 24, Children = [new Image("icon-white/opera") { Size = (140, 140), Opacity = 0.35f }, authorCurrentImage, authorNextImage] }.Lies(282, 150, 372, 279),
            new Box(Palette.Orange) { Name = "story", Radius = 56, LineWidth = 6, LineColour = Palette.Paper, Children = [new Image("icon/book") { Size = (64, 64) }] }.Lies(566, 346, 112, 112).As(out _story),
            new Label { Name = "title", Text = LocalizationText.Get(WINDOW_STAMPCARD_TITLE), Style = Look.Heading, LeastSize = 24 }.Lies(678, 150, 328, 64).As(out title),
            new Label { Name = "opera", Style = Look.Title with { Size = 56 }, LeastSize = 26 }.Lies(678, 204, 328, 112).As(out detail),
            new Box(Palette.Marker) { Name = "missing", Radius = 36, Children = [new Label { Style = Look.Body }.As(out _missing)] }.Lies(698, 338, 288, 72).As(out _missingPill),
            .. stampObjs,
            stampEffect,
            completeEffect,
        ];
        // Play finds a chain by these names, so each name used in AnimNextOpera needs its entry
        // here.
        Behaviours = [openNextStoryAnimator = new Animator { States = new() { [ANIM_STAMPCARD_AUTHOR_NEXT] = TurnOver, [ANIM_STAMPCARD_STORY_NEXT] = ShowStory } }];
    }

    /// <summary>How things stand.</summary>
    public void Set(OperaData? operaData, int hanamaruStampCnt)
    {
        // An opera that is not yet open keeps its name to itself, just as its picture stays a
        // silhouette.
        detail.Text = operaData is { IsOpend: true } ? operaData.name : LocalizationText.Get(Defines.TXT_QQQ);
        SetImage(operaData);
        for (var place = 0; place < stampObjs.Length; place++)
        {
            // Stamps fill the card from the left. With a count of 2, places 0 and 1 rock and the
            // rest are empty; a count beyond the last place simply fills them all.
            if (place < hanamaruStampCnt)
                stampObjs[place].PlayLoopAnim();
            else
                stampObjs[place].Unvisible();
        }

        _missingPill.Active = operaData != null;
        SayMissing(hanamaruStampCnt);
    }

    /// <summary>What a play has changed: a stamp comes, and perhaps it fills the card and opens a story.</summary>
    public void Set(OperaData? nowOperaData, OperaData? nextOperaData, int nowHanamaruStampCnt, int nextHanamaruStampCnt)
    {
        // The old state has to be there first, as the stamp flies to a place that is still empty.
        Set(nowOperaData, nowHanamaruStampCnt);
        // The old count is also the index of the first empty place: with 3 stamps the new one goes
        // to index 3. It must therefore be lower than the number of places, or the access throws.
        // The text counts the new stamp only once it has landed.
        stampEffect.PlayStampAnim(stampObjs[nowHanamaruStampCnt], () => SayMissing(nowHanamaruStampCnt + 1));
        // A count that went down means that the card was filled and begun anew, for example from 4
        // to 0.
        if (nextHanamaruStampCnt < nowHanamaruStampCnt && nowOperaData != null)
            StartRoutine(AnimNextOpera(nowOperaData, nextOperaData));
    }

    private void SetImage(OperaData? opera)
    {
        var (name, silhouette) = opera == null
            ? (Opera.GetOperaEmptySilhouetteSpriteName(), Opera.GetOperaEmptySilhouetteSpriteName())
            : (Opera.GetOperaSpriteName(opera.operaBaseName), Opera.GetOperaSilhouetteSpriteName(opera.operaBaseName));
        authorCurrentImage.Show(opera is { IsOpend: true } ? name : silhouette);
        // Loaded while still inactive, since loading takes its time and the picture is wanted as
        // soon as the silhouette turns.
        authorNextImage.Show(name);
        // TurnOver leaves the current picture with no width, and without this the next opera's
        // would not be seen.
        authorCurrentImage.Scale = Vec2.One;
        authorNextImage.Active = _story.Active = false;
    }

    /// <summary>
    /// The missing ones are the places less the stamps, so each landed stamp lowers the number by
    /// one, and a full card gets a text of its own.
    /// </summary>
    private void SayMissing(int stamps) => _missing.Text = stamps < stampObjs.Length ? $"あと {stampObjs.Length - stamps}つで ひらくよ" : "いっぱいに なったよ";

    /// <summary>The full card opens a story. When that was the opera's last one, a new card comes for the next opera.</summary>
    private IEnumerator AnimNextOpera(OperaData now, OperaData? next)
    {
        // StampEffect needs about two and a half seconds until the stamp lies in its place, so the
        // celebration comes after it.
        yield return Wait.Seconds(3);
        completeEffect.Play();
        BGMManager.Instance.PlaySe(Resources.Load<Clip>("Se/login"));
        yield return Wait.Seconds(1);
        // An opera that is already open gains a story; one that is not turns from silhouette to
        // picture. The routine goes on when the chain has ended, and only then is the name shown.
        yield return openNextStoryAnimator.Play(now.IsOpend ? ANIM_STAMPCARD_STORY_NEXT : ANIM_STAMPCARD_AUTHOR_NEXT);
        (detail.Text, _missing.Text) = (now.name, "ひらいたよ！");
        // With no next opera, or with the same one again, the card stays as it is, with its opened
        // picture or story.
        if (next == null || next.MstOperaCd == now.MstOperaCd)
            yield break;

        yield return Wait.Seconds(2);
        // Kept because At changes during the move, and the card must come back to just this place.
        var place = At;
        yield return this.MoveTo(place - (Canvas.Width, 0), 1, Ease.InOut);
        // The contents change while the card is a full canvas width to the left. It is then put as
        // far to the right, so that it seems to be a new card coming in.
        Set(next, 0);
        At = place + (Canvas.Width, 0);
        yield return this.MoveTo(place, 1, Ease.InOut);
    }

    /// <summary>The silhouette shows its other side: the picture.</summary>
    private Chain TurnOver() => new(
        authorCurrentImage.ScaleTo((0, 1), 0.2f, Ease.In),
        new Call(() => (authorNextImage.Active, authorNextImage.Scale) = (true, (0, 1))),
        authorNextImage.ScaleTo(1, 0.3f, Ease.OutBack));

    /// <summary>A book more.</summary>
    private Chain ShowStory() => new(new Call(() => (_story.Active, _story.Scale) = (true, Vec2.Zero)), _story.ScaleTo(1, 0.5f, Ease.OutBack));
}
