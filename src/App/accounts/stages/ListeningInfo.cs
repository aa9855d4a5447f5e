using Corvane2018.InGame;

/// <summary>A step of the listening course: the stage of the game that is played there.</summary>
public sealed record ListeningInfo(int Id, Category Category, int Stage, int Grade);
