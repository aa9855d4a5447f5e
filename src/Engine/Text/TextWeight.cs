namespace Engine;

/// <summary>The five weights of the text font.</summary>
public enum TextWeight
{
    Light,
    Regular,
    Medium,
    Bold,
    Black,
}
