using System.Diagnostics;

namespace Crash;

/// <summary>Starts savers on one folder, one after another, ends each at a random moment, and lets the next one tell whether anything is lost.</summary>
public sealed class Killer(string folder, int seed)
{
    private readonly Random _chance = new(seed);
    private readonly Dictionary<string, int> _saved = [];

    public int Kills { get; private set; }

    public long Saves { get; private set; }

    public List<string> Faults { get; } = [];

    /// <summary>Several folders side by side; true when nothing was lost.</summary>
    public static bool Run(int times)
    {
        var root = Directory.CreateTempSubdirectory("crash").FullName;
        var lanes = Enumerable.Range(0, Math.Min(4, times)).Select(lane => new Killer(Path.Combine(root, lane.ToString()), lane)).ToArray();
        var left = times;
        var watch = Stopwatch.StartNew();
        Parallel.ForEach(lanes, new ParallelOptions { MaxDegreeOfParallelism = lanes.Length }, lane =>
        {
            while (Interlocked.Decrement(ref left) >= 0)
                lane.Live(isLast: false);
            lane.Live(isLast: true);
        });

        foreach (var fault in lanes.SelectMany(lane => lane.Faults))
            Console.WriteLine(fault);
        var faults = lanes.Sum(lane => lane.Faults.Count);
        Console.WriteLine($"{lanes.Sum(lane => lane.Kills)} kills during {lanes.Sum(lane => lane.Saves)} saves in {watch.Elapsed.TotalSeconds:0} s: {(faults == 0 ? "nothing lost, every file readable" : faults + " faults, in " + root)}");
        if (faults == 0)
            Directory.Delete(root, recursive: true);
        return faults == 0;
    }

    /// <summary>One life of a saver. Most end in the midst of saving, some while the files are still being opened or made. The last one only tells what it finds.</summary>
    private void Live(bool isLast)
    {
        using var saver = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, ["save", folder]) { RedirectStandardOutput = true })!;
        if (!isLast && _chance.Next(5) == 0)
            KillAfter(_chance.Next(400));

        var found = 0;
        while (saver.StandardOutput.ReadLine() is { } line)
        {
            var words = line.Split(' ');
            if (words[0] == "saved")
            {
                _saved[words[1]] = int.Parse(words[2]);
                Saves++;
            }
            else if (words[0] != "found")
            {
                Faults.Add(line);
            }
            else
            {
                if (int.Parse(words[2]) < _saved.GetValueOrDefault(words[1]))
                    Faults.Add($"{words[1]} {_saved[words[1]]} was saved, {words[2]} is there");
                if (++found == 4)
                    KillAfter(isLast ? 0 : _chance.Next(400));
            }
        }

        saver.WaitForExit();
        Kills++;

        void KillAfter(int milliseconds) => Task.Delay(milliseconds).ContinueWith(_ =>
        {
            try
            {
                saver.Kill();
            }
            catch (InvalidOperationException)
            {
                // The other kill came first.
            }
        });
    }
}
