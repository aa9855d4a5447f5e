using bresvaldiLib;
using Engine;

namespace QuenteralMusicalScore;

/// <summary>Note values as the staff engine needs them.</summary>
public static class MusicNoteInformation
{
    /// <summary>A note's head or a rest. The whole rest is the half one, hung from its line.</summary>
    public static Picture? getSprite(MusicNoteType type)
    {
        var path = type switch
        {
            MusicNoteType.oneMinutesNote => "MusicalScoreImage/wholenote",
            MusicNoteType.twoMinutesNote => "MusicalScoreImage/White2NoteTop",
            MusicNoteType.fourMinutesNote or MusicNoteType.eightMinutesNote or MusicNoteType.sixteenMinetesNote
                or MusicNoteType.thirtyTwoMinetesNote or MusicNoteType.sixtyFourMinetesNote => "MusicalScoreImage/White4NoteTop",
            MusicNoteType.oneMinutesRest or MusicNoteType.twoMinutesRest => "MusicalScoreImage/2rest",
            MusicNoteType.fourMinutesRest => "MusicalScoreImage/4rest",
            MusicNoteType.eightMinutesRest => "MusicalScoreImage/8rest",
            MusicNoteType.sixteenMinetesRest => "MusicalScoreImage/16rest",
            MusicNoteType.thirtyTwoMinetesRest => "MusicalScore/Sprites/Notes/32thRest",
            _ => Unknown.Gives("", "このNoteTypeには対応していません。追記してください。"),
        };
        return Resources.Load<Picture>("InGame/" + path);
    }

    /// <summary>The share of a whole note, of notes and rests alike.</summary>
    public static Fraction length(MusicNoteType type) => new(1, Math.Abs((int)type));

    public static MusicNoteType toAccidentalType(int note) =>
        Enum.IsDefined((MusicNoteType)note) ? (MusicNoteType)note : MusicNoteType.fourMinutesNote;
}
