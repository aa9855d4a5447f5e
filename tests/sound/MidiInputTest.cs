/*
 * Checks the way from raw MIDI bytes to messages, the packing of a message into one number, and a
 * keyboard that is plugged in and pulled out. The first two need no device. The last lets a named
 * pipe play the device: the test writes into it while the receiver reads, and runs frames until
 * the game has heard the key.
 */
using System.Diagnostics;
using Engine;
using MidiReciever;
using Tests.Engine;

namespace Tests.Sound;

public sealed class MidiInputTest : GameTest
{
    /// <summary>
    /// A status stays in force for later data, so one 90 serves two notes. C0 takes a single data
    /// byte, and the second place is filled with 00. Data without a status in force is dropped, as
    /// at the beginning or after a system message.
    /// </summary>
    [TestCase("90 3C 40", "s(90) d(3C,40)")]
    [TestCase("90 3C 40 3E 41", "s(90) d(3C,40) s(90) d(3E,41)", Description = "the status is sent once")]
    [TestCase("90 F8 3C FE 40", "s(90) d(3C,40)", Description = "clock ticks stand anywhere")]
    [TestCase("C0 05 07 90 3C 40", "s(C0) d(05,00) s(C0) d(07,00) s(90) d(3C,40)")]
    [TestCase("90 3C F0 01 02 F7 03 04 80 3C 00", "s(80) d(3C,00)", Description = "what belongs to a system message is no note")]
    [TestCase("3C 40", "", Description = "plugged in inside a message")]
    public void BytesBecomeMessages(string bytes, string messages)
    {
        var heard = new List<string>();
        // The source is the same in all cases, so it is cut from the text.
        new MidiStream(1, message => heard.Add(message.ToString().Replace(" from 00000001", ""))).Read(Convert.FromHexString(bytes.Replace(" ", "")));
        Assert.That(string.Join(' ', heard), Is.EqualTo(messages));
    }

    /// <summary>
    /// From the low end the number holds 32 bits of source, then status 0x90, key 0x3C, which is
    /// 60, and velocity 0x40, which is 64.
    /// </summary>
    [Test]
    public void AMessageKeepsItsPlacesInOneNumber() =>
        Assert.That(new MidiMessage(0x0040_3C90_0000_0001), Is.EqualTo(new MidiMessage(1, 0x90, 60, 64)));

    /// <summary>A named pipe is a device file like any other: it can be plugged in, played, pulled out and plugged in again.</summary>
    [Test, Platform("Linux")]
    public void AKeyboardMayComeAndGo()
    {
        var devices = Directory.CreateTempSubdirectory("devices").FullName;
        // These settings are static and are put back in the finally block, so that a failure here
        // does not reach other tests.
        var (before, timeBefore) = (VessaMidiReceiver.Devices, VessaMidiReceiver.SearchTime);
        (VessaMidiReceiver.Devices, VessaMidiReceiver.SearchTime) = (devices, TimeSpan.FromMilliseconds(10));
        try
        {
            var heard = new List<byte>();
            Stage.World.Add(new Node("receiver") { Behaviours = [new MidiReceiver { callMessage = { message => heard.Add(message.data1) } }] });
            // One frame gets the receiver going before there is a device, so the device has to be
            // found by a later search.
            Frames(1);
            var device = Path.Combine(devices, "midiC1D0");
            Process.Start("mkfifo", device).WaitForExit();

            for (byte key = 60; key < 62; key++)
            {
                // Opening a pipe for writing waits until someone opens it for reading. No frames
                // run meanwhile, so the receiver's search has to go on without them.
                using (var cable = new FileStream(device, FileMode.Open, FileAccess.Write))
                {
                    cable.Write([0x90, key, 64]);
                    cable.Flush();
                    // The cable stays open until the key is heard, so the device must still be
                    // counted as present in the next line.
                    FramesUntil(() => heard.Contains(key));
                    Assert.That(VessaMidiReceiver.CountEndpoints(), Is.EqualTo(1));
                }

                // The first device has to be gone before the pipe is opened again; otherwise the
                // second round would not be a new plugging in.
                FramesUntil(() => VessaMidiReceiver.CountEndpoints() == 0);
            }

            Assert.That(heard, Is.EqualTo(new byte[] { 60, 61 }));
        }
        finally
        {
            Directory.Delete(devices, recursive: true);
            (VessaMidiReceiver.Devices, VessaMidiReceiver.SearchTime) = (before, timeBefore);
        }
    }

    private static void FramesUntil(Func<bool> condition)
    {
        for (var tries = 0; !condition(); tries++)
        {
            // With a pause of at least a millisecond per try, this gives up after some two seconds
            // instead of hanging.
            Assert.That(tries, Is.LessThan(2000), "it never came");
            Frames(1);
            // The devices are read in real time, so the frames must leave it some.
            Thread.Sleep(1);
        }
    }
}
