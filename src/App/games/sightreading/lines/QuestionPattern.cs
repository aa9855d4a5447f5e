using Engine;
using InGame.corvane2018;

namespace InGame.corvane2019.FirstLooking;

/// <summary>Notes from which lines of single notes are made. A line keeps to three that stand together in the list.</summary>
public sealed class QuestionPattern
{
    private const int Together = 3;

    public List<Pitch> Candidates { get; init; } = [];

    public int NoteNum { get; init; }

    /// <summary>No note comes three times in a row.</summary>
    public List<Pitch> GetQuestion()
    {
        var first = Chance.Below(Math.Max(Candidates.Count - Together, 0) + 1);
        return Line([.. Candidates.Skip(first).Take(Together)], NoteNum, mostInARow: 2);
    }

    /// <summary>Any of the notes, one after the other, none too often in a row if there are others.</summary>
    public static List<Pitch> Line(List<Pitch> notes, int length, int mostInARow)
    {
        List<Pitch> line = [];
        while (line.Count < length)
        {
            var last = line.TakeLast(mostInARow).ToList();
            var others = notes.FindAll(note => last.Count < mostInARow || last.Exists(other => other != note));
            line.Add((others.Count > 0 ? others : notes).GetRandom());
        }

        return line;
    }
}
