namespace Corvane2018.InGame;

public static class ExMedal
{
    /// <summary>The code under which a medal is stored and sent; 0 is no medal.</summary>
    public static int ToResult(this Medal medal) => medal is >= Medal.Bronze and <= Medal.Gold ? (int)medal + 1 : 0;

    /// <summary>The medal of such a code, or none.</summary>
    public static Medal? FromResult(int code) => code is >= 1 and <= 3 ? (Medal)(code - 1) : null;

    public static string ToSpriteName(this Medal medal) => "medal" + medal;
}
