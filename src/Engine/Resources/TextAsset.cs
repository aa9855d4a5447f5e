using System.Text;

namespace Engine;

/// <summary>A text among the resources: a piece of music, a list of words.</summary>
public sealed class TextAsset(string name, string text)
{
    public string Name { get; } = name;

    public string Text { get; } = text;

    /// <summary>A mark at the start that tells the encoding is no part of the text.</summary>
    internal static TextAsset Read(string name, byte[] bytes) => new(name, new StreamReader(new MemoryStream(bytes), Encoding.UTF8).ReadToEnd());
}
