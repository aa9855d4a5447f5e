/// <summary>Where push messages come in on devices that have them. A desktop has no such service, so here nobody sends any.</summary>
public static class PushService
{
    public static event Action<string>? TokenReceived;

    /// <summary>Tells who sent it.</summary>
    public static event Action<string>? MessageReceived;

    public static HashSet<string> Topics { get; } = [];

    public static void Subscribe(string topic) => Topics.Add(topic);

    public static void ReceiveToken(string token) => TokenReceived?.Invoke(token);

    public static void ReceiveMessage(string sender) => MessageReceived?.Invoke(sender);
}
