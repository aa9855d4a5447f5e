using Corvane2018.BGM;
using Corvane2018.Sequence;
using Engine;
using MidiReciever;

/// <summary>The services that exist before the first screen: all whose values are set where they are built. The others are made when first asked for.</summary>
public static class SingletonInitializerTable
{
    public static IReadOnlyList<InitializerTableData> Objects { get; } =
    [
        new(() => new Node("BGMManager") { Behaviours = [new BGMManager()] }),
        new(() => new SceneCurtain()),
        new(() => new Node("Deactivator") { Behaviours = [new Deactivator()] }),
        new(() => new Node("DialogManager") { Behaviours = [new DialogManager()] }),
        new(() => new Node("LastChance") { Behaviours = [new LastChance()] }),
        new(() => new Node("MidiReceiver") { Behaviours = [new MidiReceiver(), new MidiKeyboardInputer()] }),
        new(() => new Node("PushSubscription") { Behaviours = [new PushSubscription()] }),
    ];
}
