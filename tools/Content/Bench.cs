using System.Collections.Concurrent;

namespace Workshop;

/// <summary>What a step works with: sources on one side, finished files on the other. Usable from several threads.</summary>
public sealed class Bench(string checkout, string built, Packages packages, Action<string> say)
{
    private readonly ConcurrentDictionary<string, bool> _made = new();
    private int _failures;

    public int Failures => _failures;

    /// <summary>What was written, relative to "built".</summary>
    public IEnumerable<string> Made => _made.Keys.Order(StringComparer.Ordinal);

    /// <summary>The place of a source, given relative to the checkout.</summary>
    public string Source(string path) => Path.Combine(checkout, path);

    /// <summary>The place of a file that an earlier step has made.</summary>
    public string Built(string path) => Path.Combine(built, path);

    /// <summary>A file of an npm package that content/package.json names.</summary>
    public string Package(string package, string file) => Path.Combine(packages.Folder, package, file);

    public void Write(string path, ReadOnlySpan<byte> bytes)
    {
        var scratch = Scratch(path);
        using (var file = File.Create(scratch))
            file.Write(bytes);
        Finish(scratch, path);
    }

    public void Copy(string from, string path)
    {
        var scratch = Scratch(path);
        File.Copy(from, scratch, overwrite: true);
        Finish(scratch, path);
    }

    /// <summary>
    /// Works through all files with one of these endings (".svg") below a source folder, side by side.
    /// The work gets the file's place and its path below the folder without the ending. A file that fails is named, and the rest goes on.
    /// </summary>
    public void ForEach(string folder, string ending, Action<string, string> work)
    {
        var root = Source(folder);
        if (!Directory.Exists(root))
            return;
        Parallel.ForEach(Directory.EnumerateFiles(root, "*" + ending, SearchOption.AllDirectories), file =>
        {
            var path = Path.GetRelativePath(root, file).Replace('\\', '/');
            Try($"{folder}/{path}", () => work(file, path[..^ending.Length]));
        });
    }

    /// <summary>
    /// Does one piece of work; when it fails, says so in one line that begins with the name of the file.
    /// Missing packages are no fault of the file: the whole step ends.
    /// </summary>
    public void Try(string file, Action work)
    {
        try
        {
            work();
        }
        catch (Exception broken)
        {
            // work on several threads wraps what went wrong
            var cause = (broken as AggregateException)?.Flatten().InnerExceptions[0] ?? broken;
            if (cause is MissingPackagesException)
                throw cause;
            Fail(file, cause.Message);
        }
    }

    public void Fail(string file, string why)
    {
        Interlocked.Increment(ref _failures);
        say($"{file}: {why.ReplaceLineEndings(" ")}");
    }

    /// <summary>Written beside and then renamed, so that a running app meets the old file or the new one.</summary>
    private string Scratch(string path)
    {
        var target = Path.Combine(built, path);
        Directory.CreateDirectory(Path.GetDirectoryName(target)!);
        return target + ".new";
    }

    private void Finish(string scratch, string path)
    {
        File.Move(scratch, Path.Combine(built, path), overwrite: true);
        _made[path] = true;
    }
}
