namespace QuenteralMusicalScore;

public static class InvertInformation
{
    /// <summary>Letters above the chord's root, from the lowest note up.</summary>
    public static List<int> getChordNumbers(this InvertType type) => type switch
    {
        InvertType.zero => [0, 2, 4],
        InvertType.one => [2, 4, 7],
        InvertType.two => [4, 7, 9],
        _ => Unknown.Gives<List<int>>([], "このタイプには未対応です"),
    };
}
