namespace Tolvik.Engine;

/// <summary>What the device does for a running game: its sound, its keyboard, its clipboard. Without a window a silent one stands in.</summary>
public interface IHost
{
    /// <summary>Starts a sound; the handle is used to change or stop it. 0 when nothing can be heard.</summary>
    int PlaySound(AudioClip clip, float volume, float pitch, bool loop, float fromSecond);

    void ChangeSound(int handle, float volume, float pitch);
    void PauseSound(int handle, bool paused);
    void StopSound(int handle);

    /// <summary>Asks the window to take the shape of a stage this wide and high.</summary>
    void ShapeWindow(float stageWidth, float stageHeight);

    /// <summary>Opens an address outside the game.</summary>
    void OpenAddress(Uri address);

    /// <summary>What the game looks like now, as the window shows it; null where nothing is shown.</summary>
    /// <param name="sharpness">Pixels for each interface unit.</param>
    Picture? CaptureScreen(int sharpness = 1) => null;

    void Quit();
}

/// <summary>A host that does nothing: for tests and for tools.</summary>
public class SilentHost : IHost
{
    public virtual int PlaySound(AudioClip clip, float volume, float pitch, bool loop, float fromSecond) => 0;
    public virtual void ChangeSound(int handle, float volume, float pitch) { }
    public virtual void PauseSound(int handle, bool paused) { }
    public virtual void StopSound(int handle) { }
    public virtual void ShapeWindow(float stageWidth, float stageHeight) { }
    public virtual void OpenAddress(Uri address) { }
    public virtual void Quit() { }
}
