using Corvane2018;
using Engine;

/// <summary>The first screen on a device that keeps nothing: without its files the app knows no child.</summary>
public sealed class DiskTroubleScene : Scene
{
    protected override void Build()
    {
        Canvas.Add(new Image("back/lobby"));
        Canvas.Add(new Patience());
    }

    private sealed class Patience : Behaviour
    {
        protected override void OnStart() => Run(async () =>
        {
            await DiskTrouble.Insist(() => Folders.Claim());
            Scenes.Load(AppStart.FirstScene);
        });
    }
}
