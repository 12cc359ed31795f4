using System.ComponentModel;
using System.Diagnostics;
using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Desktop;

/// <summary>What a game asks of the device. The window looks here for its new shape and for the end.</summary>
internal sealed class DesktopHost : IHost, IDisposable
{
    public Speaker Speaker { get; } = new();

    /// <summary>The stage that the window should fit.</summary>
    public Vector2 Stage { get; private set; } = new(1080, 1920);

    public bool HasQuit { get; private set; }

    /// <summary>How many pictures the window has drawn.</summary>
    public int Pictures { get; set; }

    /// <summary>Takes a picture of the window, once there is one.</summary>
    public Func<int, Picture?> Camera { get; set; } = static _ => null;

    public int PlaySound(AudioClip clip, float volume, float pitch, bool loop, float fromSecond) =>
        Speaker.Play(clip, volume, pitch, loop, fromSecond);

    public void ChangeSound(int handle, float volume, float pitch) => Speaker.Change(handle, volume, pitch);

    public void PauseSound(int handle, bool paused) => Speaker.Pause(handle, paused);

    public void StopSound(int handle) => Speaker.Stop(handle);

    public void ShapeWindow(float stageWidth, float stageHeight) => Stage = new(stageWidth, stageHeight);

    /// <summary>Only the web: a game has no business opening files or programs.</summary>
    public void OpenAddress(Uri address)
    {
        if (!address.IsAbsoluteUri || address.Scheme != Uri.UriSchemeHttps && address.Scheme != Uri.UriSchemeHttp)
        {
            GameLog.Warning($"{address} is no web address");
            return;
        }
        try
        {
            Process.Start(new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true })?.Dispose();
        }
        catch (Exception none) when (none is Win32Exception or InvalidOperationException or PlatformNotSupportedException)
        {
            GameLog.Warning($"Nothing here opens {address}: {none.Message}");
        }
    }

    public Picture? CaptureScreen(int sharpness) => Camera(sharpness);

    public void Quit() => HasQuit = true;

    public void Dispose() => Speaker.Dispose();
}
