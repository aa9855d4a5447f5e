/// <summary>A text with the key under which screens ask for it.</summary>
public sealed class LocalizationEntity
{
    public string key = "";
    public string value = "";
}
