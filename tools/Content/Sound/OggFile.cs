/*
 * Encodes interleaved stereo samples as Ogg Vorbis in memory. Pack writes three header packets,
 * then feeds the encoder piece by piece and empties it after each through WritePackets, which
 * hands finished pages to WritePages. The end of the stream is announced last, and the remaining
 * packets and pages follow it.
 */
using OggVorbisEncoder;

namespace Workshop;

/// <summary>Packs long music, a tenth the size of a WAV file.</summary>
public static class OggFile
{
    private const int Step = 4096;

    /// <summary>Quality from 0 to 1.</summary>
    public static byte[] Pack(ReadOnlySpan<float> stereo, int rate, float quality = 0.5f)
    {
        var info = VorbisInfo.InitVariableBitRate(2, rate, quality);
        var stream = new OggStream(1);
        stream.PacketIn(HeaderPacketBuilder.BuildInfoPacket(info));
        stream.PacketIn(HeaderPacketBuilder.BuildCommentsPacket(new Comments()));
        stream.PacketIn(HeaderPacketBuilder.BuildBooksPacket(info));
        var file = new MemoryStream();
        // Forced out, so that the sound starts on a fresh page, as the format demands.
        WritePages(stream, file, force: true);

        var encoder = ProcessingState.Create(info);
        float[][] sides = [new float[Step], new float[Step]];
        for (var at = 0; at < stereo.Length; at += Step * 2)
        {
            // The last piece may be shorter: 5000 frames go in as 4096 and 904. The arrays then
            // still hold older samples behind these, which the count passed to WriteData leaves
            // out.
            var frames = Math.Min(Step, (stereo.Length - at) / 2);
            for (var i = 0; i < frames; i++)
                (sides[0][i], sides[1][i]) = (stereo[at + 2 * i], stereo[at + 2 * i + 1]);
            encoder.WriteData(sides, frames);
            WritePackets(encoder, stream, file);
        }

        encoder.WriteEndOfStream();
        WritePackets(encoder, stream, file);
        WritePages(stream, file, force: true);
        return file.ToArray();
    }

    private static void WritePackets(ProcessingState encoder, OggStream stream, Stream file)
    {
        while (!stream.Finished && encoder.PacketOut(out var packet))
        {
            stream.PacketIn(packet);
            WritePages(stream, file, force: false);
        }
    }

    private static void WritePages(OggStream stream, Stream file, bool force)
    {
        while (stream.PageOut(out var page, force))
        {
            file.Write(page.Header);
            file.Write(page.Body);
        }
    }
}
