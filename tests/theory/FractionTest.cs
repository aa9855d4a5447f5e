/*
 * Pins down the arithmetic of Fraction, which also serves as a metre, and the number helpers
 * around it. Bad input does not throw here: it gives a substitute value and a line in the log.
 * That is why each test collects the log in _log and counts its lines, and why the sink is set
 * back afterwards.
 */
using bresvaldiLib;
using BresvaldiLib;
using Engine;

namespace Tests.Theory;

public sealed class FractionTest
{
    private readonly List<string> _log = [];

    [SetUp]
    public void ReadLog()
    {
        _log.Clear();
        Log.Sink = _log.Add;
    }

    [TearDown]
    public void CloseLog() => Log.Sink = Console.Error.WriteLine;

    [Test]
    public void SumsAreExactAndReduced()
    {
        Fraction quarter = new(1, 4), third = new(2, 3);
        // Worked out: 3/12 + 8/12 = 11/12, 3/12 - 8/12 = -5/12, 2/12 = 1/6 and 1/4 * 3/2 = 3/8.
        Assert.That($"{quarter + third} {quarter - third} {quarter * third} {quarter / third}", Is.EqualTo("11/12 -5/12 1/6 3/8"));
        // The remainder takes the sign of the left side, as % does for C# integers.
        Assert.That($"{new Fraction(7, 2) % new Fraction(1, 1)} {new Fraction(-7, 2) % new Fraction(1, 1)}", Is.EqualTo("1/2 -1/2"));
        // Whole numbers do not always lead to a reduced result: 2/4 + 1 stays 6/4 and 1 / (2/4)
        // stays 4/2, but 2/4 * 2 becomes 1/1.
        Assert.That($"{new Fraction(2, 4) + 1} {new Fraction(2, 4) * 2} {1 / new Fraction(2, 4)} {1 - new Fraction(3, 4)}", Is.EqualTo("6/4 1/1 4/2 1/4"));
        Assert.That(_log, Is.Empty);
    }

    [Test]
    public void DenominatorsStayPositive()
    {
        // A minus moves up to the numerator, and a denominator of 0 is replaced by 1.
        Assert.That($"{new Fraction(1, -1)} {new Fraction(3, -6).reduction} {new Fraction(1, 0)}", Is.EqualTo("-1/1 -1/2 1/1"));
        Assert.That(_log, Has.Count.EqualTo(1));
        var half = new Fraction(1, 2);
        // Dividing by 0 hands back the very same object and logs one more line.
        Assert.That(half / 0, Is.SameAs(half));
        Assert.That(_log, Has.Count.EqualTo(2));
    }

    [Test]
    public void AMetreIsNotItsReducedForm()
    {
        Fraction a = new(2, 4), b = new(2, 4);
        Assert.That(a.Equals(b));
        // Equals compares both numbers, == asks for the same object, and the order operators below
        // compare by value. So 2/4 is not Equal to 1/2, yet it is both >= and <= 1/2.
        Assert.That(a == b, Is.False, "two fractions are two things");
        Assert.That(a.Equals(new Fraction(1, 2)), Is.False);
        Assert.That(a >= new Fraction(1, 2) && a <= new Fraction(1, 2) && a > new Fraction(1, 3));
        Assert.That((float)a, Is.EqualTo(0.5f));
        // Beats are counted in quarters: 3/8 * 4 = 1.5.
        Assert.That(new Fraction(3, 8).beatCount, Is.EqualTo(1.5f));
    }

    [TestCase(1, true)]
    [TestCase(64, true)]
    [TestCase(0, false)]
    [TestCase(6, false)]
    [TestCase(-4, false)]
    public void OnlyRealPowersOfTwoAreMetres(int number, bool expected) => Assert.That(MMath.isPowerOf2(number), Is.EqualTo(expected));

    /// <summary>
    /// For 12, halving gives 6, 3, 1: three halvings, largest power 8, four binary digits (1100)
    /// and two decimal ones. A negative number keeps its sign in the first three results but not in
    /// the count of decimal digits. Zero still gives 1 as its largest power.
    /// </summary>
    [TestCase(12, 3, 8, 4, 2)]
    [TestCase(-12, -3, -8, -4, 2)]
    [TestCase(1, 0, 1, 1, 1)]
    [TestCase(0, 0, 1, 0, 0)]
    [TestCase(-120, -6, -64, -7, 3)]
    public void Digits(int number, int halvings, int largest, int binary, int decimals) => Assert.That(
        (PowerOf2.powerOf2Count(number), PowerOf2.maxPowerOf2(number), MMath.bitDigit(number), MMath.Digit(number)),
        Is.EqualTo((halvings, largest, binary, decimals)));

    [Test]
    public void RomanNumbersEndAtTen()
    {
        // 0 and 11 lie outside the range: each adds an empty string and one line to the log.
        Assert.That(MMath.toRoman(4) + MMath.toRoman(10) + MMath.toRoman(0) + MMath.toRoman(11), Is.EqualTo("ⅣⅩ"));
        Assert.That(_log, Has.Count.EqualTo(2));
    }
}
