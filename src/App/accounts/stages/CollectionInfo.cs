using Corvane2018.InGame;

/// <summary>A step of the collection: the stage of the game that is played there.</summary>
public sealed record CollectionInfo(int Id, Category Category, int Stage);
