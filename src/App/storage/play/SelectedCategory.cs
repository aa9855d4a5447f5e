using Corvane2018.InGame;
using Corvane2018.Lib;

namespace Corvane2018.Sequence;

/// <summary>The game that the next screen is about.</summary>
public class SelectedCategory
{
    private Category category;

    public static SelectedCategory Instance => Singleton<SelectedCategory>.Instance;

    /// <summary>The same game as a stored code.</summary>
    public InGameCategoryInfo inGameCategory { get; } = new();

    public Category Category
    {
        get => category;
        set
        {
            category = value;
            inGameCategory.SetCategory(value);
        }
    }
}
