using System.Runtime.InteropServices;
using Engine;
using SkiaSharp;
using Tavik.API.APIClient;

namespace Preview;

/// <summary>
/// Plays the app without display or sound card, in virtual time and as fast as the machine goes.
/// The command ./preview and the tests use it alike. Names of nodes are explained at <see cref="NodeNames"/>.
/// </summary>
public sealed class Player : IDisposable
{
    private const double FrameSeconds = 1 / 60d;
    private const int LongestSound = 600 * Mixer.Rate * 2;

    private readonly PlayerSettings _settings;
    private readonly string? _scratch;
    private readonly Painter _painter = new();
    private readonly (Func<DateTime> Calendar, Func<double> Seconds, Random Chance) _before = (Clock.Calendar, Clock.Source, Chance.Source);
    private readonly TimeSpan _patience = TimeSpan.FromSeconds(5);
    private readonly float[] _frameSound = new float[Mixer.Rate / 60 * 2];
    private readonly List<float> _heard = [];
    private readonly List<(long Finger, Vec2 Place)> _fingers = [];
    private double _now;
    private bool _hasGivenUp;

    public Player(PlayerSettings? settings = null)
    {
        _settings = settings ?? new PlayerSettings();
        _scratch = _settings.Data == null ? Directory.CreateTempSubdirectory("preview").FullName : null;
        Folders.Under(Path.GetFullPath(_settings.Data ?? _scratch!));
        Device.IsDebug = _settings.Debug;
        Clock.Calendar = () => _settings.Date.AddSeconds(_now);
        Clock.Source = () => _now;
        Chance.Seed(_settings.Seed);
        Mixer.Main = new Mixer();
        Game.Begin();
        Corvane2018.AppStart.Begin();
        // The start screen loads all texts; here any screen can be the first.
        _ = LocalizationText.Initialize(new CommonAndDbLocalizationLoader(), "", Defines.Language.GetLanguage());
    }

    /// <summary>Puts a scene in the place of all others and waits until it is there.</summary>
    public void Open(string scene)
    {
        if (!Scenes.Knows(scene))
            throw new StepException($"there is no scene \"{scene}\"; {NodeNames.Near(scene, Scenes.Names)}");
        Scenes.Load(scene);
        Frame();
        while (Scenes.IsChanging)
            Frame();
    }

    public void Wait(double seconds)
    {
        for (var end = _now + seconds - 1e-6; _now < end;)
            Frame();
    }

    public void Tap(string name)
    {
        Press(name);
        Wait(0.05);
        Release();
    }

    /// <summary>The first finger is the mouse. Further ones can be pressed beside it where a screen takes several.</summary>
    public void Press(string name)
    {
        var place = PlaceToTouch(name);
        if (_fingers.Count > 0 && !Game.Pointers.MultiTouch)
            throw new StepException("a finger is down already, and this screen takes only one; release it first");
        var finger = _fingers.Count == 0 ? Touch.Mouse : _fingers.Count;
        _fingers.Add((finger, place));
        Game.Pointers.Press(finger, place, Clock.Seconds);
    }

    /// <summary>Lets go with all fingers.</summary>
    public void Release()
    {
        foreach (var (finger, place) in _fingers)
            Game.Pointers.Release(finger, place, Clock.Seconds);
        _fingers.Clear();
        Frame();
    }

    /// <summary>Presses the node and lets go this far away, in canvas units, x right and y up.</summary>
    public void Drag(string name, Vec2 way)
    {
        const int Moves = 15;
        Press(name);
        var (finger, from) = _fingers[^1];
        for (var i = 1; i <= Moves; i++)
        {
            Frame();
            var place = from + (way * (i / (float)Moves));
            _fingers[^1] = (finger, place);
            Game.Pointers.Move(finger, place, Clock.Seconds);
        }

        Frame();
        Release();
    }

    public void Type(string text)
    {
        if (Focus.Node.OrNone() == null)
            throw new StepException("no text field has the keyboard; tap one first");
        Game.Keys.Type(text);
        Frame();
    }

    /// <summary>A key by its name, with "shift+" or "ctrl+" before it where they are held.</summary>
    public void Key(string name)
    {
        var parts = name.ToLowerInvariant().Split('+');
        var key = new Key(parts[^1], parts[..^1].Contains("shift"), parts[..^1].Contains("ctrl"));
        Game.Keys.Press(key, Clock.Seconds);
        Wait(0.05);
        Game.Keys.Release(key, Clock.Seconds);
        Frame();
    }

    /// <summary>The picture as it is now.</summary>
    public SKImage Picture()
    {
        using var surface = SKSurface.Create(new SKImageInfo(_settings.Width, _settings.Height, SKColorType.Bgra8888, SKAlphaType.Premul));
        _painter.Draw(surface.Canvas, _settings.Width, _settings.Height);
        return surface.Snapshot();
    }

    public void Shot(string file)
    {
        using var image = Picture();
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(ReadyFor(file), png.ToArray());
    }

    /// <summary>What was heard since the last time, ten minutes at most.</summary>
    public void Sound(string file)
    {
        File.WriteAllBytes(ReadyFor(file), WavFile.Pack(CollectionsMarshal.AsSpan(_heard), channels: 2));
        _heard.Clear();
    }

    /// <summary>All live nodes, or those below one, as text: one a line, indented by their depth.</summary>
    public string Tree(string below = "") => below.Length == 0 ? NodeTree.Write() : NodeTree.Write(NodeNames.Find(below));

    /// <summary>What a label, or the first one below a node, says.</summary>
    public string TextOf(string name) =>
        NodeTree.TextOf(NodeNames.Find(name)) ?? throw new StepException($"\"{name}\" has no text");

    public bool Has(string name) => NodeNames.FindAll(name).Count > 0;

    /// <summary>The app's own server stays as it is; every second request does not reach it.</summary>
    public void TroubleServer()
    {
        LetWorkEnd();
        Web.Reset();
        Web.Client = new HttpClient(new TroubledServer(new BuiltInServerHandler(new SocketsHttpHandler()))) { Timeout = Timeout.InfiniteTimeSpan };
    }

    public void Dispose()
    {
        Game.End();
        FileQueue.Finish();
        (Clock.Calendar, Clock.Source, Chance.Source) = _before;
        if (_scratch != null)
            Directory.Delete(_scratch, recursive: true);
    }

    /// <summary>A sixtieth of a second. Real work such as a request or a file takes no virtual time at all.</summary>
    private void Frame()
    {
        LetWorkEnd();
        _now += FrameSeconds;
        Game.Frame(FrameSeconds);
        Mixer.Main.Render(_frameSound);
        if (_heard.Count < LongestSound)
            _heard.AddRange(_frameSound);
    }

    private void LetWorkEnd()
    {
        if (!Worker.IsBusy)
        {
            _hasGivenUp = false;
            return;
        }

        var end = Environment.TickCount64 + _patience.TotalMilliseconds;
        while (Worker.IsBusy && !_hasGivenUp)
        {
            // One piece of work may wait for what another hands to the main thread.
            if (Game.Main.HasWork)
                Game.Frame(0);
            else
                Thread.Sleep(1);
            if (Environment.TickCount64 <= end)
                continue;
            _hasGivenUp = true;
            Log.Line($"some work goes on for more than {_patience.TotalSeconds} s; the preview no longer waits for it");
        }
    }

    private static string ReadyFor(string file)
    {
        var path = Path.GetFullPath(file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        return path;
    }

    /// <summary>The middle of a node, or "NAME@X,Y" beside it, provided that a finger there would reach it.</summary>
    private static Vec2 PlaceToTouch(string name)
    {
        var (node, beside) = NodeNames.FindPlace(name);
        var place = View.ToCanvas(node) + beside;
        if (Math.Abs(place.X) > Canvas.Width / 2 || Math.Abs(place.Y) > Canvas.Height / 2)
            throw new StepException($"{node.Path} lies outside the picture, at {place}");
        var hit = HitTest.At(place);
        if (beside == Vec2.Zero && hit != null && !hit.IsWithin(node) && !node.IsWithin(hit))
            throw new StepException($"{node.Path} is covered by {hit.Path}");
        return place;
    }
}
