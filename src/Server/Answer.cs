/*
 * Builds replies as a status, a content type and a body stream: JSON replies share one envelope of
 * Meta and Data and are serialized into memory, while a file reply carries an open read stream
 * that lasts until Dispose.
 */
using System.Text.Json;

namespace FamilyServer;

/// <summary>What the server says. Whoever takes it disposes it: the body may be an open file.</summary>
public sealed record Answer(int Status, string ContentType, Stream Body) : IDisposable
{
    public void Dispose() => Body.Dispose();

    internal static Answer Data(object? data) => Json(200, "OK", [], data);

    /// <summary>
    /// Data is null here, and the status goes out twice: as the reply's own and inside Meta.
    /// </summary>
    internal static Answer Refused(Refusal refusal) => Json(refusal.Status, refusal.Message, refusal.Errors, null);

    internal static Answer File(string path) => new(200, "application/zip", System.IO.File.OpenRead(path));

    private static Answer Json(int status, string message, IReadOnlyList<ValidationError> errors, object? data) =>
        new(status, "application/json; charset=utf-8", new MemoryStream(JsonSerializer.SerializeToUtf8Bytes(
            new { Meta = new { Status = status, Message = message, ValidationErrors = errors }, Data = data }, Wire.Options)));
}
