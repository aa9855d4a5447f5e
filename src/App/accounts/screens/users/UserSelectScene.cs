/*
 * Builds the numbered seats and hands them to UserSelectPresenter with the frame, which stands
 * before them among the children so that it lies behind.
 */
using Corvane2018.BGM;
using Engine;

namespace Tavik.Renewal;

/// <summary>Who plays? Six seats in the theatre's boxes.</summary>
public sealed class UserSelectScene : Scene
{
    private const int Seats = 6;
    private const float Small = 0.76f, Distance = 202;

    protected override void Build()
    {
        // The parent node shrinks its content to 0.76, so positions are divided by that first. On
        // the canvas the seats then stand 202 apart, from 135 to 1145.
        var seats = Enumerable.Range(0, Seats).Select(i => new UserSeat(i + 1) { At = (Places.From(135 + (i * Distance), 369)) / Small }).ToArray();
        Canvas.Add(
            new Lobby(LocalizationText.Get("11110"), 540),
            new Node("seats") { Scale = (Small, Small), Children = [new SeatFrame().As(out var frame), .. seats] },
            new CorvaneDefaultButton("decide") { Kind = PaperKind.Red, Icon = "play", Text = "はじめる", Style = Look.Button with { Size = 34 }, buttonSeType = ButtonSeType.OK }
                .Lies(500, 612, 280, 76).As(out var decide));
        Canvas.Add(new UserSelectPresenter { selectedFrame = frame, userIcons = seats, decisionButton = decide });
    }
}
