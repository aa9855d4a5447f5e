using System.Text.Json;

namespace Workshop;

/// <summary>What the server hands out: lists, the opera catalogue and notices, as people write them.</summary>
public sealed class ServerTexts : Step
{
    private const string Folder = "content/server";

    public override string Name => "server";

    public override string[] Inputs => [Folder];

    public override void Make(Bench bench)
    {
        bench.ForEach(Folder, ".json", (file, path) =>
        {
            JsonDocument.Parse(File.ReadAllBytes(file), new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true }).Dispose();
            bench.Copy(file, $"server/{path}.json");
        });
        bench.ForEach(Folder, ".txt", (file, path) => bench.Copy(file, $"server/{path}.txt"));
    }
}
