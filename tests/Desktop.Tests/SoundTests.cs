/*
 * Checks what the game's sound output does, by having the sound library write its samples to a
 * file or a pipe instead of a loudspeaker. The second callback of RealWindow.Play runs before the
 * window opens, and there WriteTo sets the library's configuration. The test body then plays
 * sounds in the scene and measures the written samples. Loudest reads an ordinary recording from
 * its start, while IsLoud takes the next tenth of a second from a pipe that PlugIn has made. The
 * last test names a driver that does not exist and counts frames instead.
 */
using System.Diagnostics;
using System.Runtime.InteropServices;
using Tolvik.Engine;
using Tolvik.Stage;

namespace Tolvik.Desktop.Tests;

public class SoundTests
{
    [Fact]
    public void A_sound_reaches_the_device_and_a_tune_goes_on()
    {
        // Filled in by the preparing callback below, which runs before the window opens, so the
        // test body finds the path set.
        var recording = "";
        RealWindow.Play(TestCard.Upright, window =>
        {
            IHand hand = window;
            hand.Until(() => File.Exists(recording), "the device");
            Assert.True(Loudest(recording) < 0.01f);
            hand.Tap(window.Find("button")).Until(() => Loudest(recording) > 0.1f, "the bell");

            // Longer than what is read of it before it begins.
            var tune = window.Find("bell").Get<AudioSource>();
            tune.Clip = Resources.Sound("music/menu");
            tune.Play();
            hand.Seconds(7);
            Assert.True(Loudest(recording, lastSeconds: 1) > 0.02f);
            tune.Stop();
            // Longer than the half second measured next, so that no sample from before the stop is
            // in it.
            hand.Seconds(1.5f);
            Assert.True(Loudest(recording, lastSeconds: 0.5f) < 0.01f);
        }, folder =>
        {
            // A device that writes down what it plays.
            recording = folder.File("heard.wav");
            WriteTo(recording, folder);
        });
    }

    [Fact]
    public void A_device_that_comes_late_or_again_plays_what_sounds_by_then()
    {
        var card = "";
        RealWindow.Play(TestCard.Upright, window =>
        {
            var source = window.Find("bell").Get<AudioSource>();
            var pipe = PlugIn(card);
            window.Seconds(6);
            source.PlayOneShot(Resources.Sound("great"));
            window.Until(() => !source.IsSounding, "the end of the sound");
            using (var late = File.OpenRead(pipe))
            {
                // Ten reads make one second of silence: the sound that ended while nobody read the
                // pipe must not be delivered afterwards.
                for (var i = 0; i < 10; i++)
                    Assert.False(IsLoud(late));
                // Looping keeps the sound going until the second device is there to hear it.
                source.Loop = true;
                source.Play(Resources.Sound("great"));
                window.Until(() => IsLoud(late), "the loop");
            }
            // Frees the name, since PlugIn moves a new folder there and a move onto an existing
            // folder fails.
            Directory.Delete(card, recursive: true);
            using var again = File.OpenRead(PlugIn(card));
            window.Until(() => IsLoud(again), "the loop");
        }, folder => WriteTo(Path.Combine(card = folder.File("card"), "pipe"), folder));
    }

    [Fact]
    public void Without_a_device_the_game_plays_on_and_sounds_take_their_time() => RealWindow.Play(TestCard.Upright, window =>
    {
        var bell = window.Find("bell").Get<AudioSource>();
        bell.Clip = Resources.Sound("great");
        bell.Play();
        var began = GameClock.FrameCount;
        window.Until(() => !bell.IsPlaying, "the end of the sound");
        // The sound must last as many frames as its clip is long, give or take one, although
        // nothing plays it.
        Assert.InRange(GameClock.FrameCount - began - GameClock.Frames(bell.Clip!.Length), -1, 1);
        Assert.Empty(window.Complaints);
        window.Screen.Close(window.Window);
        Assert.True(window.LetGo());
    }, static _ => RealWindow.SetEnvironment("ALSOFT_DRIVERS", "none at all"));

    /// <summary>Has the sound library write here what it plays.</summary>
    private static void WriteTo(string recording, TemporaryFolder folder)
    {
        File.WriteAllText(folder.File("sound.conf"), $"[general]\nsample-type=int16\n[wave]\nfile={recording}\n");
        RealWindow.SetEnvironment("ALSOFT_DRIVERS", "wave");
        RealWindow.SetEnvironment("ALSOFT_CONF", folder.File("sound.conf"));
    }

    /// <summary>Makes a device that lasts for as long as somebody reads it. Until then, opening it hangs.</summary>
    private static string PlugIn(string card)
    {
        // The pipe is made in a folder beside the final one and moved there with it, so that the
        // card never appears without its pipe. Otherwise a writer could create an ordinary file
        // under that name.
        var box = Directory.CreateDirectory(card + " in its box").FullName;
        Process.Start("mkfifo", [Path.Combine(box, "pipe")]).WaitForExit();
        Directory.Move(box, card);
        return Path.Combine(card, "pipe");
    }

    /// <summary>Listens for a tenth of a second.</summary>
    private static bool IsLoud(FileStream device)
    {
        // Two channels of 48000 samples a second give 9600 in a tenth of a second. A header of 128
        // bytes at the start of the pipe would count as 64 samples at most, too few to pass the
        // 100 asked for below. The cast to int matters because Math.Abs throws on the lowest
        // short.
        var samples = new short[9600];
        device.ReadExactly(MemoryMarshal.AsBytes(samples.AsSpan()));
        return samples.Count(static sample => Math.Abs((int)sample) > 600) > 100;
    }

    private static float Loudest(string recording, float lastSeconds = 1000)
    {
        // Skips the start of the file, so that header bytes are not taken for sound. A file that
        // is still shorter gives no samples and thus a loudness of 0.
        const int head = 128;
        var bytes = new MemoryStream();
        // The file is read while the sound library is still writing it, hence the sharing.
        using (var file = new FileStream(recording, FileMode.Open, FileAccess.Read, FileShare.ReadWrite))
            file.CopyTo(bytes);
        var samples = MemoryMarshal.Cast<byte, short>(bytes.ToArray().AsSpan((int)Math.Min(head, bytes.Length))).ToArray();
        // For lastSeconds of 0.5 these are the last 48000 samples, both channels together. The
        // result lies between 0 and 1.
        return samples.TakeLast((int)(lastSeconds * 2 * 48000)).Select(static sample => Math.Abs(sample / 32768f)).DefaultIfEmpty().Max();
    }
}
