/// <summary>A source of texts.</summary>
public interface ILocalizationLoader
{
    /// <summary>The texts of one language, such as "ja-JP". No key comes twice.</summary>
    Task<LocalizationEntity[]> Initialize(string path, string locale);
}
