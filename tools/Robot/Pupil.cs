using InGame.corvane2019;
using Preview;

namespace Robot;

/// <summary>Sits in front of a running play until its time is up.</summary>
/// <param name="pace">Seconds from key to key: a quick child plays two keys a second, a slow one thinks for five.</param>
public sealed class Pupil(Player player, bool isRight, double pace)
{
    /// <summary>Time for the mark to pop up, before a picture is taken.</summary>
    private const double Look = 0.3;

    private readonly List<string> _asked = [];

    /// <summary>What was on the staff, question after question.</summary>
    public IReadOnlyList<string> Asked => _asked;

    /// <param name="show">Is told which question is asked, and when a key of it was played.</param>
    public void Play(Action<int, bool>? show = null)
    {
        // longer than any question needs
        var (play, reader, patience) = (InGameManager.Instance, new SightReader(isRight), 15 + (20 * pace));
        for (var quiet = 0.0; play.Timer.Enabled; quiet += pace)
        {
            if (quiet > patience)
                throw new InvalidOperationException($"nothing new is asked after {_asked.LastOrDefault("the beginning")}");
            if (reader.Next() is { } key)
            {
                if (SightReader.Written() is var written && written != _asked.LastOrDefault())
                {
                    _asked.Add(written);
                    quiet = 0;
                    show?.Invoke(_asked.Count, false);
                }

                player.Tap("case/" + key.Name);
                player.Wait(Look);
                show?.Invoke(_asked.Count, true);
            }

            player.Wait(Math.Max(0.1, pace - Look - 0.05));
        }
    }
}
