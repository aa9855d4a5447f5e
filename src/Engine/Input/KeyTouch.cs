namespace Engine;

/// <summary>Lets a key of the computer's keyboard touch this node: one mouse cannot play two drums.</summary>
public sealed class KeyTouch : Behaviour
{
    public KeyTouch() { }

    public KeyTouch(string key) => Key = key;

    public string Key { get; set; } = "";
}
