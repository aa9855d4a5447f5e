/// <summary>
/// Tells whether a number belongs to a declared member of an enum.
/// </summary>
public static class EnumUtility
{
    public static bool IsInEnum<T>(int value)
        where T : struct, Enum => Enum.IsDefined(typeof(T), Enum.ToObject(typeof(T), value));
}
