using System.Runtime.InteropServices;

namespace Tolvik.Stage;

/// <summary>The calls by which a virtual screen is asked and worked.</summary>
public static partial class X11
{
    [StructLayout(LayoutKind.Explicit, Size = 192)]
    public struct Message
    {
        [FieldOffset(0)] public int Type;
        [FieldOffset(32)] public nint Window;
        [FieldOffset(40)] public nint Kind;
        [FieldOffset(48)] public int Format;
        [FieldOffset(56)] public nint Data;
    }

    [StructLayout(LayoutKind.Explicit, Size = 136)]
    public struct WindowLooks
    {
        [FieldOffset(0)] public int Left;
        [FieldOffset(4)] public int Top;
        [FieldOffset(8)] public int Width;
        [FieldOffset(12)] public int Height;
        [FieldOffset(92)] public int MapState;
    }

    private const string X = "libX11.so.6", Test = "libXtst.so.6";

    [LibraryImport(X, EntryPoint = "XOpenDisplay", StringMarshalling = StringMarshalling.Utf8)]
    public static partial nint OpenDisplay(string name);

    [LibraryImport(X, EntryPoint = "XCloseDisplay")]
    public static partial int CloseDisplay(nint display);

    [LibraryImport(X, EntryPoint = "XSync")]
    public static partial int Flush(nint display, int discard);

    [LibraryImport(X, EntryPoint = "XDefaultRootWindow")]
    public static partial nint Root(nint display);

    [LibraryImport(X, EntryPoint = "XQueryTree")]
    public static partial int QueryTree(nint display, nint window, out nint root, out nint parent, out nint children, out int count);

    [LibraryImport(X, EntryPoint = "XGetWindowAttributes")]
    public static partial int GetAttributes(nint display, nint window, out WindowLooks looks);

    [LibraryImport(X, EntryPoint = "XFree")]
    public static partial int Free(nint memory);

    [LibraryImport(X, EntryPoint = "XSetInputFocus")]
    public static partial int SetFocus(nint display, nint window, int revertTo, nint time);

    [LibraryImport(X, EntryPoint = "XMoveResizeWindow")]
    public static partial int SetPlace(nint display, nint window, int left, int top, int width, int height);

    [LibraryImport(X, EntryPoint = "XMapWindow")]
    public static partial int Map(nint display, nint window);

    [LibraryImport(X, EntryPoint = "XUnmapWindow")]
    public static partial int Unmap(nint display, nint window);

    [LibraryImport(X, EntryPoint = "XInternAtom", StringMarshalling = StringMarshalling.Utf8)]
    public static partial nint Atom(nint display, string name, int onlyIfExists);

    [LibraryImport(X, EntryPoint = "XChangeProperty")]
    public static partial int SetProperty(nint display, nint window, nint name, nint kind, int bits, int mode, nint[] numbers, int count);

    [LibraryImport(X, EntryPoint = "XSendEvent")]
    public static partial int Send(nint display, nint window, int propagate, nint mask, ref Message message);

    [LibraryImport(X, EntryPoint = "XLoadQueryFont", StringMarshalling = StringMarshalling.Utf8)]
    public static partial nint Font(nint display, string name);

    [LibraryImport(X, EntryPoint = "XKeysymToKeycode")]
    public static partial byte KeyOf(nint display, nint symbol);

    [LibraryImport(Test, EntryPoint = "XTestFakeMotionEvent")]
    public static partial int MoveMouse(nint display, int screen, int x, int y, nuint delay);

    [LibraryImport(Test, EntryPoint = "XTestFakeButtonEvent")]
    public static partial int SetButton(nint display, uint button, int down, nuint delay);

    [LibraryImport(Test, EntryPoint = "XTestFakeKeyEvent")]
    public static partial int SetKey(nint display, uint key, int down, nuint delay);
}
