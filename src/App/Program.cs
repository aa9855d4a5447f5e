using Corvane2018;
using Engine;

return GameWindow.Run(new WindowSettings("おとの げきじょう"), () =>
{
    AppStart.Begin();
    Scenes.Load(AppStart.FirstScene);
});
