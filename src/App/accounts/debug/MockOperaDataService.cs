/// <summary>A catalogue of one opera: without any, no story could ever open.</summary>
public sealed class MockOperaDataService() : MockDataService(new List<MstOpera> { new() { id = 1, cd = Opera, operaBaseName = Opera, operaTitle = "ためしの オペラ", storyMax = 6 } })
{
    public const string Opera = "070";
}
