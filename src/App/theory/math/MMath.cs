using System.Numerics;
using Engine;

namespace bresvaldiLib;

/// <summary>Small sums of the score engines and the chord games.</summary>
public static class MMath
{
    public static int greatestCommonFactor(int num1, int num2)
    {
        if (num1 == 0 || num2 == 0)
        {
            Log.Line("0を因数分解することはできません。1を返します");
            return 1;
        }

        while (num2 != 0)
            (num1, num2) = (num2, num1 % num2);
        return Math.Abs(num1);
    }

    /// <summary>1 to 10 as single characters.</summary>
    public static string toRoman(int num) =>
        num is >= 1 and <= 10 ? "ⅠⅡⅢⅣⅤⅥⅦⅧⅨⅩ".Substring(num - 1, 1) : Unknown.Gives("", "この数字には対応していません");

    /// <summary>Binary digits, with the sign of the number.</summary>
    public static int bitDigit(int num) => Math.Sign(num) * (32 - BitOperations.LeadingZeroCount((uint)Math.Abs((long)num)));

    /// <summary>Decimal digits; none for 0.</summary>
    public static int Digit(int num)
    {
        var digits = 0;
        for (; num != 0; num /= 10)
            digits++;
        return digits;
    }

    public static float lerp(float num1, float num2, float ratio) => (num2 - num1) * ratio + num1;

    public static float degreeOfProgress(float num1, float num2, float now) => (now - num1) / (num2 - num1);

    /// <summary>Never 0: nothing counts as positive.</summary>
    public static int SignZero(float num) => num < 0 ? -1 : 1;

    public static int Sign(bool b) => b ? 1 : -1;

    public static bool isPowerOf2(int num) => BitOperations.IsPow2(num);

    public static bool isDecimal(float val) => val != MathF.Floor(val);
}
