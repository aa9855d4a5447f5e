using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>
/// Lets the sound card pull the mix. Without one, a thread pulls it in silence, so that music ends and
/// beats fall as they would; a card that comes back is taken up again.
/// </summary>
public sealed unsafe class Speaker : IDisposable
{
    private const double SecondsBetweenTries = 3;
    private readonly Mixer _mixer;
    private readonly float[] _block = new float[Mixer.Block * 2];
    private GCHandle _self;
    private SDL_AudioStream* _stream;
    private Thread? _silence;
    private volatile bool _silent;
    private double _nextTry;

    public Speaker(Mixer mixer)
    {
        _mixer = mixer;
        _self = GCHandle.Alloc(this);
        Music.Waits = false;
        mixer.Render(_block); // compiled before the card asks for it
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, Mixer.Block.ToString());
        QuietAlsa();
        if (!Open())
            BeSilent();
    }

    /// <summary>Once a frame, on the main thread: notices a card that went or came.</summary>
    public void Update()
    {
        if (Clock.Source() < _nextTry)
            return;
        _nextTry = Clock.Source() + SecondsBetweenTries;
        if (_silent)
        {
            if (Open())
                Log.Line("sound: there is a sound card again");
        }
        else if (!HasDevice())
        {
            Close();
            BeSilent();
        }
    }

    public void Dispose()
    {
        Close();
        _silent = false;
        _silence?.Join();
        _self.Free();
        Music.Waits = true;
    }

    /// <summary>Without a sound card, Linux' own library would write a page of complaints at every try.</summary>
    private static void QuietAlsa()
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            SetAlsaErrorHandler(&SwallowError);
        }
        catch (DllNotFoundException)
        {
        }
    }

    [DllImport("libasound.so.2", EntryPoint = "snd_lib_error_set_handler")]
    private static extern int SetAlsaErrorHandler(delegate* unmanaged[Cdecl]<nint, int, nint, int, nint, void> handler);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void SwallowError(nint file, int line, nint function, int code, nint format)
    {
    }

    private static bool HasDevice()
    {
        int count;
        SDL_free(SDL_GetAudioPlaybackDevices(&count));
        return count > 0;
    }

    private bool Open()
    {
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            return false;
        SDL_AudioSpec spec = new() { format = SDL_AUDIO_F32, channels = 2, freq = Mixer.Rate };
        _stream = HasDevice() ? SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &spec, &Pull, GCHandle.ToIntPtr(_self)) : null;
        if (_stream == null)
        {
            SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
            return false;
        }

        _silent = false;
        _silence?.Join();
        _silence = null;
        SDL_ResumeAudioStreamDevice(_stream); // a stream's device starts paused
        return true;
    }

    private void Close()
    {
        if (_stream == null)
            return;
        SDL_DestroyAudioStream(_stream);
        _stream = null;
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    private void BeSilent()
    {
        Log.Line("sound: no sound card, the app plays on in silence");
        _silent = true;
        _silence = new Thread(PullInSilence) { IsBackground = true, Name = "silence" };
        _silence.Start();
    }

    private void PullInSilence()
    {
        var next = Clock.Source();
        while (_silent)
        {
            _mixer.Render(_block);
            next = Math.Max(next + (double)Mixer.Block / Mixer.Rate, Clock.Source() - 0.1);
            var wait = next - Clock.Source();
            if (wait > 0)
                Thread.Sleep(TimeSpan.FromSeconds(wait));
        }
    }

    /// <summary>On the card's own thread: no allocation, no exception.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Pull(nint self, SDL_AudioStream* stream, int additional, int total)
    {
        var speaker = (Speaker)GCHandle.FromIntPtr(self).Target!;
        for (var left = additional / sizeof(float); left > 0;)
        {
            var block = speaker._block.AsSpan(0, Math.Min(left, speaker._block.Length));
            speaker._mixer.Render(block);
            fixed (float* values = block)
                SDL_PutAudioStreamData(stream, (nint)values, block.Length * sizeof(float));
            left -= block.Length;
        }
    }
}
