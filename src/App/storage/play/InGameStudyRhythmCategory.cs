/// <summary>
/// Compared by exact value; another rhythm code gives Category.NotFound.
/// </summary>
public enum InGameStudyRhythmCategory
{
    Bongo = 1030001,
}
