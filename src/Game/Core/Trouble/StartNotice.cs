using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Core;

/// <summary>
/// Tells a grown-up what went wrong with the data folder or the service, each thing once. The scenes change below it, and it stays until it is read.
/// </summary>
public sealed class StartNotice : Behaviour
{
    public const string UnreadableSettings = "The file installation.json can't be read. The game plays without its settings.";
    public const string LostData = "The saved players and stars were damaged or missing, so the game starts over. What is left is kept in this folder:";
    public const string NoService = "The game can't open its saved players and stars, but it keeps trying. Is another program using them, the disk full, or this folder write-protected?";
    public const string LaterVersion = "A newer Tolvik saved the players and stars, so this one leaves them alone. Please play with the newer one.";
    public const string Mended = "A saved file was damaged or missing, so the game goes on with its last good copy.";
    public const string LostFile = "A saved file was damaged or missing, so the game goes on without it. What is left is kept in this folder:";
    public const string LostKeys = "The game lost its keys and made new ones. Stars are safe, but settings and children's passwords must be set again.";
    public const string CannotSave = "The game can't save just now. What was saved is safe. Is the disk full, or this folder write-protected?";
    public const string BrokenClasses = "The teacher's file classes.json has a mistake, so the classes stay as they were. Please look here:";

    public const string BrokenJoin = "The folder \"join\" can't be read, so the game plays without it. Please copy it here again. Then start the game again.";
    public const string ServiceIsAway = "The computer with the players doesn't answer. Is it on? If its address has changed, copy its folder \"join\" here again. Then start the game again. Your results are kept.";
    public const string NoPlayerYet = "The computer that keeps the players doesn't answer. Please switch it on. Then press PLAY.";
    public const string OtherService = "This is not the computer that the game knows. Your results are kept. Please copy its folder \"join\" here again. Then start the game again.";
    public const string WrongClock = "The date or time of this computer is wrong, so the game can't connect safely. Please set it. Your results are kept.";
    public const string RefusedKeys = "The computer with the players refuses this game. Please copy its folder \"join\" here again. Then start the game again. Your results are kept.";

    private const string Template = "Prefabs/StartNotice", DetailedTemplate = "Prefabs/StartNotice_Detailed";

    /// <summary>Notices about the data folder. Below each of them stands where the folder is.</summary>
    private static readonly string[] AboutDataFolder = [LostData, NoService, LostFile, CannotSave];

    private static readonly Shared<List<(string Text, FormattableString? Detail, DateTime SavedAt)>> Troubles = new(() => []);
    private static readonly Shared<int> Read = new(() => 0);

    public Label message;
    public Label? detail;

    public static string TextFor(StorageTrouble trouble) => trouble switch
    {
        StorageTrouble.Mended => Mended,
        StorageTrouble.FileLost => LostFile,
        StorageTrouble.PlayersLost => LostData,
        StorageTrouble.KeysLost => LostKeys,
        _ => CannotSave,
    };

    /// <summary>For a service without a window: one that speaks of the folder ends with its name.</summary>
    public static string LineFor(StorageTrouble trouble, string folder)
    {
        var text = TextFor(trouble);
        return AboutDataFolder.Contains(text) ? $"{text} {Path.GetFullPath(folder)}" : text;
    }

    /// <param name="trouble">One of the texts above. It waits while another is being read.</param>
    /// <param name="detail">Stands below it.</param>
    /// <param name="savedAt">Of the file with this mistake: after another save it is told again, even in the same words.</param>
    public static void Show(string trouble, FormattableString? detail = null, DateTime savedAt = default)
    {
        if (AboutDataFolder.Contains(trouble))
            detail = $"{Path.GetFullPath(DataFiles.Folder)}";
        if (Troubles.Value.Exists(known => known.Text == trouble && $"{known.Detail}" == $"{detail}" && known.SavedAt == savedAt))
            return;
        // The same full disk, which was told with its worse outcome.
        if (trouble == CannotSave && Troubles.Value.Exists(static known => known.Text == NoService))
            return;
        Troubles.Value.Add((trouble, detail, savedAt));
        if (Troubles.Value.Count == Read.Value + 1)
            ShowNext();
    }

    private static void ShowNext()
    {
        var (text, detail, _) = Troubles.Value[Read.Value];
        var notice = Templates.Make<StartNotice>(detail is null ? Template : DetailedTemplate)!;
        notice.message.ShowTerm(text);
        notice.ShowDetail();
    }

    private void Close()
    {
        Object.Destroy();
        if (++Read.Value < Troubles.Value.Count)
            ShowNext();
    }

    /// <summary>At the program's start the language may come later than the notice.</summary>
    private void ShowDetail()
    {
        if (Troubles.Value[Read.Value].Detail is { } words)
            detail?.Text = Localiser.TranslateAround(words);
    }

    protected override void OnCreated()
    {
        SceneLoader.KeepAcrossScenes(Object);
        Localiser.LanguageChanged.Add(ShowDetail);
    }

    protected override void OnDestroyed() => Localiser.LanguageChanged.Remove(ShowDetail);

    [Template(Template)]
    private class Design : GameDesign
    {
        private const string Layer = "StartNotice";

        protected override void Build()
        {
            Here.Layer = Layer;
            Here.Add<InterfaceRoot>();
            var camera = Part<Camera>("camera");
            (camera.Layers, camera.Order) = ([Layer], int.MaxValue);
            BuildDialog(Here.Add<StartNotice>());
        }

        /// <summary>The longest text sets the height.</summary>
        protected virtual void BuildDialog(StartNotice notice) => BuildDialog(notice, ServiceIsAway);

        protected void BuildDialog(StartNotice notice, string room) =>
            notice.message = Dialog("notice", "For grown-ups", room, GameSetup.UI_PANEL_DEPTH_OF_POP_UP_MESSAGE_BOX, ("OK", Look.Go))
                .Calls(notice.Close).Message;
    }

    [Template(DetailedTemplate)]
    private sealed class DetailedDesign : Design
    {
        protected override void BuildDialog(StartNotice notice)
        {
            const int high = 290;
            // Empty lines keep its room free.
            BuildDialog(notice, NoService + "\n\n\n\n\n.");
            var (message, bottom) = (notice.message, notice.message.Object.Y - notice.message.Height);
            message.ShowTerm(BrokenClasses);
            using (Inside(message.Object.Parent!))
                notice.detail = Text("Detail", "", 0, bottom + high / 2f, Letters.Body with { Size = 44, Markup = false }, message.Width, high);
        }
    }
}
