using Engine;

namespace QuenteralMusicalScore;

/// <summary>Clefs as the MusicXML engine needs them; sizes in tenths of a staff space.</summary>
public static class ClefTypeInformation
{
    public static MusicScale scale(ClefType type) => type switch
    {
        ClefType.GClef => MusicScale.G,
        ClefType.FClef => MusicScale.F,
        _ => Unknown.Gives((MusicScale)(-1), type + "には未対応です"),
    };

    /// <summary>The line on which the sign stands, 1 at the bottom.</summary>
    public static int linePosition(ClefType type) => type switch
    {
        ClefType.GClef => 2,
        ClefType.FClef => 4,
        _ => Unknown.Gives(-1, type + "には対応していません"),
    };

    /// <summary>The note that the sign names.</summary>
    public static ScorePitch? standartScorePitch(ClefType type) => type switch
    {
        ClefType.GClef => new(new(MusicScale.G, AccidentalType.none), MusicOctave.middle),
        ClefType.FClef => new(new(MusicScale.F, AccidentalType.none), MusicOctave.down1),
        _ => Unknown.Gives<ScorePitch?>(null, type + "には未対応です"),
    };

    /// <summary>The step of the top line, counted as in <see cref="ScorePitch.location"/>.</summary>
    public static int location0(ClefType type) => location0(type, linePosition(type));

    /// <summary>The same with the sign on another line; an unknown clef counts as a G clef.</summary>
    public static int location0(ClefType type, int linePosition) =>
        (standartScorePitch(type) ?? standartScorePitch(ClefType.GClef)!).location + 10 - 2 * linePosition;

    public static float musicXmlHeight(ClefType type) => type switch
    {
        ClefType.GClef => 72,
        ClefType.FClef => 33,
        _ => Unknown.Gives(-1f, type + "には未対応です"),
    };

    public static float musicXmlWidth(ClefType type) => 26;

    public static Picture? getSprite(ClefType type) => Resources.Load<Picture>($"InGame/MusicalScore/Sprites/Clefs/{scale(type)}Clef");

    public static bool toBool(ClefType type) => type == ClefType.GClef;

    /// <summary>By MusicXML's sign.</summary>
    public static ClefType fromXmlString(string? str) => str?.ToUpperInvariant() switch
    {
        "G" => ClefType.GClef,
        "F" => ClefType.FClef,
        _ => Unknown.Gives((ClefType)(-1), str + "には対応していません"),
    };
}
