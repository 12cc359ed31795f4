namespace Tolvik.Desktop;

/// <summary>
/// Tells how many frames of the game are due, 60 to the second. On a display that refreshes about as often, one refresh
/// is one frame, so that motion is even; on any other, time is added up.
/// </summary>
internal sealed class FramePacer
{
    public const double Frame = 1 / 60.0;

    /// <summary>The most seconds that the game catches up after a stall. The rest is skipped, so that it doesn't race.</summary>
    private const double MostCaughtUp = 0.1;

    private double last, owed;

    /// <summary>Pictures a second that the display shows.</summary>
    public int RefreshRate { get; set; }

    /// <summary>Time was skipped after a stall, so sounds are now ahead of the game.</summary>
    public bool HasStalled { get; private set; }

    /// <summary>Forgets the time that passed until now.</summary>
    public void Restart(double now) => (last, owed) = (now, 0);

    /// <summary>Frames to run now.</summary>
    public int Due(double now)
    {
        var passed = now - last;
        last = now;
        if (RefreshRate is >= 59 and <= 61 && Math.Abs(passed - Frame) < Frame * 0.1)
            passed = Frame;
        HasStalled = owed + passed > MostCaughtUp;
        owed = Math.Min(owed + passed, MostCaughtUp);
        // To the nearest frame: the clock's jitter must neither skip a frame nor run two.
        var frames = Math.Max(0, (int)Math.Floor(owed / Frame + 0.5));
        owed -= frames * Frame;
        return frames;
    }

    /// <summary>Seconds to sleep before the next frame. None where showing the last picture already took about that long.</summary>
    public double Rest(double now)
    {
        var behind = owed + now - last;
        return behind > Frame * 0.75 ? 0 : Frame - behind;
    }
}
