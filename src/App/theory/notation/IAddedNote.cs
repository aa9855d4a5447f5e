namespace InGame.corvane2018.FirstLooking;

/// <summary>A further note on the stem of a staff note, which stands below it in the tree.</summary>
public interface IAddedNote
{
    /// <summary>Steps above the note that carries it.</summary>
    int DiffFromBase { get; }
}
