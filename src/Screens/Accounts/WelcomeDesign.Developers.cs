using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Screens.DevTools;
using Tolvik.Screens.DevTools.Consoles;
using Tolvik.Screens.DevTools.QuickTools;

namespace Tolvik.Screens.Accounts;

// The aids of the development build. No other has their controls.
abstract partial class WelcomeDesign
{
    /// <summary>The way to all scenes; and the version, which tells who plays here while it is held and opens the console after many taps.</summary>
    private void DeveloperAids(Label version)
    {
        IconButton("all scenes", -430, 860, Icon.Settings, 140, Tint.Grey).Calls(static () => SceneTransition.Instance.LoadScene(AllScenesScene.Name));

        // A code is longer than a version: it grows to the left.
        (version.Style, version.Width) = (version.Style with { Align = TextAlign.Right, Markup = false }, 1000);
        version.At(20, -925);
        var area = version.Object.Add<BoxCollider>();
        (area.Size, area.Center) = (new(220, 96), new(390, 13));
        version.Object.Add<ScriptVersionNumberGameCodeHack>();
        var console = Templates.Make<DevConsole_LoginMenu>(DevConsole_LoginMenu.Template, Here)!;
        version.Object.Add<EventTrigger>().Clicked.Add(console.TriggerDeveloperConsole);
    }
}
