/// <summary>How codes are shown, so that a person can copy them by hand.</summary>
public static class CodeText
{
    private const int Group = 4;

    public static string InGroups(string code) => string.Join("  ", code.Chunk(Group).Select(part => new string(part)));
}
