namespace InGame.corvane2019.FirstLooking;

/// <summary>The kinds of questions of sight-reading.</summary>
public enum QuestionKind
{
    SingleNotes,
    Main,
    Accidental,
    Rhythm,
    Song,
}
