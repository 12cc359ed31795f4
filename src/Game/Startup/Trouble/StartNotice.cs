using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Startup;

/// <summary>
/// Tells a grown-up what went wrong while the program started. The scenes change below it, and it stays until it is read.
/// </summary>
public sealed class StartNotice : Behaviour
{
    public const string UnreadableSettings = "The file installation.json can't be read. The game plays without its settings.";
    public const string LostData = "The saved players and stars were damaged, so the game begins anew. The damaged file is kept in the data folder.";
    public const string NoService = "The game can't open its saved players and stars. Is the disk full? Games can be played all the same.";

    private const string Template = "Prefabs/StartNotice";

    public Label message;

    /// <param name="trouble">One of the texts above.</param>
    public static void Show(string trouble) => Templates.Make<StartNotice>(Template)!.message.ShowTerm(trouble);

    protected override void OnCreated() => SceneLoader.KeepAcrossScenes(Object);

    [Template(Template)]
    private sealed class Design : GameDesign
    {
        private const string Layer = "StartNotice";

        protected override void Build()
        {
            Here.Layer = Layer;
            Here.Add<InterfaceRoot>();
            var camera = Part<Camera>("camera");
            (camera.Layers, camera.Order) = ([Layer], int.MaxValue);
            // The longest text sets the height.
            var dialog = Dialog("notice", "For grown-ups", LostData, GameSetup.UI_PANEL_DEPTH_OF_POP_UP_MESSAGE_BOX, ("OK", Look.Go)).Calls(Here.Destroy);
            Here.Add<StartNotice>().message = dialog.Message;
        }
    }
}
