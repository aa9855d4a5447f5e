using Engine;

/// <summary>For developers: a family at once, or a device as on its first day.</summary>
public sealed class AccountDebugScene : Scene
{
    protected override void Build()
    {
        Canvas.Add(
            new Lobby("Debug", 400),
            new CorvaneDefaultButton("create") { Icon = "plus", Text = "かぞくを つくる" }.Lies(440, 260, 400, 76).As(out var create),
            new CorvaneDefaultButton("delete") { Icon = "trash", Text = "ぜんぶ けす" }.Lies(440, 380, 400, 76).As(out var delete));
        Canvas.Add(new AccountDebugPresenter { createDummyUserButton = create, deleteAllUserButton = delete });
        Canvas.Add(new NetworkDebugPresenter());
        Canvas.Add(new TestJson());
    }
}
