using System.Buffers.Binary;
using System.Diagnostics;
using System.Drawing;
using System.IO.MemoryMappedFiles;
using System.Runtime.InteropServices;
using static Tolvik.Stage.X11;

namespace Tolvik.Stage;

/// <summary>
/// A screen that only exists in memory, with a mouse and a keyboard: real windows open on it, and what they show can be
/// read. It needs the programs and libraries that .ci/run installs.
/// </summary>
public sealed class VirtualScreen : IDisposable
{
    private readonly Process server;
    private readonly string folder = Directory.CreateTempSubdirectory("tolvik-screen").FullName;
    private readonly MemoryMappedFile file;
    private readonly MemoryMappedViewAccessor memory;
    private readonly nint connection;
    private readonly int first, stride;

    public VirtualScreen(int width = 1280, int height = 1000)
    {
        server = Process.Start(new ProcessStartInfo("Xvfb", ["-displayfd", "1", "-screen", "0", $"{width}x{height}x24", "-fbdir", folder, "-nolisten", "tcp", "-terminate"])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        server.BeginErrorReadLine();
        Name = ":" + server.StandardOutput.ReadLine();
        file = MemoryMappedFile.CreateFromFile(Path.Combine(folder, "Xvfb_screen0"), FileMode.Open);
        memory = file.CreateViewAccessor();
        int Header(int field) => BinaryPrimitives.ReverseEndianness(memory.ReadInt32(field * 4));
        (Width, Height, stride) = (Header(4), Header(5), Header(12));
        first = Header(0) + Header(19) * 12;
        connection = OpenDisplay(Name);
    }

    /// <summary>False where no such screen can be made.</summary>
    public static bool IsPossible { get; } =
        OperatingSystem.IsLinux() && (Environment.GetEnvironmentVariable("PATH") ?? "").Split(':').Any(path => File.Exists(Path.Combine(path, "Xvfb")))
        && NativeLibrary.TryLoad("libXtst.so.6", out _);

    /// <summary>What programs find it by: the value of DISPLAY.</summary>
    public string Name { get; }

    public int Width { get; }
    public int Height { get; }

    /// <summary>Without them no box of the system opens.</summary>
    public bool HasLetters => Font(connection, "-*-*-medium-r-normal--*-120-*-*-*-*-*-*") != 0;

    /// <summary>Red, green and blue from the highest byte down, as in 0xRRGGBB.</summary>
    public int Pixel(int x, int y) => memory.ReadInt32(first + y * stride + x * 4) & 0xFFFFFF;

    /// <summary>How many colours a coarse net over the screen catches: an empty screen or window has one or two.</summary>
    public int Colours => (from y in Enumerable.Range(1, 20) from x in Enumerable.Range(1, 20) select Pixel(Width * x / 21, Height * y / 21)).Distinct().Count();

    public void MoveTo(int x, int y) => Do(MoveMouse(connection, -1, x, y, 0));

    public void Press() => Do(SetButton(connection, 1, 1, 0));

    public void Release() => Do(SetButton(connection, 1, 0, 0));

    /// <summary>One notch towards the hand.</summary>
    public void TurnWheel() => Do(SetButton(connection, 5, 1, 0) + SetButton(connection, 5, 0, 0));

    /// <summary>Down and up again, by the number that X gives the key's sign.</summary>
    public void Strike(int sign) => Do(SetKey(connection, KeyOf(connection, sign), 1, 0) + SetKey(connection, KeyOf(connection, sign), 0, 0));

    /// <summary>Letters, digits, spaces and what an email address needs, as fingers would enter them.</summary>
    public void Type(string text)
    {
        var shift = KeyOf(connection, 0xFFE1);
        foreach (var letter in text)
        {
            var isShifted = char.IsUpper(letter) || letter == '@';
            if (isShifted)
                SetKey(connection, shift, 1, 0);
            Strike(letter);
            if (isShifted)
                SetKey(connection, shift, 0, 0);
        }
        Do(0);
    }

    /// <summary>The program's window, once it shows one.</summary>
    public nint? Window()
    {
        QueryTree(connection, Root(connection), out _, out _, out var children, out var count);
        var windows = new nint[count];
        if (count > 0)
        {
            Marshal.Copy(children, windows, 0, count);
            Free(children);
        }
        foreach (var window in windows)
            if (GetAttributes(connection, window, out var looks) != 0 && looks.MapState == 2 && looks.Width > 100)
                return window;
        return null;
    }

    /// <summary>Gives a window the keyboard, as a desktop does when it opens.</summary>
    public void Focus(nint window) => Do(SetFocus(connection, window, 1, 0));

    public Rectangle PlaceOf(nint window)
    {
        GetAttributes(connection, window, out var looks);
        return new(looks.Left, looks.Top, looks.Width, looks.Height);
    }

    public void Place(nint window, Rectangle place) => Do(SetPlace(connection, window, place.Left, place.Top, place.Width, place.Height));

    /// <summary>Says, as a desktop does, how wide the frame is that it has put around a window.</summary>
    public void Frame(nint window, int left, int right, int top, int bottom) => Do(SetProperty(
        connection, window, Atom(connection, "_NET_FRAME_EXTENTS", 0), Atom(connection, "CARDINAL", 0), 32, 0, [left, right, top, bottom], 4));

    public void Minimise(nint window) => Do(Unmap(connection, window));

    public void Restore(nint window) => Do(Map(connection, window));

    /// <summary>The cross in the window's corner.</summary>
    public void Close(nint window)
    {
        var message = new Message
        {
            Type = 33, Window = window, Kind = Atom(connection, "WM_PROTOCOLS", 0), Format = 32, Data = Atom(connection, "WM_DELETE_WINDOW", 0),
        };
        Do(Send(connection, window, 0, 0, ref message));
    }

    private void Do(int _) => Flush(connection, 0);

    public void Dispose()
    {
        CloseDisplay(connection);
        memory.Dispose();
        file.Dispose();
        // It ends by itself, and tidies up, when the last program leaves it.
        if (!server.WaitForExit(TimeSpan.FromSeconds(2)))
            server.Kill();
        server.Dispose();
        Directory.Delete(folder, recursive: true);
    }
}
