/*
 * Plays a tune as rising notes: Play walks through playMusic in an endless loop, and Release takes
 * a button from the pool for each sounding note. A note is heard only when tapped, and returns to
 * the pool at the end of its rise.
 */
using System.Collections;
using bresvaldiLib;
using Corvane2018.BGM;
using Engine;

/// <summary>Whoever stays at the title sees notes rise. Tapped as they come, they play a tune that everybody knows.</summary>
public sealed class EasterEggStartMenu : Behaviour
{
    /// <summary>The tune's C among the keys of the piano, and the piano's lowest key among all MIDI notes.</summary>
    private const int C_Index = 36, LowestKey = 24;

    /// <summary>
    /// Seconds of rest before each round, not just the first.
    /// </summary>
    private const float Silence = 8;

    /// <summary>
    /// Each entry is key/seconds until the next; key 0 is a rest that only waits.
    /// </summary>
    private static readonly PlayMusic[] playMusic = Read("""
        11/1 11/1 12/1 14/1 14/1 12/1 11/1 9/1
        7/1 7/1 9/1 11/1 11/1.5 9/0.5 9/2 0/0.5
        11/1 11/1 12/1 14/1 14/1 12/1 11/1 9/1
        7/1 7/1 9/1 11/1 9/1.5 7/0.5 7/2 0/0.5
        9/1 9/1 11/1 7/1 9/1 11/0.5 12/0.5 11/1
        7/1 9/1 11/0.5 12/0.5 11/1 9/1 7/1 9/1
        2/1 11/2 11/1 12/1 14/1 14/1 12/1 11/1
        12/0.5 9/0.5 7/1 7/1 9/1 11/1 9/1.5 7/0.5 7/2
        """);

    private ObjectPool objectPool = null!;

    /// <summary>Where the notes rise.</summary>
    public required Node easterEggRoot { get; init; }

    /// <summary>
    /// Tune key 11 becomes id 11 + 36 = 47 and clip 47 + 24 = 71.
    /// </summary>
    public static Clip? Sound(int id) => KobriSoundController.getClip(id + LowestKey);

    protected override void OnStart()
    {
        objectPool = new ObjectPool("Notes", () => new EasterEggStartMenuButton(), Node);
        StartRoutine(Play());
    }

    private static PlayMusic[] Read(string tune) =>
    [
        .. from note in tune.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)
           let parts = note.Split('/')
           select new PlayMusic(int.Parse(parts[0]), float.Parse(parts[1])),
    ];

    private IEnumerator Play()
    {
        while (true)
        {
            yield return Wait.Seconds(Silence);
            foreach (var note in playMusic)
            {
                if (note.key != 0)
                    Release(note.key + C_Index);
                yield return Wait.Seconds(note.waitTime);
            }
        }
    }

    /// <summary>
    /// Pooled notes are reused, so id and handlers are assigned afresh, replacing the old ones.
    /// Init comes last because it starts the rise that ends in onRelease.
    /// </summary>
    private void Release(int id)
    {
        var note = (EasterEggStartMenuButton)objectPool.Spawn();
        note.MoveTo(easterEggRoot, keepPlace: false);
        note.SetId(id);
        note.onClick = key => BGMManager.Instance.PlaySe(Sound(key));
        note.onRelease = () => objectPool.Despawn(note);
        note.Init(easterEggRoot);
    }
}
