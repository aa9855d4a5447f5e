using Engine;

namespace Corvane2018;

/// <summary>The app's clock. All that belongs to a day (results, stamps, coins, the month's picture) reads it, so the day can be moved without touching the device.</summary>
public static class DateTime
{
    public static int DayOffset { get; set; }

    public static int MonthOffset { get; set; }

    public static System.DateTime Now => Shift(Clock.Calendar());

    public static System.DateTime Today => Shift(Clock.Calendar().Date);

    private static System.DateTime Shift(System.DateTime time) => time.AddDays(DayOffset).AddMonths(MonthOffset);
}
