/*
 * Lays out the dropdown and the button and hands both to the presenter, which logs the child in
 * and fills the menu once it starts.
 */
using Engine;

/// <summary>For developers: any screen, with a dummy child.</summary>
public sealed class MockLoginScene : Scene
{
    protected override void Build()
    {
        Canvas.Add(
            new Lobby("どこへ？", 400),
            new Dropdown("menu").Lies(400, 196, 480, 72).As(out var menu),
            new CorvaneDefaultButton("go") { Kind = PaperKind.Red, Icon = "play", Text = "いく" }.Lies(500, 612, 280, 76).As(out var go));
        Canvas.Add(new MockLoginPresenter { dropdown = menu, button = go });
    }
}
