namespace FamilyServer;

/// <summary>Ends a request with a status of 400 or above. Its texts reach the client, never the log.</summary>
internal sealed class Refusal(int status, string message, params IReadOnlyList<ValidationError> errors) : Exception(message)
{
    public int Status { get; } = status;

    public IReadOnlyList<ValidationError> Errors { get; } = errors;

    public static Refusal Unknown => new(404, "not found");

    public static Refusal NotYours => new(403, "this record belongs to another parent");
}
