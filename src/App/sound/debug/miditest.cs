/*
 * Writes a fixed tune, a melody and its chords, into a MidiInstance and offers actions to play it,
 * stop it and try a single note. OnStart fetches the instance and fills it, so the actions and
 * OnUpdate need OnStart to have run first. The label follows the instance's playing time on every
 * update.
 */
using Engine;

namespace quenteralMidi;

#pragma warning disable CS8981 // a name from before there were rules for names

/// <summary>A small song and its buttons, for trying the synthesizer.</summary>
public sealed class miditest : Behaviour
{
    /// <summary>Each note begins at a beat, counted through, and ends at another.</summary>
    private static readonly (int Start, int End, byte Pitch)[] Melody =
    [
        (0, 1, 60), (1, 2, 62), (2, 4, 64), (4, 5, 60), (5, 6, 62), (6, 8, 64),
        (8, 9, 67), (9, 10, 64), (10, 11, 62), (11, 12, 60), (12, 13, 62), (13, 14, 64), (14, 16, 62),
    ];

    /// <summary>
    /// Pitches in one entry share their start and end: (0, 2, [48, 52, 55]) becomes three notes,
    /// each from beat 0 to beat 2.
    /// </summary>
    private static readonly (int Start, int End, byte[] Pitches)[] Chords =
    [
        (0, 2, [48, 52, 55]), (3, 4, [48, 52, 55]), (4, 6, [48, 52, 55]), (7, 8, [48, 52, 55]),
        (8, 10, [55, 59, 62]), (11, 12, [55, 59, 62]), (12, 14, [50, 53, 57]), (15, 16, [50, 53, 57]),
    ];

    private MidiInstance instance = null!;

    public required Label text { get; init; }

    public void pushed() => instance.PlayAll();

    public void stopMusic()
    {
        instance.StopPlaying();
        Log.Line("music stop");
    }

    public void testSound() => instance.Sound(0, 60);

    public override string ToString() => "test page";

    protected override void OnStart()
    {
        instance = Node.Need<MidiInstance>();
        // Put in and taken out again at once, so no change of timbre stays in the song; a refused
        // time would give null, hence the question mark.
        instance.changeTimbre(new(), 0, 29)?.delete();
        foreach (var (start, end, pitch) in Melody)
            instance.makeNote(At(start), At(end), 0, 0, pitch, 60);
        // Chords go to channel 1 and the melody to channel 0, both on track 0.
        foreach (var (start, end, pitches) in Chords)
        {
            foreach (var pitch in pitches)
                instance.makeNote(At(start), At(end), 1, 0, pitch, 64);
        }
    }

    protected override void OnUpdate() => text.Text = instance.playingTime.ToString();

    protected override void OnDestroy() => Log.Line("Destroy");

    /// <summary>
    /// Counts four beats to a bar, as getNowRythm does while no metre is set; another number here
    /// could make makeNote refuse notes.
    /// </summary>
    private static MusicTime At(int beat) => MusicTime.beatToMusicTime(beat, 4);
}
