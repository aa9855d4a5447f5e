using Engine;

/// <summary>How the tables answer what they do not know: a line in the log and something harmless, so that the lesson goes on.</summary>
internal static class Unknown
{
    public static T Gives<T>(T result, string message)
    {
        Log.Error(message);
        return result;
    }
}
