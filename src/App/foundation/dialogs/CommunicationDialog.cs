/*
 * Shows a waiting notice that fades in only if the wait goes on. The constructor sets up the
 * nodes, hands the moving ones to Flight and starts the chain that makes the notice visible.
 * Nothing here closes it: CommunicationDialogManager spawns and removes it.
 */
using Engine;
using SkiaSharp;

namespace Tavik.Renewal;

/// <summary>A little bird carries a letter. An answer that comes at once is not worth showing it, so it appears after a moment.</summary>
public sealed class CommunicationDialog : Canvas
{
    private const float Patience = 0.25f;

    public CommunicationDialog()
        : base("CommunicationDialog", Busy)
    {
        // The cover stands outside the faded node, so it blocks touches from the first moment,
        // while nothing can be seen yet.
        Children =
        [
            new Node("cover") { Fill = Rim.None, BlocksTouch = true },
            new Node("shown")
            {
                Fill = Rim.None,
                Opacity = 0,
                Children =
                [
                    new Box(SKColors.Black.WithAlpha(128)) { Fill = Rim.None },
                    new Panel("panel")
                    {
                        Size = (400, 304),
                        Children =
                        [
                            new Image("loading/bird-up") { At = (-10, 46), Size = (200, 172) }.As(out var up),
                            new Image("loading/bird-down") { At = (-10, 46), Size = (200, 172) }.As(out var down),
                            new Label { Text = "つうしん しています", Style = Look.Body with { Size = 28 }, At = (0, -88) },
                            new Node("dots") { At = (0, -126), Children = [Dot(-28), Dot(0), Dot(28)] }.As(out var dots),
                        ],
                    },
                ],
            }.As(out var shown),
        ];
        Behaviours = [new Flight(up, down, dots)];
        // Full strength comes after 0.25 + 0.16 = 0.41 seconds, counted in real time.
        _ = new Chain(new Pause(Patience) { OnRealTime = true }, shown.FadeTo(1, 0.16f)) { OnRealTime = true };
    }

    private static Box Dot(float x) => new(Palette.PaperRim) { Size = (14, 14), Radius = 7, At = (x, 0) };

    private sealed class Flight(Node up, Node down, Node dots) : Behaviour
    {
        protected override void OnUpdate()
        {
            // The beat comes straight from the clock, so nothing is stored: at 1.0 seconds it is
            // 3, which shows bird-down and lights the first dot.
            var beat = (int)(Engine.Time.RealNow / 0.28);
            (up.Visible, down.Visible) = (beat % 2 == 0, beat % 2 == 1);
            // The 3 is the count of dots; a fourth would never light.
            for (var i = 0; i < dots.Children.Count; i++)
                dots.Children[i].Tint = beat % 3 == i ? Palette.Orange : Palette.PaperRim;
        }
    }
}
