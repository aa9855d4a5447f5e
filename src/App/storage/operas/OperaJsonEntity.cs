/// <summary>An opera in a few words.</summary>
public sealed class OperaJsonEntity
{
    public string title = "";
    public string music = "";
    public string detail = "";
    public List<string> stories = [];

    public override string ToString() => $"{title}, {music}, {detail}, {string.Join(", ", stories)}";
}
