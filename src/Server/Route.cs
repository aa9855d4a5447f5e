namespace FamilyServer;

/// <summary>A method and a path, and who answers it. A path that ends in "/*" leaves its last piece open.</summary>
internal sealed record Route(string Method, string Path, Func<Call, CancellationToken, Task<Answer>> Answer)
{
    public bool Fits(string path, out string key)
    {
        key = "";
        if (!Path.EndsWith("/*"))
            return path == Path;
        var folder = Path[..^1];
        if (!path.StartsWith(folder) || path.IndexOf('/', folder.Length) >= 0)
            return false;
        key = path[folder.Length..];
        return key != "";
    }
}
