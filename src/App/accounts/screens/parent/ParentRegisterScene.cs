/*
 * Places the parents' form and passes its fields, button, bubble and ID label to
 * ParentRegisterPresenter, which checks and saves. The presenter is added after the widgets,
 * because it requires those that As has caught. One layout serves the first registration and later
 * changes: for a registered parent the presenter puts another text on the button. It also replaces
 * the "#" of the ID label with the family's code, so that sign must stay in the text.
 */
using Corvane2018.BGM;
using Engine;

namespace Tavik.Renewal;

/// <summary>Who are the parents? A name is enough.</summary>
public sealed class ParentRegisterScene : Scene
{
    /// <summary>
    /// The presenter checks for blank names and for the form of the mail address but not for
    /// length, so the limits are set here on the fields.
    /// </summary>
    private const int LongestName = 30, LongestMail = 254;

    /// <summary>
    /// Shared by the labels at the left of the rows, so that they keep one look.
    /// </summary>
    private static readonly TextStyle Caption = Look.Body with { Align = TextAnchor.MiddleLeft };

    protected override void Build()
    {
        Canvas.Add(
            new Lobby("おうちの [方:かた]の [登録:とうろく]", 560),
            new Panel("panel").Lies(200, 200, 880, 388),
            new Label { Text = "おうちの ID", Style = Caption }.Lies(236, 216, 210, 72),
            new Box(Palette.Cream) { Radius = 20 }.Lies(456, 220, 588, 64),
            new Label { Name = "id", Text = "#", Style = Look.Heading with { Align = TextAnchor.MiddleLeft } }.Lies(480, 220, 540, 64).As(out var id),
            new Label { Text = "お[名前:なまえ]", Style = Caption }.Lies(236, 296, 210, 72),
            new TextField("family-name") { Hint = "みょうじ", Limit = LongestName }.Lies(456, 304, 284, 72).As(out var family),
            new TextField("first-name") { Hint = "したの おなまえ", Limit = LongestName }.Lies(760, 304, 284, 72).As(out var first),
            new Label { Text = "メール", Style = Caption }.Lies(236, 396, 210, 72),
            new TextField("mail") { Hint = "なくても だいじょうぶです", Limit = LongestMail }.Lies(456, 396, 588, 72).As(out var mail),
            new Label { Text = "ID は、[機種:きしゅ]を かえる ときに [使:つか]います。", Style = Look.Small with { Align = TextAnchor.MiddleLeft } }.Lies(236, 484, 808, 72),
            new CorvaneDefaultButton("save") { Kind = PaperKind.Red, Icon = "check", Text = "[登録:とうろく]する", buttonSeType = ButtonSeType.OK }.Lies(500, 612, 280, 76).As(out var save),
            new ErrorBubble(pointsLeft: true) { At = Places.From(820, 688) }.As(out var bubble));
        Canvas.Add(new ParentRegisterPresenter
        {
            familyName = family,
            firstName = first,
            eMail = mail,
            decisionButton = save,
            inputErrorMessage = bubble,
            idText = id,
        });
    }
}
