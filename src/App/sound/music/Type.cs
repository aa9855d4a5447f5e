namespace Corvane2018.BGM;

/// <summary>The app's own music.</summary>
public enum Type
{
    Theme = 0,
    Menu = 1,
    Fuga = 2,
}
