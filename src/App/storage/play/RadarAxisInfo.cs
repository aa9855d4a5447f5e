/// <summary>One course on the radar chart: its medals in a span of time, against what could be earned.</summary>
public sealed class RadarAxisInfo
{
    public const int MAX_POINT = 3;
    public const int MEDAL_GOLD_POINT = 3;
    public const int MEDAL_SILVER_POINT = 2;
    public const int MEDAL_BRONZE_POINT = 1;

    /// <summary>Days of the span on which any course was played: the same for every axis.</summary>
    public int max;
    public int medalGold;
    public int medalSilver;
    public int medalBronze;

    public RadarAxisInfo()
    {
    }

    public RadarAxisInfo(int max, int medalGold, int medalSilver, int medalBronze) =>
        (this.max, this.medalGold, this.medalSilver, this.medalBronze) = (max, medalGold, medalSilver, medalBronze);

    public int MaxPoint => max * MAX_POINT;

    public int PointGold => medalGold * MEDAL_GOLD_POINT;

    public int PointSilver => medalSilver * MEDAL_SILVER_POINT;

    public int PointBronze => medalBronze * MEDAL_BRONZE_POINT;

    public int TotalPoint => PointGold + PointSilver + PointBronze;
}
