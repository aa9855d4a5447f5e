namespace Corvane2018;

/// <summary>The app's clock. All that belongs to a day (results, stamps, coins, the month's picture) reads it, so the day can be moved without touching the device.</summary>
public static class DateTime
{
    /// <summary>The device's local time. Tests and the preview set their own.</summary>
    public static Func<System.DateTime> Device { get; set; } = () => System.DateTime.Now;

    public static int DayOffset { get; set; }

    public static int MonthOffset { get; set; }

    public static System.DateTime Now => Shift(Device());

    public static System.DateTime Today => Shift(Device().Date);

    private static System.DateTime Shift(System.DateTime time) => time.AddDays(DayOffset).AddMonths(MonthOffset);
}
