using System.Reflection;
using System.Runtime.InteropServices;

namespace Tolvik.Desktop;

/// <summary>Finds the two native libraries that come with MonoGame, whatever they are called on this system.</summary>
internal static class Native
{
    public const string Sdl = "SDL2";
    public const string OpenAl = "openal";

    static Native() => NativeLibrary.SetDllImportResolver(typeof(Native).Assembly, Find);

    /// <summary>Has to be called before the first call into either library.</summary>
    public static void Prepare() { }

    private static nint Find(string name, Assembly assembly, DllImportSearchPath? path)
    {
        var file = (name, OperatingSystem.IsWindows(), OperatingSystem.IsMacOS()) switch
        {
            (Sdl, true, _) => "SDL2.dll",
            (Sdl, _, true) => "libSDL2-2.0.0.dylib",
            (Sdl, _, _) => "libSDL2-2.0.so.0",
            (OpenAl, true, _) => "openal.dll",
            (OpenAl, _, true) => "libopenal.dylib",
            (OpenAl, _, _) => "libopenal.so",
            _ => name,
        };
        return NativeLibrary.TryLoad(file, assembly, path, out var library) ? library : 0;
    }
}
