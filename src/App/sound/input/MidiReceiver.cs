using Engine;

namespace MidiReciever;

/// <summary>Fetches, once a frame, what connected instruments have sent, and hands it on.</summary>
public sealed class MidiReceiver : Behaviour
{
    private const int MostKept = 1024;

    private readonly Queue<MidiMessage> messageQueue = new();

    public Signal<MidiMessage> callMessage { get; } = new();

    public bool IsEmpty => messageQueue.Count == 0;

    /// <summary>The oldest message that nobody has taken yet. Only the last thousand are kept.</summary>
    public MidiMessage PopMessage() => messageQueue.Dequeue();

    protected override void OnUpdate()
    {
        while (VessaMidiReceiver.DequeueIncomingData() is > 0 and var data)
        {
            var message = new MidiMessage(data);
            if (messageQueue.Count == MostKept)
                messageQueue.Dequeue();
            messageQueue.Enqueue(message);
            callMessage.Raise(message);
        }
    }
}
