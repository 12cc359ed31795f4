/*
 * Binds the OpenAL functions that play sound and watches for a change of output device. Speaker
 * and LongSound call the imports; a device must be opened, and a context created on it and made
 * current, before sources and buffers can be used. Beside the plain imports runs one path of
 * signals: WatchChanges registers OnChange with the library, OnChange raises a flag on the
 * library's thread, and TakeChange hands that flag once to Speaker, which then reopens the device.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Tolvik.Desktop;

/// <summary>The sound library's calls, named as there.</summary>
internal static unsafe partial class OpenAl
{
    /// <summary>
    /// Shared between the library's thread, which sets it, and Speaker's, which reads and clears it
    /// in one step; hence Volatile and Interlocked at its uses.
    /// </summary>
    private static bool playsElsewhere;

    /// <summary>
    /// The call has an empty body, but it runs the static constructor of Native, which registers
    /// the resolver. Without that, the name "openal" would not be turned into this system's file
    /// name before the first import is bound.
    /// </summary>
    static OpenAl() => Native.Prepare();

    public const int Pitch = 0x1003, Looping = 0x1007, Buffer = 0x1009, Gain = 0x100A, State = 0x1010, BuffersProcessed = 0x1016, SecondOffset = 0x1024;
    public const int Playing = 0x1012, Stopped = 0x1014;
    public const int Mono16 = 0x1101, Stereo16 = 0x1103;

    /// <summary>Lets stereo and mono sounds alike go straight to the speakers, without a place in a room.</summary>
    public const int DirectChannels = 0x1033;

    /// <summary>
    /// A name of 0 asks for the default device; a result of 0 means that none could be opened.
    /// </summary>
    [LibraryImport(Native.OpenAl, EntryPoint = "alcOpenDevice")]
    public static partial nint OpenDevice(nint name);

    [LibraryImport(Native.OpenAl, EntryPoint = "alcGetIntegerv")]
    private static partial void GetDevice(nint device, int what, int count, out int value);

    [LibraryImport(Native.OpenAl, EntryPoint = "alcGetProcAddress", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint Find(nint device, string name);

    [LibraryImport(Native.OpenAl, EntryPoint = "alcCreateContext")]
    public static partial nint CreateContext(nint device, nint attributes);

    [LibraryImport(Native.OpenAl, EntryPoint = "alcMakeContextCurrent")]
    public static partial byte MakeContextCurrent(nint context);

    [LibraryImport(Native.OpenAl, EntryPoint = "alcDestroyContext")]
    public static partial void DestroyContext(nint context);

    /// <summary>
    /// Comes last: Speaker first makes no context current, then destroys the context, then closes
    /// its device.
    /// </summary>
    [LibraryImport(Native.OpenAl, EntryPoint = "alcCloseDevice")]
    public static partial byte CloseDevice(nint device);

    /// <summary>
    /// Reading the error also clears it. Speaker therefore calls this once before GenSources, so
    /// that the second call tells only of GenSources.
    /// </summary>
    [LibraryImport(Native.OpenAl, EntryPoint = "alGetError")]
    public static partial int GetError();

    [LibraryImport(Native.OpenAl, EntryPoint = "alGenSources")]
    public static partial void GenSources(int count, uint* sources);

    [LibraryImport(Native.OpenAl, EntryPoint = "alDeleteSources")]
    public static partial void DeleteSources(int count, uint* sources);

    [LibraryImport(Native.OpenAl, EntryPoint = "alGenBuffers")]
    public static partial void GenBuffers(int count, uint* buffers);

    [LibraryImport(Native.OpenAl, EntryPoint = "alDeleteBuffers")]
    public static partial void DeleteBuffers(int count, uint* buffers);

    /// <summary>
    /// The size is in bytes, not samples: a second of stereo at 44100 Hz is 44100 * 2 * 2 = 176400.
    /// The library copies the data, so callers need to pin their array only during the call.
    /// </summary>
    [LibraryImport(Native.OpenAl, EntryPoint = "alBufferData")]
    public static partial void BufferData(uint buffer, int format, short* data, int bytes, int rate);

    [LibraryImport(Native.OpenAl, EntryPoint = "alSourcef")]
    public static partial void Source(uint source, int what, float value);

    /// <summary>
    /// The type of the value picks the overload: looping, given as 1 or 0, comes here, while a
    /// float such as the gain goes to alSourcef.
    /// </summary>
    [LibraryImport(Native.OpenAl, EntryPoint = "alSourcei")]
    public static partial void Source(uint source, int what, int value);

    [LibraryImport(Native.OpenAl, EntryPoint = "alGetSourcei")]
    public static partial void GetSource(uint source, int what, out int value);

    [LibraryImport(Native.OpenAl, EntryPoint = "alSourceQueueBuffers")]
    public static partial void Queue(uint source, int count, uint* buffers);

    /// <summary>
    /// Writes the removed buffers' names into the array. Only buffers already played can be
    /// removed, so LongSound asks for BuffersProcessed first.
    /// </summary>
    [LibraryImport(Native.OpenAl, EntryPoint = "alSourceUnqueueBuffers")]
    public static partial void Unqueue(uint source, int count, uint* buffers);

    [LibraryImport(Native.OpenAl, EntryPoint = "alSourcePlay")]
    public static partial void Play(uint source);

    [LibraryImport(Native.OpenAl, EntryPoint = "alSourcePause")]
    public static partial void Pause(uint source);

    [LibraryImport(Native.OpenAl, EntryPoint = "alSourceStop")]
    public static partial void Stop(uint source);

    /// <summary>False once the device was pulled out.</summary>
    public static bool IsConnected(nint device)
    {
        const int connected = 0x313;
        GetDevice(device, connected, 1, out var isConnected);
        return isConnected != 0;
    }

    /// <summary>True once after somebody plugged in headphones or chose another device, where the system leaves our sound behind.</summary>
    public static bool TakeChange() => Interlocked.Exchange(ref playsElsewhere, false);

    /// <summary>Windows alone leaves this to the program: other desktops take the sound along by themselves, without a gap.</summary>
    public static void WatchChanges()
    {
        const int defaultDeviceChanged = 0x19D6;
        if (!OperatingSystem.IsWindows())
            return;
        // These are extensions, so they are looked up while running instead of being imported. The
        // last type in each pointer is the return type.
        var call = (delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<int, int, nint, int, nint, nint, void>, nint, void>)Find(0, "alcEventCallbackSOFT");
        var control = (delegate* unmanaged[Cdecl]<int, int*, byte, byte>)Find(0, "alcEventControlSOFT");
        if (call == null)
            return;
        // A constant has no address, and the call wants a pointer to its list of events.
        var wanted = defaultDeviceChanged;
        call(&OnChange, 0);
        control(1, &wanted, 1);
    }

    /// <summary>Comes on a thread of the library, which must not be held up.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void OnChange(int what, int kind, nint device, int length, nint message, nint user)
    {
        const int playback = 0x19D4;
        // Only raises the flag; Speaker sees it at its next look. Changes of other kinds, such as
        // of a microphone, are passed over.
        if (kind == playback)
            Volatile.Write(ref playsElsewhere, true);
    }

    /// <summary>On Linux, the library below this one writes eight lines to the error output whenever it finds no device. Once is enough.</summary>
    public static void Hush()
    {
        // Where this library is missing, TryLoad gives false and nothing happens, so no check of
        // the system is needed.
        if (NativeLibrary.TryLoad("libasound.so.2", out var alsa) && NativeLibrary.TryGetExport(alsa, "snd_lib_error_set_handler", out var handle))
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<void>, int>)handle)(&SayNothing);
    }

    /// <summary>
    /// The library passes arguments that are not declared here. Under this calling convention the
    /// caller clears them away, so they can be ignored.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void SayNothing() { }
}
