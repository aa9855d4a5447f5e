using System.Runtime.CompilerServices;
using Engine;

namespace bresvaldiLib;

/// <summary>
/// An exact number: a note's length as its share of a whole note, or a metre. The denominator is always positive,
/// the fraction is reduced only where an operation says so: 2/4 is a metre of its own.
/// </summary>
public sealed class Fraction
{
    private const string DivisionByZero = "0で割ることはできません";
    private int _denominator;

    public Fraction(int numerator, int denominator)
    {
        this.numerator = numerator;
        this.denominator = denominator;
    }

    public int numerator { get; set; }

    public int denominator { get => _denominator; set => setDeno(value); }

    public Fraction reduction => Reduced(numerator, denominator);

    /// <summary>Length in quarter notes.</summary>
    public float beatCount => 4f * numerator / denominator;

    public void setNume(int nume) => numerator = nume;

    /// <summary>A negative denominator hands its sign to the numerator; 0 becomes 1.</summary>
    public void setDeno(int deno)
    {
        if (deno == 0)
            Log.Line("分子が0になっています。自動で1に変更しました");
        if (deno < 0)
            numerator = -numerator;
        _denominator = deno == 0 ? 1 : Math.Abs(deno);
    }

    public void reduce()
    {
        var common = MMath.greatestCommonFactor(numerator, denominator);
        numerator /= common;
        denominator /= common;
    }

    public Fraction _reduction() => reduction;

    public Fraction Copy() => new(numerator, denominator);

    /// <summary>Whole part, towards zero.</summary>
    public int ToInt() => numerator / denominator;

    public override string ToString() => $"{numerator}/{denominator}";

    /// <summary>By value, as written: 2/4 is not 1/2.</summary>
    public bool Equals(Fraction? f) => f is not null && numerator == f.numerator && denominator == f.denominator;

    // Everywhere else a fraction is itself alone. Without these two operators the conversion to float would decide.
    public static bool operator ==(Fraction? a, Fraction? b) => ReferenceEquals(a, b);

    public static bool operator !=(Fraction? a, Fraction? b) => !ReferenceEquals(a, b);

    public override bool Equals(object? other) => ReferenceEquals(this, other);

    public override int GetHashCode() => RuntimeHelpers.GetHashCode(this);

    public static implicit operator float(Fraction f) => (float)f.numerator / f.denominator;

    public static Fraction operator +(Fraction a, Fraction b) => Sum(a, b, 1);

    public static Fraction operator -(Fraction a, Fraction b) => Sum(a, b, -1);

    public static Fraction operator *(Fraction a, Fraction b) => Reduced(a.numerator * b.numerator, a.denominator * b.denominator);

    public static Fraction operator /(Fraction a, Fraction b) =>
        b.numerator == 0 ? Undivided(b.Copy()) : Reduced(a.numerator * b.denominator, a.denominator * b.numerator);

    /// <summary>What is left of a after whole ones of b, with the sign of a.</summary>
    public static Fraction operator %(Fraction a, Fraction b) => a - b * (a / b).ToInt();

    public static Fraction operator +(Fraction f, int i) => new(f.numerator + i * f.denominator, f.denominator);

    public static Fraction operator +(int i, Fraction f) => f + i;

    public static Fraction operator -(Fraction f, int i) => f + -i;

    public static Fraction operator -(int i, Fraction f) => new(i * f.denominator - f.numerator, f.denominator);

    public static Fraction operator *(Fraction f, int i) => Reduced(f.numerator * i, f.denominator);

    public static Fraction operator *(int i, Fraction f) => f * i;

    public static Fraction operator /(Fraction f, int i) => i == 0 ? Undivided(f) : Reduced(f.numerator, f.denominator * i);

    public static Fraction operator /(int i, Fraction f) => f.numerator == 0 ? Undivided(f) : new(i * f.denominator, f.numerator);

    public static bool operator >(Fraction a, Fraction b) => Compare(a, b) > 0;

    public static bool operator <(Fraction a, Fraction b) => Compare(a, b) < 0;

    public static bool operator >=(Fraction a, Fraction b) => Compare(a, b) >= 0;

    public static bool operator <=(Fraction a, Fraction b) => Compare(a, b) <= 0;

    private static int Compare(Fraction a, Fraction b) =>
        ((long)a.numerator * b.denominator).CompareTo((long)b.numerator * a.denominator);

    private static Fraction Sum(Fraction a, Fraction b, int sign)
    {
        var common = MMath.greatestCommonFactor(a.denominator, b.denominator);
        var (shareA, shareB) = (a.denominator / common, b.denominator / common);
        return Reduced(a.numerator * shareB + sign * b.numerator * shareA, common * shareA * shareB);
    }

    private static Fraction Reduced(int numerator, int denominator)
    {
        var fraction = new Fraction(numerator, denominator);
        fraction.reduce();
        return fraction;
    }

    private static Fraction Undivided(Fraction f)
    {
        Log.Line(DivisionByZero);
        return f;
    }
}
