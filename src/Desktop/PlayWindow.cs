using System.Diagnostics;
using System.Runtime.InteropServices;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using Tolvik.Engine;
using Vector2 = System.Numerics.Vector2;

namespace Tolvik.Desktop;

/// <summary>The window that a child plays in: its size, its pictures, and the beat of the game.</summary>
public sealed class PlayWindow : Game
{
    private readonly DesktopHost host;
    private readonly GraphicsDeviceManager graphics;
    private readonly Task<RunningGame> starting;
    private readonly DeviceInput device;
    private readonly InputState input = new();
    private readonly FramePacer pacer = new();
    private readonly double pace;
    private RunningGame? game;
    private ScreenKeeper? screen;
    private Vector2 stage;
    private bool hadFrame;

    private PlayWindow(DesktopHost host, Task<RunningGame> starting, double pace)
    {
        (this.host, this.starting, this.pace) = (host, starting, pace);
        device = new();
        IsMouseVisible = true;
        IsFixedTimeStep = false;
        InactiveSleepTime = TimeSpan.Zero;
        Window.Title = "Tolvik";
        Window.AllowUserResizing = true;
        graphics = new(this)
        {
            GraphicsProfile = GraphicsProfile.HiDef,
            PreferredDepthStencilFormat = DepthFormat.None,
        };
        Shape();
    }

    /// <summary>Plays until the window is closed or the game ends itself.</summary>
    /// <param name="start">Makes the game. It is called beside the opening of the window.</param>
    /// <returns>False, with a word on the error output, where there is no screen or nothing to draw with.</returns>
    public static bool Play(Func<IHost, RunningGame> start) => Play(start, pace: 1);

    /// <summary>
    /// Says in the system's own box that the game can't be drawn, since whoever started it by a double click sees no error output. Waits
    /// for the OK, but not without a screen: there no box opens.
    /// </summary>
    public static void Apologise() => Sdl.ShowBox(Sdl.ErrorBox, "Tolvik", """
        Sorry, Tolvik can't open its window.
        It needs OpenGL. A new driver for the graphics card may help.
        """, 0);

    /// <param name="pace">Seconds of the game to a real one: the same frames, sooner, for whoever tests a whole game.</param>
    internal static bool Play(Func<IHost, RunningGame> start, double pace)
    {
        using var host = new DesktopHost();
        using var interrupted = OnSignal(PosixSignal.SIGINT, host);
        using var ended = OnSignal(PosixSignal.SIGTERM, host);
        var starting = Task.Run(() => start(host));
        // Where Windows shows all things larger, it would else have a smaller picture drawn and stretch it.
        Sdl.SetHint("SDL_WINDOWS_DPI_AWARENESS", "system");
        // Else the window library hides the list of Windows from which a Chinese character is picked.
        Sdl.SetHint("SDL_IME_SHOW_UI", "1");
        try
        {
            using var window = new PlayWindow(host, starting, pace);
            if (Sdl.FoundNoScreen)
                throw new NoSuitableGraphicsDeviceException("There is no screen.");
            window.Run();
            return true;
        }
        catch (NoSuitableGraphicsDeviceException none)
        {
            Console.Error.WriteLine($"Tolvik can't open its window; it needs a desktop with OpenGL. {none.Message}");
            starting.GetAwaiter().GetResult().Dispose();
            return false;
        }
    }

    /// <summary>Lets the game end properly when the system stops the program, so that everything is saved.</summary>
    private static PosixSignalRegistration OnSignal(PosixSignal signal, IHost host) => PosixSignalRegistration.Create(signal, context =>
    {
        context.Cancel = true;
        host.Quit();
    });

    private double Now => Stopwatch.GetTimestamp() * pace / Stopwatch.Frequency;

    protected override void LoadContent()
    {
        screen = new(GraphicsDevice, host.Speaker);
        host.Camera = sharpness => game is null ? null : screen.Take(game, sharpness);
        pacer.RefreshRate = Sdl.RefreshRate(Window.Handle);
    }

    protected override void Update(GameTime time)
    {
        if (game == null)
        {
            game = starting.GetAwaiter().GetResult();
            pacer.Restart(Now - FramePacer.Frame);
        }
        Rest();
        if (host.HasQuit)
            Exit();
        if (host.Stage != stage || !hadFrame && Sdl.IsFramed(Window.Handle))
            Shape();
        var view = new StageView(game.StageSize, GraphicsDevice.PresentationParameters.BackBufferWidth, GraphicsDevice.PresentationParameters.BackBufferHeight);
        var frames = pacer.Due(Now);
        for (var i = 0; i < frames; i++)
        {
            device.Fill(input, view);
            game.Frame(input);
        }
        var isNewDevice = host.Speaker.TakeNewDevice();
        if (isNewDevice || pacer.HasStalled)
            game.BringSoundsIntoStep(isNewDevice);
        if (frames == 0 || !screen!.HasNews(game, view, device.TakeExposed()))
            SuppressDraw();
    }

    protected override void Draw(GameTime time)
    {
        screen!.Draw();
        host.Pictures++;
    }

    /// <summary>Sleeps until the next frame is due; as long as the window is put away, time stands still.</summary>
    private void Rest()
    {
        Sleep(pacer.Rest(Now) / pace);
        Sdl.PumpEvents();
        if (!device.Minimized)
            return;
        host.Speaker.Rest(true);
        game!.PutAway.Call(true);
        while (device.Minimized && !host.HasQuit)
        {
            Sleep(0.1);
            Sdl.PumpEvents();
        }
        game.PutAway.Call(false);
        host.Speaker.Rest(false);
        pacer.Restart(Now);
    }

#pragma warning disable RS0030 // The beat of the whole game: here, and only here, its thread sleeps.
    private static void Sleep(double seconds) => Thread.Sleep((int)(seconds * 1000));
#pragma warning restore RS0030

    /// <summary>Gives the window the shape of the stage, as large as the screen allows.</summary>
    private void Shape()
    {
        (stage, hadFrame) = (host.Stage, Sdl.IsFramed(Window.Handle));
        var size = Sdl.LargestWindow(Window.Handle, stage.X / stage.Y);
        (graphics.PreferredBackBufferWidth, graphics.PreferredBackBufferHeight) = size;
        if (GraphicsDevice == null)
            return;
        graphics.ApplyChanges();
        // From where it was moved to, the new shape might hang over the screen's edge.
        Sdl.Centre(Window.Handle, size);
    }

    protected override void Dispose(bool disposing)
    {
        if (disposing)
        {
            game?.Dispose();
            screen?.Dispose();
            device.Dispose();
        }
        // Without OpenGL, MonoGame has closed its window already. To close it again often crashes, and then nobody is told why.
        if (GraphicsDevice != null)
            base.Dispose(disposing);
    }
}
