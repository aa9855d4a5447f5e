/// <summary>Where push messages come in on devices that have them. A desktop has no such service, so here nobody calls <see cref="Receive"/>.</summary>
public static class PushService
{
    /// <summary>Tells who sent a message.</summary>
    public static event Action<string>? MessageReceived;

    public static HashSet<string> Topics { get; } = [];

    public static void Subscribe(string topic) => Topics.Add(topic);

    public static void Receive(string sender) => MessageReceived?.Invoke(sender);
}
