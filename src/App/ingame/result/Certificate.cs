/*
 * Shows an award with a user's name, course and day, while picture and music fade in and out
 * together. The constructor lays everything out inactive; Show fills the texts, activates the node
 * and starts the music at the procession. The caller waits for Next to be clicked, then runs
 * Leave, which fades out and deactivates.
 */
using System.Collections;
using Engine;

/// <summary>For whoever has reached the end of a course. It comes with its procession.</summary>
public sealed class Certificate : Node
{
    /// <summary>The piece begins with a memory of the theatre's tune; the procession follows.</summary>
    private const double Procession = 36.2;
    /// <summary>
    /// Loudness at full opacity; halfway through a fade it is 0.25.
    /// </summary>
    private const float Volume = 0.5f;

    private readonly Source _music = new() { Clip = Resources.Load<Clip>("Bgm/certificate") };
    private readonly Label userName, message, _day;

    public Certificate(string avatar)
        : base("certificate")
    {
        Active = false;
        Fill = Rim.None;
        BlocksTouch = true;
        Behaviours = [_music];
        Children =
        [
            new Image("award/paper").Lies(222, 96, 836, 532),
            new Image("award/laurel").Lies(518, 122, 244, 225),
            new Image(Animals.Picture("avatar", avatar)).Lies(576, 154, 128, 128),
            new Label { Text = "しょうじょう", Style = Look.Title with { Size = 50 } }.Lies(222, 344, 836, 68),
            new Label { Name = "user", Text = "#さん", Style = Look.Title with { Size = 38, Color = Palette.Red }, Wraps = false, LeastSize = 22 }.Lies(332, 410, 616, 52).As(out userName),
            new Label { Name = "message", Text = "「#」を さいごまで がんばりました。", Style = Look.Button with { Size = 28, Weight = TextWeight.Bold }, Wraps = false, LeastSize = 22 }.Lies(302, 460, 676, 46).As(out message),
            new Label { Name = "day", Style = Look.Small }.Lies(222, 500, 836, 54).As(out _day),
            new Image("conductor/cheering").Lies(18, 412, 190, 238),
            new Image(Animals.Picture("cast", avatar)).Lies(1086, 412, 168, 231),
            new CorvaneDefaultButton("take") { Kind = PaperKind.Red, Icon = "next", IconLast = true, IconSize = 40, Text = "つぎへ", Style = Look.Button with { Size = 32 } }.Lies(504, 632, 272, 76).As(out var next),
        ];
        // A property cannot be an out argument, so the button comes through a local.
        Next = next;
    }

    public Button Next { get; }

    public void Show(string user, string course, DateTime day)
    {
        // Escaped because labels read markup, such as the reading in the day's text; a name must
        // appear as typed.
        Write(userName, Markup.Escape(user));
        Write(message, course);
        _day.Text = $"{day.Year}[年:ねん] {day.ToMonthDayString()}";
        Active = true;
        _ = Dim(from: 0, to: 1);
        _music.Position = Procession;
        _music.Play();

        // Replaces the mark within the sentence around it: "#さん" with "A" gives "Aさん". The mark is
        // then gone, so one certificate takes one Show.
        static void Write(Label label, string value) => label.Text = label.Text.Replace("#", value);
    }

    /// <summary>Picture and music die away together.</summary>
    public IEnumerator Leave()
    {
        // Waits for the fade; deactivating sooner would cut it off.
        yield return Dim(from: 1, to: 0);
        Active = false;
    }

    private Tween Dim(float from, float to) => new(this, nameof(Opacity), 0.4f, Ease.Linear, () => share =>
    {
        Opacity = from + ((to - from) * share);
        _music.Volume = Volume * Opacity;
    });
}
