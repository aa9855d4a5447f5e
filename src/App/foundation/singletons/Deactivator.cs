using Corvane2018.Lib;
using Engine;

/// <summary>Switches everything off when the app quits, so that nothing works on with half of its services gone.</summary>
public sealed class Deactivator : SingletonNodebehaviour<Deactivator>
{
    protected override void OnQuit()
    {
        foreach (var behaviour in Scenes.FindAll<Behaviour>())
            behaviour.Enabled = false;
    }
}
