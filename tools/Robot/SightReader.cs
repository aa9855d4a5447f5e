using Engine;
using InGame.corvane2018;
using InGame.corvane2018.FirstLooking;

namespace Robot;

/// <summary>Reads the staff of a sight-reading question, as a child who knows it all, or one who always presses beside the note.</summary>
public sealed class SightReader(bool isRight)
{
    private (object Sheet, int Note)? _missed;

    /// <summary>The key to press next; none while nothing is asked.</summary>
    public KeyboardKey? Next()
    {
        var keys = Scenes.FindAll<KeyboardKey>().FindAll(key => key.Interactable);
        if (keys.Count == 0 || Asked() is not var (sheet, number, pitch))
            return null;
        // a chord waits for its right keys, so it is missed only once
        if (!isRight && _missed != (sheet, number) && keys.Find(key => key.Pitch != pitch && IsInSight(key)) is { } wrong)
        {
            _missed = (sheet, number);
            return wrong;
        }

        return keys.Find(key => key.Pitch == pitch) ?? throw new InvalidOperationException($"{pitch} is asked, but its key does not answer");
    }

    /// <summary>What is written on the staff, to tell one question from the next.</summary>
    public static string Written() => Scenes.Find<FirstLookingMusicSheet>() is { } notes
        ? $"{notes.Clef}: {string.Join(' ', notes.Notes.Where(note => note.IsDisplaying).Select(note => note.Pitch))}"
        : Scenes.Find<ChordSheet>() is { } chords ? $"{chords.Clef}: {string.Join(' ', chords.AllBelow<FirstLookingNotes>().Where(chord => chord.Answer.Count > 0).Select(chord => string.Join('+', chord.Answer)))}" : "";

    private static (object Sheet, int Note, Pitch Pitch)? Asked()
    {
        if (Scenes.Find<FirstLookingMusicSheet>() is { } notes)
            return notes.HasFinished ? null : (notes, notes.Current, notes.Notes[notes.Current].Pitch);
        return Scenes.Find<ChordSheet>()?.Current is { } chord ? (chord, 0, chord.Answer.First(pitch => !chord.HasInput(pitch))) : null;
    }

    private static bool IsInSight(Node key) => Math.Abs(View.ToCanvas(key).X) < 400;
}
