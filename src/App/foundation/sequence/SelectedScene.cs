using Corvane2018.Lib;

namespace Corvane2018.Sequence;

/// <summary>Where choosing a child leads.</summary>
public sealed class SelectedScene : Singleton<SelectedScene>
{
    /// <summary>Empty means the main menu.</summary>
    public string Name { get; set; } = "";
}
