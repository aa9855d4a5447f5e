using System.Text.Json.Nodes;

namespace FamilyServer;

/// <summary>The opera catalogue and the archives that belong to it.</summary>
internal sealed class Shop(Library library)
{
    private const string Index = "idx.zip";

    private sealed record Order(List<string>? Codes);

    public JsonArray Catalogue()
    {
        var operas = library.Read("operas").AsArray();
        foreach (var opera in operas.OfType<JsonObject>())
        {
            // Every client out there knows the summary by this spelling.
            opera["summay"] = opera["summary"]?.DeepClone();
            opera.Remove("summary");
        }

        return operas;
    }

    /// <summary>Only what can be fetched has an address: an opera without an archive is left out, a missing index is an empty text.</summary>
    public object Addresses(Call call)
    {
        var wanted = call.Read<Order>().Codes ?? [];
        var fields = new Fields();
        fields.Count(wanted.Count, "codes", Limits.CodesAtOnce);
        fields.Done();
        var contents =
            from opera in library.Read("operas").AsArray()
            let code = (string?)opera?["code"]
            where wanted.Contains(code) && Exists(ArchiveOf(code))
            let address = AddressOf(call, ArchiveOf(code))
            select new { Code = code, BaseName = (string?)opera["base_name"], ContentUrlFree = address, ContentUrlPurchase = address };
        return new { ContentIdxUrl = Exists(Index) ? AddressOf(call, Index) : "", CodeContents = contents.ToList() };
    }

    public Task<Answer> Download(Database database, Call call, CancellationToken cancel) =>
        Task.FromResult(Path.GetExtension(call.Key) == ".zip" && Fields.IsCode(Path.GetFileNameWithoutExtension(call.Key)) ? Send(call.Key) : throw Refusal.Unknown);

    public Task<Answer> TitleArtwork(Database database, Call call, CancellationToken cancel) => Task.FromResult(Send("title.ab"));

    private static string ArchiveOf(string? operaCode) => $"p_{operaCode}.zip";

    private static string AddressOf(Call call, string archive) => $"{call.Host}/downloads/{archive}";

    private bool Exists(string archive) => File.Exists(PathOf(archive));

    private Answer Send(string file) => Exists(file) ? Answer.File(PathOf(file)) : throw Refusal.Unknown;

    private string PathOf(string file) => Path.Combine(library.Folder, "downloads", file);
}
