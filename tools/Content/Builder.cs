/*
 * Compares each step with the record of its last run and makes it again when they differ. A record
 * in built/.steps holds the fingerprint of the inputs in its first line and the files made in the
 * lines below. RunStep reads it, lets the step work through a new Bench, clears away files that
 * are no longer made and writes the record anew. Run goes through the steps in their given order
 * and carries on after one that fails.
 */
using System.Security.Cryptography;
using System.Text;

namespace Workshop;

/// <summary>Brings the folder "built" of a checkout up to date: each step whose inputs have changed runs again.</summary>
public sealed class Builder(string checkout, string cache, IReadOnlyList<Step> steps, Action<string> say)
{
    private readonly string _built = Path.Combine(checkout, "built");

    /// <summary>True when everything is there and nothing was broken.</summary>
    public bool Run(bool anew = false)
    {
        // Held until Run returns. Taking it also creates the folder that the records are written
        // to.
        using var alone = FolderLock.Take(Path.Combine(_built, ".steps", ".lock"));
        var packages = new Packages(checkout, cache, say);
        string? missing = null;
        var good = true;
        foreach (var step in steps)
        {
            try
            {
                // The &= calls RunStep even when an earlier step has failed.
                good &= RunStep(step, packages, anew);
            }
            catch (MissingPackagesException trouble)
            {
                missing = trouble.Message;
            }
        }

        // last, where it is seen
        if (missing != null)
            say(missing);
        return good && missing == null;
    }

    private bool RunStep(Step step, Packages packages, bool anew)
    {
        var record = Path.Combine(_built, ".steps", step.Name);
        // Without a record the first line is empty, which equals no fingerprint, so the step runs.
        var before = File.Exists(record) ? File.ReadAllLines(record) : [""];
        var now = Fingerprint(step);
        if (!anew && before[0] == now && before.Skip(1).All(file => File.Exists(Path.Combine(_built, file))))
            return true;

        say("making " + step.Name);
        var bench = new Bench(checkout, _built, packages, say);
        bench.Try("step " + step.Name, () => step.Make(bench));
        // The record keeps the old files beside the new ones, so that a later good run can still
        // delete those it no longer makes.
        if (bench.Failures > 0)
        {
            // No fingerprint: the step runs, and names what is broken, until it is mended.
            File.WriteAllLines(record, ["", .. before.Skip(1).Union(bench.Made)]);
            return false;
        }

        foreach (var old in before.Skip(1).Except(bench.Made))
            File.Delete(Path.Combine(_built, old));
        File.WriteAllLines(record, [now, .. bench.Made]);
        return true;
    }

    private string Fingerprint(Step step)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        // The step's own source counts as an input: changing its code runs it again.
        foreach (var input in step.Inputs.Append($"tools/Content/Steps/{step.GetType().Name}.cs"))
        {
            foreach (var file in FilesOf(Path.Combine(checkout, input)))
            {
                // With the path in the hash, a renamed file counts as a change too.
                hash.AppendData(Encoding.UTF8.GetBytes(Path.GetRelativePath(checkout, file)));
                hash.AppendData(SHA256.HashData(File.ReadAllBytes(file)));
            }
        }

        return Convert.ToHexStringLower(hash.GetHashAndReset());
    }

    private static IEnumerable<string> FilesOf(string path) =>
        File.Exists(path) ? [path]
        : Path.GetFileName(path) is var pattern && pattern.StartsWith('*') ? FilesBelow(Path.GetDirectoryName(path)!, pattern)
        : FilesBelow(path, "*");

    /// <summary>
    /// Sorted, because the order of the files changes the hash.
    /// </summary>
    private static IEnumerable<string> FilesBelow(string folder, string pattern) =>
        Directory.Exists(folder) ? Directory.EnumerateFiles(folder, pattern, SearchOption.AllDirectories).Order(StringComparer.Ordinal)
        : [];
}
