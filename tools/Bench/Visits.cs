/*
 * Plays the built program through a virtual screen and reports how its memory grows over twenty
 * visits to the hub. Prepare first fills the houses and walks the same way on a PlayStage, which
 * yields the places to tap; its service and stage are gone before the program starts on the same
 * folder. All later figures are differences from the memory in the menu, so that one is read
 * first.
 */
using System.Numerics;
using Tolvik.Game.Core;
using Tolvik.Screens.Hub;
using Tolvik.Screens.Menus;
using Tolvik.Service;
using Tolvik.Stage;

namespace Tolvik.Bench;

/// <summary>The built program's memory while a mouse leads it from the menu to the hub and back, in real time.</summary>
internal static class Visits
{
    private const string Menu = GameSetting.SCENE_OF_PLANET_SELECTION_MENU;
    private const int Count = 20;

    /// <summary>Seconds that surely cover the landing, and a walk past all houses.</summary>
    private const double Landing = 9, Walk = 12;

    public static async Task Measure()
    {
        using var folder = new TemporaryFolder();
        var (hubButton, ship, map, toHouse) = await Prepare(folder);
        using var screen = new VirtualScreen();
        using var program = new PlayedProgram(screen, folder.Path, Menu);
        // Places count from the middle of the screen, with y upwards and a height of 1920. On a
        // screen 960 high the scale is 0.5, so (400, -660) lies 200 pixels right of the middle and
        // 810 from the top.
        void Press(Vector2 place, double held, double then)
        {
            var scale = screen.Height / 1920f;
            screen.MoveTo((int)(screen.Width / 2 + place.X * scale), (int)(screen.Height / 2 - place.Y * scale));
            Thread.Sleep(100);
            screen.Press();
            Thread.Sleep(TimeSpan.FromSeconds(held));
            screen.Release();
            Thread.Sleep(TimeSpan.FromSeconds(then));
        }

        void Tap(Vector2 place, double then) => Press(place, 0.15, then);

        // Looks before it taps, so nothing is tapped if the state is already there. After 100 taps
        // without success the next one throws.
        void TapUntil(Vector2 place, Func<bool> hasWorked)
        {
            for (var taps = 0; !hasWorked(); taps++)
                Tap(taps < 100 ? place : throw new TimeoutException($"Nothing comes of tapping at {place}"), 0.2);
        }

        BuiltProgram.UntilSeen(program, BuiltProgram.IsPlayReady);
        Thread.Sleep(TimeSpan.FromSeconds(15));
        var inMenu = program.Memory;
        void Tell(string what) => Report.Line(what, (program.Memory - inMenu) / 1e6, "MB", 40);
        Tap(hubButton, Landing);
        Tell("The hub, above the menu");
        for (var visit = 2; visit <= Count; visit++)
        {
            // Ship and button take a tap only when they have arrived.
            TapUntil(ship, () => BuiltProgram.IsPlayReady(screen));
            // PLAY vanishing shows that the tap on the hub button worked. Each pass thus starts
            // and ends in the hub, where the taps after the loop need to be.
            TapUntil(hubButton, () => !BuiltProgram.IsPlayReady(screen));
            // Reports visits 5, 10, 15 and 20, each after the landing has had its time.
            if (visit % 5 == 0)
            {
                Thread.Sleep(TimeSpan.FromSeconds(Landing));
                Tell($"  at visit {visit}");
            }
        }
        Tap(map, 2);
        Tap(toHouse, 3);
        Press(Station.Ground, Walk, 1);
        Tell("  after walking past four full houses");
        program.End();
    }

    /// <summary>Fills the demo player's houses, and goes the way once without a window to see where the controls are.</summary>
    private static async Task<(Vector2, Vector2, Vector2, Vector2)> Prepare(TemporaryFolder folder)
    {
        await using var service = await LocalService.Start(new() { DataFolder = folder.Path, IsDevelopment = true });
        new RichPlayer(service).Furnish();
        using var stage = new PlayStage(dataFolder: folder.Path, settings: service.GameSettings);
        stage.Game.Enter();
        UserProfileManager.SetCurrentLoggedInGameCode(service.Secrets.DevelopmentGameCode);
        Vector2 Place(string name) => stage.PlaceOf(stage.Find(name));
        stage.Open(Menu).WaitForPlay();
        var hubButton = Place("hub");
        stage.Tap(hubButton).Seconds(15);
        // Controls can be found only where they are shown: ship and map after the hub has opened,
        // the button to the house after the tap on the map.
        var (ship, map) = (Place("ship"), Place("map"));
        stage.Tap(map).Seconds(2);
        return (hubButton, ship, map, Place($"to {HubRoom.Building1}"));
    }
}
