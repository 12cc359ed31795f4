using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Startup.Older.FirstGeneration;

// How the oldest scenes open the next one: by name, without a transition.

/// <summary>Opens its scene when the space bar is pressed.</summary>
public sealed class LoadingScreen : Behaviour
{
    public string levelToLoad = "";
    public SceneObject? backGround, text, progressBar;

    protected override void Update()
    {
        if (Keys.Pressed(Key.Space))
            SceneLoader.Load(levelToLoad);
    }
}

public sealed class LoadingScreenV2 : Behaviour
{
    public string _LevelToLoad = "";
    public bool finishTalking;

    public void LoadMF() => After(0.01f, () => SceneLoader.Load(_LevelToLoad));
}

public sealed class LoadLevel : Behaviour
{
    public string levelName = "";

    public void LoadIt() => SceneLoader.Load(levelName);
}

public sealed class ResetLevel : Behaviour
{
    public void Reset() => SceneLoader.Reload();
}

/// <summary>Opens the tutorial the first time on this device, and the level itself ever after.</summary>
public sealed class LoadTut : Behaviour
{
    private const string RunsKey = "savedFirstRun";

    private static readonly Shared<int> Runs = new(() => 0);

    public string levelName = "", tutLevelName = "";

    /// <summary>How often a level was opened this way.</summary>
    public static int firstRun
    {
        get => Runs.Value;
        set => Runs.Value = value;
    }

    public void LoadTheTutorial()
    {
        var isFirst = firstRun == 0;
        StoredSettings.SetInt(RunsKey, ++firstRun);
        SceneLoader.Load(isFirst ? tutLevelName : levelName);
        GameLog.Debug((isFirst ? "Its the first time" : "Its not the first time") + firstRun);
    }

    protected override void Start() => firstRun = StoredSettings.GetInt(RunsKey);
}

/// <summary>Turns the pages of a tutorial, each with its arrow, and opens the level behind the last.</summary>
public sealed class TutMenu : Behaviour
{
    public Picture[] tutSprites = [];
    public int pageNum = 1, oneBeforeLastPage = 4;
    public string levelName = "";
    public SceneObject Tutpage;
    public SceneObject[] Arrows = [];

    public void NextOne()
    {
        if (pageNum >= oneBeforeLastPage)
        {
            SceneLoader.Load(levelName);
            return;
        }
        Tutpage.Get<Sprite>().Picture = tutSprites[pageNum];
        Arrows[pageNum].Show();
        if (pageNum is >= 1 and <= 3)
            Arrows[pageNum - 1].Hide();
        if (pageNum is 1 or 2)
            GameLog.Debug($"{pageNum}");
        pageNum++;
    }
}

/// <summary>For developers: lets the first downloader fetch all games.</summary>
public sealed class TestAssetBundleDownloader : Behaviour
{
    protected override void Start() => After(3, () =>
    {
        GameLog.Debug("DownloadPremiumContent");
        var downloader = AssetBundleDownloader.Instance!;
        downloader.DownloadPremiumContent(true);
        downloader.onDownloadingPremiumContentProgressUpdated = _ => { };
        downloader.onDownloadingPremiumContentCompleted = (_, _) => { };
    });
}
