/*
 * Opens the game in a real window and measures its start, memory, processor use and loading times.
 * One Open creates the window on a data folder; the other first writes the service's settings into
 * that folder, then signs in the demo player and stops in the menu. The Measure methods load
 * scenes, let the window run until a condition holds, and hand the figures to Report. UntilDrawn
 * waits for a fresh picture and AtRest for settled memory, and OlderMenus uses Open and AtRest
 * too.
 */
using System.Diagnostics;
using System.Text.Json;
using Tolvik.Stage;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Screens.Menus;
using Tolvik.Service;

namespace Tolvik.Bench;

/// <summary>
/// The game in its real window, played from inside this process. The bench's own memory comes on top, so only differences are
/// told; and nothing is compiled ahead here, so a first time takes longer than in the built program.
/// </summary>
internal static class InWindow
{
    private const string Menu = GameSetting.SCENE_OF_PLANET_SELECTION_MENU;

    /// <summary>
    /// The working set is that of the whole process, in decimal megabytes: 250,000,000 bytes read
    /// as 250.
    /// </summary>
    private static double Megabytes => Environment.WorkingSet / 1e6;

    public static void MeasureLogin()
    {
        using var folder = new TemporaryFolder();
        using var window = Open(folder, scene: null);
        // The watch restarts on each pass that still finds the splash, so it ends up counting from
        // the start of the last such pass. The length of the splash itself stays out of the
        // figure.
        var (splash, sinceSplash) = (SceneLoader.NameOf(0), Stopwatch.StartNew());
        while (SceneLoader.ActiveName == splash)
        {
            sinceSplash.Restart();
            window.Seconds(0);
        }
        // A button can exist before it has been drawn, so the time runs on until one more picture
        // is out.
        window.Until(static () => Finder.First<Button>() is not null, "a button");
        UntilDrawn(window);
        Report.Line("The first screen of a new folder, after the splash", sinceSplash.Elapsed.TotalSeconds, "s", 0.3);

        SceneLoader.Load("Gallery.AccountParentHub");
        window.Seconds(1).Tap(window.Find("country")).Seconds(1).Press(new System.Numerics.Vector2(0, -300));
        var (place, pictures, dragging) = (window.Screen.PlaceOf(window.Window), window.Pictures, Stopwatch.StartNew());
        window.Meanwhile(() =>
        {
            // Up and down at an even speed, since a list that stands isn't drawn.
            for (; dragging.Elapsed.TotalSeconds < 5; Thread.Sleep(2))
            {
                // A triangle wave with a period of one second: 0.65 of the window's height at 0 s,
                // 0.35 at 0.5 s and 0.65 again at 1 s. The pointer so moves 0.6 of the height each
                // second without a jump.
                var height = 0.35 + 0.6 * Math.Abs(dragging.Elapsed.TotalSeconds % 1 - 0.5);
                window.Screen.MoveTo(place.Left + place.Width / 2, place.Top + (int)(place.Height * height));
            }
        });
        // Divided by the time that really passed, since the drag may end a little after its five
        // seconds.
        Report.Line("The country list, dragged: pictures drawn", (window.Pictures - pictures) / dragging.Elapsed.TotalSeconds, "a second");
    }

    public static async Task MeasureMenu()
    {
        using var folder = new TemporaryFolder();
        var planets = PlanetCatalog.Planned;
        await using var service = await LocalService.Start(new() { DataFolder = folder.Path, Planets = planets });
        using var window = Open(folder, service);
        // The baseline is read in the menu as Open left it, before the longer list goes in; both
        // later memory figures are differences from it.
        var before = AtRest(window);
        SceneLoader.Load(Menu);
        // The new scene has to be running before its PlanetMenu can be found; the next line relies
        // on a result that isn't null.
        window.Seconds(0);
        Finder.First<PlanetMenu>()!.planetList = PlanetCatalog.ListingsOf(planets);
        window.WaitForPlay();
        Report.Line($"The menu with {planets.Count} planets, above that with {PlanetCatalog.All.Count}", AtRest(window) - before, "MB", 15);
        for (var grade = 0; grade < PlanetTree.Grades; grade++)
        {
            UserInformationWindow.mUserInfo!.CreateTopicListGrade(grade);
            window.Seconds(1);
        }
        // Still measured against the first baseline, so this figure contains the one reported
        // above it.
        Report.Line("  after a look at every grade", AtRest(window) - before, "MB");

        // Until the runtime has compiled what runs often.
        window.Meanwhile(static () => Thread.Sleep(TimeSpan.FromSeconds(10)));
        // Processor time of all threads over the time that passed: 0.3 s used in 10 s gives 3 %.
        // Several busy threads could bring it above 100.
        var (used, resting) = (Environment.CpuUsage.TotalTime, Stopwatch.StartNew());
        window.Meanwhile(static () => Thread.Sleep(TimeSpan.FromSeconds(10)));
        Report.Line("  once it stands still", (Environment.CpuUsage.TotalTime - used) / resting.Elapsed * 100, "% of a core", 3);
    }

    public static async Task MeasureHub()
    {
        using var folder = new TemporaryFolder();
        await using var service = await LocalService.Start(new() { DataFolder = folder.Path, IsDevelopment = true });
        new RichPlayer(service).Furnish();
        using var window = Open(folder, service);
        // Each round goes back to the menu, so that every load of the hub starts from the same
        // place. The seconds are taken before that way back and don't include it.
        var builds = Enumerable.Range(0, 6).Select(_ =>
        {
            var loading = Stopwatch.StartNew();
            SceneLoader.Load(GameSetting.SCENE_OF_HUB);
            // The scene's name alone isn't enough: the station has to be built as well, and then
            // drawn.
            window.Until(static () => SceneLoader.ActiveName == GameSetting.SCENE_OF_HUB && Station.IsBuilt, "the hub");
            UntilDrawn(window);
            var seconds = loading.Elapsed.TotalSeconds;
            window.Seconds(1);
            SceneLoader.Load(Menu);
            window.Seconds(0).WaitForPlay();
            return seconds;
        }).ToArray();
        // The first round, which loads everything cold, is left out; of the other five the median
        // is the third in order.
        Report.Line("The hub, from loading to its picture, with all its calls", builds[1..].Median(), "s", 0.5);
    }

    public static RealWindow Open(TemporaryFolder folder, string? scene)
    {
        // Makes OpenAL Soft play into nothing, so that no sound device is needed. It has to be set
        // before the window is created. The caller disposes the window.
        RealWindow.SetEnvironment("ALSOFT_DRIVERS", "null");
        return new(new(), folder.Path, scene);
    }

    /// <summary>In the menu, as the demo player.</summary>
    public static RealWindow Open(TemporaryFolder folder, LocalService service)
    {
        // The window reads its folder when it opens, so the settings that lead to this service
        // have to lie there first.
        File.WriteAllText(folder.File("installation.json"), JsonSerializer.Serialize(service.GameSettings));
        var window = Open(folder, "Gallery.AccountLoading");
        UserProfileManager.SetCurrentLoggedInGameCode(service.Secrets.DevelopmentGameCode);
        SceneLoader.Load(Menu);
        window.Seconds(0).WaitForPlay();
        return window;
    }

    public static void UntilDrawn(RealWindow window)
    {
        // Counts from the moment of the call: pictures drawn earlier don't satisfy the wait.
        var pictures = window.Pictures;
        window.Until(() => window.Pictures > pictures, "a picture");
    }

    /// <summary>Megabytes, once the menu stands still and has given back what it can.</summary>
    public static double AtRest(RealWindow window)
    {
        window.Seconds(17);
        return Megabytes;
    }
}
