/*
 * Queues trouble texts and shows them one at a time in a dialog. Show adds a text to the shared
 * list, and Read counts those already closed, so the entry at index Read is the one on screen.
 * Close destroys the notice and opens the next while any wait. The nested Design builds the
 * template from which each notice is made.
 */
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Startup;

/// <summary>
/// Tells a grown-up what went wrong with the data folder, each thing once. The scenes change below it, and it stays until it is read.
/// </summary>
public sealed class StartNotice : Behaviour
{
    public const string UnreadableSettings = "The file installation.json can't be read. The game plays without its settings.";
    public const string LostData = "The saved players and stars were damaged, so the game begins anew. The damaged file is kept in the data folder.";
    public const string NoService = "The game can't open its saved players and stars. Is the disk full? It keeps trying, and nothing is lost.";
    public const string LaterVersion = "A newer Tolvik saved the players and stars, so this one leaves them alone. Please play with the newer one.";
    public const string Mended = "A saved file was damaged or missing, so the game goes on with its last good copy.";
    public const string LostFile = "A saved file was damaged, so the game goes on without it. The damaged file is kept in the data folder.";
    public const string LostKeys = "The game lost its keys and made new ones. Stars are safe, but settings and children's passwords must be set again.";
    public const string CannotSave = "The game can't save just now. Is the disk full? What was saved is safe, and saving goes on when there is room.";

    private const string Template = "Prefabs/StartNotice";

    /// <summary>
    /// Entries stay after they are closed, which is how Show recognises a text that was already
    /// told.
    /// </summary>
    private static readonly Shared<List<string>> Troubles = new(() => []);
    private static readonly Shared<int> Read = new(() => 0);

    public Label message;

    /// <summary>
    /// Any value without a line of its own gets the text about saving.
    /// </summary>
    public static string TextFor(StorageTrouble trouble) => trouble switch
    {
        StorageTrouble.Mended => Mended,
        StorageTrouble.FileLost => LostFile,
        StorageTrouble.PlayersLost => LostData,
        StorageTrouble.KeysLost => LostKeys,
        _ => CannotSave,
    };

    /// <param name="trouble">One of the texts above. It waits while another is being read.</param>
    public static void Show(string trouble)
    {
        if (Troubles.Value.Contains(trouble))
            return;
        Troubles.Value.Add(trouble);
        // True only when no other notice is open. The first text gives 1 == 0 + 1 and is shown; a
        // second one, added meanwhile, gives 2 against 1 and is left for Close.
        if (Troubles.Value.Count == Read.Value + 1)
            ShowNext();
    }

    private static void ShowNext() => Templates.Make<StartNotice>(Template)!.message.ShowTerm(Troubles.Value[Read.Value]);

    private void Close()
    {
        Object.Destroy();
        // With two texts, the first closing makes Read 1 and shows entry 1. The second makes it 2
        // and shows nothing, so the next new text opens at once.
        if (++Read.Value < Troubles.Value.Count)
            ShowNext();
    }

    protected override void OnCreated() => SceneLoader.KeepAcrossScenes(Object);

    [Template(Template)]
    private sealed class Design : GameDesign
    {
        private const string Layer = "StartNotice";

        protected override void Build()
        {
            Here.Layer = Layer;
            Here.Add<InterfaceRoot>();
            // This camera draws only the notice's own layer, and its highest order puts it above
            // the scene's cameras.
            var camera = Part<Camera>("camera");
            (camera.Layers, camera.Order) = ([Layer], int.MaxValue);
            var notice = Here.Add<StartNotice>();
            // The longest text sets the height.
            notice.message = Dialog("notice", "For grown-ups", LostKeys, GameSetup.UI_PANEL_DEPTH_OF_POP_UP_MESSAGE_BOX, ("OK", Look.Go))
                .Calls(notice.Close).Message;
        }
    }
}
