namespace Corvane2018.BGM;

/// <summary>The sound of a click.</summary>
public enum ButtonSeType
{
    NONE = -1,
    DEFAULT = 0,
    OK = 1,
    CANCEL = 2,
}
