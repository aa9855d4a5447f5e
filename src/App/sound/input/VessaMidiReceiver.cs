using Engine;

namespace MidiReciever;

/// <summary>
/// The MIDI instruments that are connected to the machine. Each is a device file that a thread of its own reads;
/// instruments may come and go. What nobody fetches is forgotten, the oldest first.
/// </summary>
public static class VessaMidiReceiver
{
    private const int MostWaiting = 1024;

    private static readonly Lock Gate = new();
    private static readonly Queue<ulong> Waiting = new();
    private static readonly List<Endpoint> Endpoints = [];
    private static readonly HashSet<string> Opened = [];
    private static uint _lastId;
    private static Timer? _search;

    /// <summary>Where the system shows its MIDI devices. Tests put a folder of their own.</summary>
    public static string Devices { get; set; } = "/dev/snd";

    /// <summary>How often to look for instruments that were plugged in.</summary>
    public static TimeSpan SearchTime { get; set; } = TimeSpan.FromSeconds(2);

    public static int CountEndpoints()
    {
        lock (Gate)
            return Endpoints.Count;
    }

    public static uint GetEndpointIdAtIndex(int index)
    {
        lock (Gate)
            return Endpoints[index].Id;
    }

    public static string GetEndpointName(uint id)
    {
        lock (Gate)
            return Endpoints.Find(endpoint => endpoint.Id == id)?.Name ?? "";
    }

    /// <summary>The oldest message that waits, or 0.</summary>
    public static ulong DequeueIncomingData()
    {
        lock (Gate)
        {
            if (_search == null)
                StartSearch();
            return Waiting.TryDequeue(out var message) ? message : 0;
        }
    }

    private static void StartSearch()
    {
        if (!Directory.Exists(Devices))
            Log.Line("MIDI keyboards cannot be heard on this system: there is no " + Devices);
        _search = new Timer(_ => Search(), null, TimeSpan.Zero, SearchTime);
        Game.Ended += StopSearch;
    }

    private static void StopSearch()
    {
        lock (Gate)
        {
            _search?.Dispose();
            _search = null;
            Waiting.Clear();
        }
    }

    private static void Search()
    {
        try
        {
            foreach (var path in Directory.Exists(Devices) ? Directory.EnumerateFiles(Devices, "midi*") : [])
            {
                lock (Gate)
                {
                    if (Opened.Add(path))
                        new Thread(() => Listen(path)) { IsBackground = true, Name = "MIDI " + Path.GetFileName(path) }.Start();
                }
            }
        }
        catch (Exception gone) when (gone is IOException or UnauthorizedAccessException)
        {
            // The folder goes with the last sound device. Here nobody would catch it, and the app would end.
        }
    }

    /// <summary>Until the instrument is unplugged. Should the same file come again, the next search finds it.</summary>
    private static void Listen(string path)
    {
        Endpoint? endpoint = null;
        try
        {
            using var device = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite, bufferSize: 0);
            lock (Gate)
                Endpoints.Add(endpoint = new(++_lastId, Path.GetFileName(path)));
            var messages = new MidiStream(endpoint.Id, Receive);
            var bytes = new byte[256];
            for (int count; (count = device.Read(bytes)) > 0;)
                messages.Read(bytes.AsSpan(0, count));
        }
        catch (Exception gone) when (gone is IOException or UnauthorizedAccessException)
        {
            // Unplugged, or held by another program, which may let go of it.
        }

        lock (Gate)
        {
            if (endpoint != null)
                Endpoints.Remove(endpoint);
            Opened.Remove(path);
        }
    }

    private static void Receive(MidiMessage message)
    {
        lock (Gate)
        {
            if (Waiting.Count == MostWaiting)
                Waiting.Dequeue();
            Waiting.Enqueue(message.Packed);
        }
    }

    private sealed record Endpoint(uint Id, string Name);
}
