using Engine;

/// <summary>Signs the device up for the messages to all families.</summary>
public sealed class PushSubscription : Behaviour
{
    protected override void OnStart()
    {
        PushService.MessageReceived += Note;
        PushService.Subscribe(Defines.PUSH_NOTIFICATION_TOPIC_NAME);
    }

    protected override void OnDestroy() => PushService.MessageReceived -= Note;

    private static void Note(string sender) => Log.Line("Received a new message from: " + sender);
}
