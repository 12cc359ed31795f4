/*
 * Runs an Xvfb server for tests and acts as its user and its onlooker. The constructor starts the
 * server, learns its display number, maps the file in which it keeps its picture, and opens a
 * connection as a client. Pixels are read straight from that mapped memory, while mouse, keyboard
 * and window requests go over the connection through Xlib and XTest. These requests end in Do,
 * which waits until the server has dealt with them. Dispose must take it all down in order.
 */
using System.Buffers.Binary;
using System.Diagnostics;
using System.IO.MemoryMappedFiles;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Tolvik.Desktop.Tests;

/// <summary>
/// A screen that only exists in memory, with a mouse and a keyboard: real windows open on it, and what they show can be
/// read. It needs the programs and libraries that .ci/run installs.
/// </summary>
public sealed partial class VirtualScreen : IDisposable
{
    private readonly Process server;
    private readonly string folder = Directory.CreateTempSubdirectory("tolvik-screen").FullName;
    private readonly MemoryMappedFile file;
    private readonly MemoryMappedViewAccessor memory;
    private readonly nint connection;
    /// <summary>
    /// Both in bytes: where the first pixel lies in the file, and how far one row is from the next.
    /// </summary>
    private readonly int first, stride;

    public VirtualScreen(int width = 1280, int height = 1000)
    {
        // With -displayfd the server picks a free display number and writes it to its standard
        // output when it is ready, so several screens can exist side by side. With -fbdir it keeps
        // its picture in a file in the folder.
        server = Process.Start(new ProcessStartInfo("Xvfb", ["-displayfd", "1", "-screen", "0", $"{width}x{height}x24", "-fbdir", folder, "-nolisten", "tcp"])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        // Error output is read away, since a full pipe would stop the server.
        server.BeginErrorReadLine();
        // Waits for the number, and thereby for the server. The file and the connection below
        // depend on that.
        Name = ":" + server.StandardOutput.ReadLine();
        file = MemoryMappedFile.CreateFromFile(Path.Combine(folder, "Xvfb_screen0"), FileMode.Open);
        memory = file.CreateViewAccessor();
        // The file has the XWD format, whose header consists of 32-bit numbers with the highest
        // byte first, so their bytes are turned round here.
        int Header(int field) => BinaryPrimitives.ReverseEndianness(memory.ReadInt32(field * 4));
        (Width, Height, stride) = (Header(4), Header(5), Header(12));
        // The pixels follow the header, whose size is in field 0, and the colour table of field 19
        // entries with 12 bytes each. A header of 100 bytes and 10 entries would put the first
        // pixel at 220.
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

    /// <summary>Red, green and blue from the highest byte down, as in 0xRRGGBB.</summary>
    public int Pixel(int x, int y) => memory.ReadInt32(first + y * stride + x * 4) & 0xFFFFFF;

    /// <summary>
    /// Pixel drops the highest byte, so full opacity is put in here. The caller disposes of the
    /// picture.
    /// </summary>
    public SKBitmap Capture()
    {
        var picture = new SKBitmap(Width, Height);
        for (var y = 0; y < Height; y++)
            for (var x = 0; x < Width; x++)
                picture.SetPixel(x, y, new((uint)Pixel(x, y) | 0xFF000000));
        return picture;
    }

    /// <summary>
    /// Screen -1 stands for the one that the pointer is on.
    /// </summary>
    public void MoveTo(int x, int y) => Do(MoveMouse(connection, -1, x, y, 0));

    public void Press() => Do(SetButton(connection, 1, 1, 0));

    public void Release() => Do(SetButton(connection, 1, 0, 0));

    /// <summary>Letters, digits and spaces, as a child's fingers would enter them.</summary>
    public void Type(string text)
    {
        // The X key symbol of the left shift key.
        var shift = KeyOf(connection, 0xFFE1);
        foreach (var letter in text)
        {
            // For these characters the X key symbol equals the character code. Small and capital
            // letters share a key, so "A" becomes shift down, key down, key up, shift up.
            var key = KeyOf(connection, letter);
            if (char.IsUpper(letter))
                SetKey(connection, shift, 1, 0);
            SetKey(connection, key, 1, 0);
            SetKey(connection, key, 0, 0);
            if (char.IsUpper(letter))
                SetKey(connection, shift, 0, 0);
        }
        // The key events above may still wait in Xlib's buffer; this sends them.
        Do(0);
    }

    /// <summary>The program's window, once it shows one.</summary>
    public nint? Window()
    {
        // Asks for the direct children of the root window. Xlib allocates the list, so it is
        // copied and then freed.
        QueryTree(connection, Root(connection), out _, out _, out var children, out var count);
        var windows = new nint[count];
        if (count > 0)
        {
            Marshal.Copy(children, windows, 0, count);
            Free(children);
        }
        // Map state 2 means that the window can be seen. The width leaves out tiny windows that
        // are not the program's real one.
        foreach (var window in windows)
            if (GetAttributes(connection, window, out var looks) != 0 && looks.MapState == 2 && looks.Width > 100)
                return window;
        return null;
    }

    /// <summary>Gives a window the keyboard, as a desktop does when it opens.</summary>
    public void Focus(nint window) => Do(SetFocus(connection, window, 1, 0));

    public void Resize(nint window, int width, int height) => Do(SetSize(connection, window, width, height));

    /// <summary>The cross in the window's corner.</summary>
    public void Close(nint window)
    {
        // A client message (type 33) that asks the program to close its window, as a window
        // manager would send it. The program can thus end in its own way.
        var message = new Message
        {
            Type = 33, Window = window, Kind = Atom(connection, "WM_PROTOCOLS", 0), Format = 32, Data = Atom(connection, "WM_DELETE_WINDOW", 0),
        };
        Do(Send(connection, window, 0, 0, ref message));
    }

    /// <summary>
    /// The argument is the result of a request that was made already, and is ignored. What counts
    /// is the XSync after it, which sends the buffer and waits; 0 keeps events that have arrived.
    /// </summary>
    private void Do(int _) => Flush(connection, 0);

    /// <summary>
    /// The connection is closed while the server still lives, and the folder is deleted after the
    /// server has exited and the mapping is gone.
    /// </summary>
    public void Dispose()
    {
        CloseDisplay(connection);
        memory.Dispose();
        file.Dispose();
        server.Kill();
        server.WaitForExit();
        server.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// An XEvent as it lies in memory on 64-bit Linux. It has the size of the whole union, since
    /// Xlib expects one, though few fields are set.
    /// </summary>
    [StructLayout(LayoutKind.Explicit, Size = 192)]
    private struct Message
    {
        [FieldOffset(0)] public int Type;
        [FieldOffset(32)] public nint Window;
        [FieldOffset(40)] public nint Kind;
        [FieldOffset(48)] public int Format;
        [FieldOffset(56)] public nint Data;
    }

    /// <summary>
    /// XWindowAttributes on 64-bit Linux. Xlib fills in the whole structure, so the size must stay
    /// 136 even though two fields are read.
    /// </summary>
    [StructLayout(LayoutKind.Explicit, Size = 136)]
    private struct WindowLooks
    {
        [FieldOffset(8)] public int Width;
        [FieldOffset(92)] public int MapState;
    }

    private const string X = "libX11.so.6", Test = "libXtst.so.6";

    [LibraryImport(X, EntryPoint = "XOpenDisplay", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint OpenDisplay(string name);

    [LibraryImport(X, EntryPoint = "XCloseDisplay")]
    private static partial int CloseDisplay(nint display);

    [LibraryImport(X, EntryPoint = "XSync")]
    private static partial int Flush(nint display, int discard);

    [LibraryImport(X, EntryPoint = "XDefaultRootWindow")]
    private static partial nint Root(nint display);

    [LibraryImport(X, EntryPoint = "XQueryTree")]
    private static partial int QueryTree(nint display, nint window, out nint root, out nint parent, out nint children, out int count);

    [LibraryImport(X, EntryPoint = "XGetWindowAttributes")]
    private static partial int GetAttributes(nint display, nint window, out WindowLooks looks);

    [LibraryImport(X, EntryPoint = "XFree")]
    private static partial int Free(nint memory);

    [LibraryImport(X, EntryPoint = "XSetInputFocus")]
    private static partial int SetFocus(nint display, nint window, int revertTo, nint time);

    [LibraryImport(X, EntryPoint = "XResizeWindow")]
    private static partial int SetSize(nint display, nint window, int width, int height);

    [LibraryImport(X, EntryPoint = "XInternAtom", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint Atom(nint display, string name, int onlyIfExists);

    [LibraryImport(X, EntryPoint = "XSendEvent")]
    private static partial int Send(nint display, nint window, int propagate, nint mask, ref Message message);

    [LibraryImport(X, EntryPoint = "XKeysymToKeycode")]
    private static partial byte KeyOf(nint display, nint symbol);

    [LibraryImport(Test, EntryPoint = "XTestFakeMotionEvent")]
    private static partial int MoveMouse(nint display, int screen, int x, int y, nuint delay);

    [LibraryImport(Test, EntryPoint = "XTestFakeButtonEvent")]
    private static partial int SetButton(nint display, uint button, int down, nuint delay);

    [LibraryImport(Test, EntryPoint = "XTestFakeKeyEvent")]
    private static partial int SetKey(nint display, uint key, int down, nuint delay);
}
