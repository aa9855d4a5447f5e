using Engine;

namespace Corvane2018.Sequence;

/// <summary>
/// Between the stage and the lobby, and between two pieces on the stage, the curtain closes and opens again.
/// Within the lobby wall and carpet stay, and the papers of the next screen come up.
/// </summary>
public sealed class SceneCurtain : Canvas
{
    private const float Seconds = 0.35f, Side = 720, Half = 640;

    private const string Title = "StartMenu";

    private static readonly HashSet<string> Stage = [Title, "InGame", "InGameResult", "KeyboardSample"];

    private readonly Node _cloth, _left, _right, _valance;
    private Motion? _motion;

    public SceneCurtain()
        : base("sceneCurtain", Busy + 1)
    {
        Children =
        [
            new Node
            {
                Fill = Rim.None,
                Active = false,
                Children =
                [
                    new Image("stage/curtain-closed") { Size = (Side, Side), Pivot = (1, 0.5f), At = (-Half, 0) }.As(out _left),
                    new Image("stage/curtain-closed") { Size = (Side, Side), Pivot = (0, 0.5f), At = (Half, 0) }.As(out _right),
                    new Image("stage/valance") { Name = "", Size = (Width, 92), Pivot = (0.5f, 1) }.As(out _valance),
                ],
            }.As(out _cloth),
        ];
    }

    private static Vec2 Hung => (0, Height / 2);

    /// <summary>Plays have no valance of their own until their time is up.</summary>
    private static Vec2 PlaceOfValance => Scenes.FindNamed("valance") == null && Scenes.FindNamed("play") != null ? Hung + (0, 92) : Hung;

    public static bool IsBetween(string from, string to) => Stage.Contains(from) || Stage.Contains(to);

    /// <summary>Also from where an earlier change has left it. What is touched meanwhile is neither here nor there.</summary>
    public Motion Close()
    {
        if (!_cloth.Active)
            _valance.At = PlaceOfValance;
        (_cloth.Active, _cloth.BlocksTouch) = (true, true);
        return Move((0, 0), (0, 0), Hung);
    }

    /// <summary>Whoever is quick may play before it is quite open. The title has a curtain of its own.</summary>
    public void Open()
    {
        if (!_cloth.Active)
        {
            LetPapersRise(Scenes.Active.Canvas);
            return;
        }

        Memory.GiveBack();
        _cloth.BlocksTouch = false;
        var opening = Move((-Half, 0), (Half, 0), PlaceOfValance).Then(() => _cloth.Active = false);
        if (Scenes.Active.Name == Title)
            opening.Finish();
    }

    /// <summary>All but the scenery, which is as wide as the picture.</summary>
    private static void LetPapersRise(Canvas screen)
    {
        foreach (var (i, paper) in screen.Children.Where(child => child is not Lobby and not Image { Size.X: Width }).Index())
        {
            var rest = paper.At;
            paper.At = rest - (0, 28);
            _ = new Chain(new Engine.Pause(Math.Min(i, 12) * 0.015f), paper.MoveTo(rest, 0.22f, Ease.OutBack));
        }
    }

    private Motion Move(Vec2 left, Vec2 right, Vec2 valance)
    {
        _motion?.Stop();
        return _motion = new Together(
            _left.MoveTo(left, Seconds, Ease.InOut),
            _right.MoveTo(right, Seconds, Ease.InOut),
            _valance.MoveTo(valance, Seconds, Ease.InOut))
        { OnRealTime = true };
    }
}
