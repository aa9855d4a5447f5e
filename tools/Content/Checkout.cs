namespace Workshop;

/// <summary>The folder of the project in which this tool was built or is started.</summary>
public static class Checkout
{
    public static string? Find() => Above(AppContext.BaseDirectory) ?? Above(Environment.CurrentDirectory);

    private static string? Above(string folder)
    {
        for (var at = new DirectoryInfo(folder); at != null; at = at.Parent)
        {
            if (File.Exists(Path.Combine(at.FullName, "Gekijo.slnx")))
                return at.FullName;
        }

        return null;
    }
}
