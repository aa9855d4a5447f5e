/*
 * Streams a packed sound file through a ring of decoded frames. Open decodes the first stretch on
 * the caller's thread, lists the reader and starts the shared thread if the list was empty; that
 * thread tops up the listed readers and ends when none is left. Read publishes the frame it needs,
 * Fill decodes as far as the ring has room beyond it, and the count Fill publishes tells Read
 * which frames are there.
 */
namespace Engine;

/// <summary>A long recording that stays packed. While it plays, a thread of its own decodes a second ahead.</summary>
public sealed class Music(byte[] file) : Recording
{
    private static readonly List<Reader> Playing = [];

    /// <summary>True while somebody pulls the mix faster than life (previews, tests): then a reader waits for its frames.</summary>
    internal static bool Waits { get; set; } = true;

    internal override FrameReader Open(long start, long end, long first)
    {
        var reader = new Reader(SoundFile.Open(file), start, end, first);
        reader.Fill();
        lock (Playing)
        {
            Playing.Add(reader);
            if (Playing.Count == 1)
                new Thread(FillAll) { IsBackground = true, Name = "music", Priority = ThreadPriority.AboveNormal }.Start();
        }

        return reader;
    }

    private static void FillAll()
    {
        while (true)
        {
            Reader[] readers;
            lock (Playing)
            {
                Playing.RemoveAll(reader => reader.CloseIfDone());
                // Decided under the same lock in which Open adds: a reader that comes after this
                // finds itself alone in the list and starts a new thread.
                if (Playing.Count == 0)
                    return;
                readers = [.. Playing];
            }

            foreach (var reader in readers)
                reader.Fill();
            Thread.Sleep(50);
        }
    }

    private sealed class Reader : FrameReader
    {
        /// <summary>
        /// Size must stay a power of two, since masking with Size - 1 finds a frame's place in the
        /// ring. At 44100 frames a second it holds about 1.5 seconds.
        /// </summary>
        private const int Size = 1 << 16, Step = 4096;
        private readonly SoundFile _file;
        private readonly Lock _filling = new();
        private readonly float[] _ring = new float[Size * 2];
        private readonly float[] _step;
        private readonly long _start, _length, _first;
        /// <summary>
        /// Both count on through loops and never wrap; only the place in the ring or the file is
        /// wrapped.
        /// </summary>
        private long _filled, _needed;
        private volatile bool _done;

        public Reader(SoundFile file, long start, long end, long first)
        {
            (_file, _start, _length, _first) = (file, start, end - start, first);
            (_filled, _needed) = (first, first);
            _step = new float[Step * file.Channels];
            file.Seek(start + first % _length);
        }

        public override void Read(long from, Span<float> stereo)
        {
            var end = from + stereo.Length / 2;
            Volatile.Write(ref _needed, Math.Max(from, _first));
            if (Waits && Volatile.Read(ref _filled) < end)
                Fill();
            var filled = Volatile.Read(ref _filled);
            for (var frame = from; frame < end; frame++)
            {
                var at = (int)(frame & (Size - 1)) * 2;
                var there = frame >= _first && frame < filled;
                stereo[0] = there ? _ring[at] : 0;
                stereo[1] = there ? _ring[at + 1] : 0;
                stereo = stereo[2..];
            }
        }

        /// <summary>Closed by the thread that decodes, never on the audio thread.</summary>
        public override void Dispose() => _done = true;

        public bool CloseIfDone()
        {
            if (_done)
                _file.Dispose();
            return _done;
        }

        public void Fill()
        {
            lock (_filling)
            {
                // A step must not overwrite frames still to be read: with 0 needed, sixteen full
                // steps reach 65536, and another would replace frame 0.
                while (!_done && _filled + Step <= Volatile.Read(ref _needed) + Size)
                    Decode();
            }
        }

        /// <summary>At the end of the stretch the start follows at once, so a loop has no seam.</summary>
        private void Decode()
        {
            var at = _filled % _length;
            var frames = (int)Math.Min(Step, _length - at);
            var values = _step.AsSpan(0, frames * _file.Channels);
            values[_file.Read(values)..].Clear();
            for (var i = 0; i < frames; i++)
            {
                var to = (int)((_filled + i) & (Size - 1)) * 2;
                _ring[to] = values[i * _file.Channels];
                // The last channel of the frame: the right one in stereo, the same value again in
                // mono.
                _ring[to + 1] = values[(i + 1) * _file.Channels - 1];
            }

            if (at + frames == _length)
                _file.Seek(_start);
            // Published only after the values are in the ring, so Read never takes a frame that is
            // half written.
            Volatile.Write(ref _filled, _filled + frames);
        }
    }
}
