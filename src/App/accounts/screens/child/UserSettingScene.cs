/*
 * Lays out the form and hands its parts to UserSettingPresenter, which holds the behaviour.
 * Widgets are caught with As while they are placed, and the presenter is added afterwards, because
 * it requires them. The avatar buttons are made beforehand as an array, since both the canvas and
 * the presenter take them.
 */
using Corvane2018.BGM;
using Engine;

namespace Tavik.Renewal;

/// <summary>A child's name and animal, seen at once as they will look in the theatre's box.</summary>
public sealed class UserSettingScene : Scene
{
    private const int Columns = 5, LongestName = 30;

    protected override void Build()
    {
        // Index i becomes code i + 1 and a place in rows of five: i = 7 gives column 2 and row 1,
        // so x is 396 + 320 = 716 and y is 342 + 118 = 460. The array has to stay in the order of
        // the codes, because the presenter works out a code from a button's index.
        var avatars = Enumerable.Range(0, Avatars.Count).Select(i => new AvatarButton(Avatars.CodeOf(i + 1)).Lies(396 + (i % Columns * 160), 342 + (i / Columns * 118), 104, 104)).ToArray();
        Canvas.Add(
            new Lobby("おこさまの [設定:せってい]", 480),
            new UserIcon().Lies(76, 216, 240, 340).As(out var icon),
            new Panel("panel").Lies(356, 196, 848, 388),
            Caption("ニックネーム", 0),
            Caption("[姓:せい]", 1),
            Caption("[名:めい]", 2),
            new TextField("nickname") { Limit = NickName.Longest }.Lies(388, 250, 248, 72).As(out var nick),
            new TextField("family-name") { Limit = LongestName }.Lies(656, 250, 248, 72).As(out var family),
            new TextField("first-name") { Limit = LongestName }.Lies(924, 250, 248, 72).As(out var first),
            new Node("avatars") { Fill = Rim.None, Children = [.. avatars] },
            new CorvaneDefaultButton("delete") { Icon = "trash", Text = "[消:け]す", Style = Look.Button with { Size = 28 } }.Lies(76, 612, 192, 76).As(out var delete),
            new CorvaneDefaultButton("survey") { Icon = "paper", Text = "アンケート", Style = Look.Button with { Size = 28 } }.Lies(356, 612, 272, 76).As(out var survey),
            new CorvaneDefaultButton("save") { Kind = PaperKind.Red, Icon = "check", Text = "これに する", Style = Look.Button with { Size = 32 }, buttonSeType = ButtonSeType.OK }.Lies(924, 612, 280, 76).As(out var save),
            new ErrorBubble(pointsLeft: false) { At = Places.From(884, 688), Widest = 500 }.As(out var bubble));
        Canvas.Add(new UserSettingPresenter
        {
            nickName = nick,
            familyName = family,
            firstName = first,
            selectAvators = avatars,
            userIcon = icon,
            decisionButton = save,
            enqueteButton = survey,
            deleteButton = delete,
            inputErrorMessage = bubble,
        });
    }

    /// <summary>
    /// The step of 268 is that of the text fields at 388, 656 and 924, so column 2 lands at 390 +
    /// 536 = 926, just inside its field's left edge. Moving the fields means changing this too.
    /// </summary>
    private static Label Caption(string text, int column) =>
        new Label { Text = text, Style = Look.Small with { Weight = TextWeight.Bold, Align = TextAnchor.LowerLeft } }.Lies(390 + (column * 268), 202, 248, 44);
}
