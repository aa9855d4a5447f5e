using System.Reflection;
using System.Xml.Linq;
using Engine;

namespace Workshop;

/// <summary>The tables, pieces and texts of the games: copied as they are, after a look whether the app will be able to read them.</summary>
public sealed class Tables : Step
{
    private const string Folder = "content/tables";

    public override string Name => "tables";

    public override string[] Inputs => [Folder];

    public override void Make(Bench bench)
    {
        // The classes of the tables are the app's.
        Assembly.Load("Gekijo");
        Copy(".json", file => TableAsset.Read(file, File.ReadAllBytes(file)));
        Copy(".xml", file => XDocument.Load(file));
        Copy(".txt", _ => { });

        void Copy(string ending, Action<string> check) => bench.ForEach(Folder, ending, (file, path) =>
        {
            check(file);
            bench.Copy(file, $"resources/{path}{ending}");
        });
    }
}
