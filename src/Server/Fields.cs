namespace FamilyServer;

/// <summary>Looks over the fields of a record that came in, and names all that is wrong with it at once.</summary>
internal sealed class Fields
{
    private readonly List<ValidationError> _errors = [];

    /// <summary>A missing text is an empty one: clients leave out what has no value.</summary>
    public string Text(string? value, string field, int most = Limits.Name)
    {
        if (value?.Length > most)
            _errors.Add(new(field, $"longer than {most} characters"));
        return value ?? "";
    }

    public void Count(int count, string field, int most)
    {
        if (count > most)
            _errors.Add(new(field, $"more than {most}"));
    }

    /// <summary>Codes name rows, and files of content: letters, digits and "_" alone.</summary>
    public string Code(string? value, string field, int least = 1)
    {
        if (!IsCode(value, least))
            _errors.Add(new(field, "not a code"));
        return value ?? "";
    }

    public static bool IsCode(string? value, int least = 1) =>
        value != null && value.Length >= least && value.Length <= 64 && value.All(letter => char.IsAsciiLetterOrDigit(letter) || letter == '_');

    public void Done()
    {
        if (_errors.Count > 0)
            throw new Refusal(422, "some fields are not accepted", _errors);
    }
}
