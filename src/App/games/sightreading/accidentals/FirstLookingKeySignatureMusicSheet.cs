using Engine;
using InGame.corvane2018;
using InGame.corvane2018.FirstLooking;

namespace InGame.corvane2019.FirstLooking;

/// <summary>A row in a key, judged as the single notes are. Here a right note only turns red, as there are other signs enough.</summary>
public class FirstLookingKeySignatureMusicSheet(Vec2 size, int notes = 8, float gap = 25) : FirstLookingMusicSheet(size, notes, gap)
{
    /// <summary>For the rows to come: the notes behind which a bar ends.</summary>
    public void SetLastNoteIndexInMeasure(List<int> notes) => _notesPerMeasures = notes;

    public override void Set(List<PitchWithAccidental> pitches)
    {
        Log.Line(string.Join(',', pitches.Select(note => note.ToJapanese())));
        base.Set(pitches);
    }

    public override bool Judge(Pitch pitch, Accidental accidental)
    {
        var isRight = _notes[_current].Pitch == pitch;
        if (isRight)
            _notes[_current].SetColor(Palette.Red, setBarColor: false, setAccidentalColor: true);
        else
            _notes[_current].DisplayResult(pitch, accidental, isCorrect: false);
        GoOn(isRight);
        return isRight;
    }
}
