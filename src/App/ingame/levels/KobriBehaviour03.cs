namespace bresvaldiLib;

/// <summary>A controller that plays notes of the piano itself.</summary>
public abstract class KobriBehaviour03<S, L> : KobriBehaviour02<S, L>
    where S : MStageData<L>
    where L : MLevelData
{
    protected ReleaserAudioSourceManager releaser { get; private set; } = null!;

    protected override void OnCreate()
    {
        releaser = Node.Need<ReleaserAudioSourceManager>();
        base.OnCreate();
    }
}
