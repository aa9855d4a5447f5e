/*
 * Keeps a checkout's npm packages in a cache folder named after a hash of its lock file, and
 * installs them there if they are missing. Folder is the way in: under _gate it answers from
 * memory or calls Find, which looks on the disk, takes a lock and lets Fetch run npm. Fetch works
 * in a scratch folder and moves it into place at the end, so that a half-finished install is not
 * taken for a whole one.
 */
using System.ComponentModel;
using System.Diagnostics;
using System.Security.Cryptography;

namespace Workshop;

/// <summary>The npm packages of content/package.json: fetched once for each lock file, for all checkouts of this user.</summary>
public sealed class Packages(string checkout, string cache, Action<string> say)
{
    public const string LockFile = "content/package-lock.json";

    private readonly Lock _gate = new();
    private string? _folder;
    private string? _trouble;

    /// <summary>The folder in which each package lies by name. The first question may take a while.</summary>
    public string Folder
    {
        get
        {
            lock (_gate)
            {
                if (_trouble != null)
                    throw new MissingPackagesException(_trouble);
                // Only a success is remembered here, and only npm's failures in _trouble; after
                // another exception the next question tries again.
                return _folder ??= Find();
            }
        }
    }

    private string Find()
    {
        // Sixteen hex digits of the hash name the folder, so a changed lock file leads to a new
        // one and leaves the old in place.
        var version = Convert.ToHexStringLower(SHA256.HashData(File.ReadAllBytes(Path.Combine(checkout, LockFile))))[..16];
        var kept = Path.Combine(cache, "packages", version);
        var modules = Path.Combine(kept, "node_modules");
        if (Directory.Exists(modules))
            return modules;
        using var alone = FolderLock.Take(kept + ".lock");
        // Looks again, because another holder of the lock may have fetched them during the wait.
        if (!Directory.Exists(modules))
            Fetch(kept);
        return modules;
    }

    private void Fetch(string kept)
    {
        say("fetching fonts and sounds (about 80 MB, once)");
        var scratch = kept + ".new";
        // Clears what a broken-off run left behind.
        if (Directory.Exists(scratch))
            Directory.Delete(scratch, recursive: true);
        Directory.CreateDirectory(scratch);
        foreach (var file in (string[])["package.json", "package-lock.json"])
            File.Copy(Path.Combine(checkout, "content", file), Path.Combine(scratch, file));
        RunNpm(scratch);
        Directory.Move(scratch, kept);
    }

    private void RunNpm(string folder)
    {
        // On Windows npm is a script, which only the shell can start.
        var start = OperatingSystem.IsWindows() ? new ProcessStartInfo("cmd", ["/c", "npm"]) : new ProcessStartInfo("npm");
        foreach (var argument in (string[])["ci", "--ignore-scripts", "--no-audit", "--no-fund", "--loglevel=error"])
            start.ArgumentList.Add(argument);
        start.WorkingDirectory = folder;
        start.RedirectStandardOutput = start.RedirectStandardError = true;
        try
        {
            using var npm = Process.Start(start)!;
            // Both streams are emptied at the same time; read one after the other, npm could block
            // on a full pipe.
            var output = npm.StandardOutput.ReadToEndAsync();
            var errors = npm.StandardError.ReadToEnd();
            npm.WaitForExit();
            if (npm.ExitCode == 0)
                return;
            var reason = (errors + output.Result).Split('\n', StringSplitOptions.RemoveEmptyEntries).FirstOrDefault() ?? $"exit code {npm.ExitCode}";
            Stop($"The fonts and sounds could not be fetched ({reason.Trim()}). Connect to the internet and start again; it is needed this once.");
        }
        catch (Win32Exception)
        {
            Stop("The fonts and sounds are fetched with npm, which is not here. Install Node.js (Debian, Ubuntu: sudo apt-get install nodejs npm) and start again.");
        }
    }

    private void Stop(string trouble) => throw new MissingPackagesException(_trouble = trouble);
}
