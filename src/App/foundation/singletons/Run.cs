namespace Corvane2018.Lib;

/// <summary>One run of the app. What lives as long as it does is forgotten at its end, so that tests and previews can start a fresh one in the same process.</summary>
public static class Run
{
    private static Action? _atEnd;

    public static void OnEnd(Action forget) => _atEnd += forget;

    public static void End() => Interlocked.Exchange(ref _atEnd, null)?.Invoke();
}
