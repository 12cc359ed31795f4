using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Game.Menus;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Startup;

/// <summary>Shows the planets one at a time, with what the player has earned on each, and opens their games.</summary>
public sealed class SceneList : Behaviour
{
    public const int Levels = 5, RowStep = 126;

    public PlayerProgress progress;
    public Label playerName, coins, starCount, grade, title, skill;
    public Sprite planet, previous, next;
    public Animator arrival;
    public SceneObject[] stars;
    public SceneObject chosenMark;

    /// <summary>A row of the chosen planet and those around it, each with the number of its stars.</summary>
    public Sprite[] smallPlanets;
    public Label[] smallStars;

    private int chosen;

    private static IReadOnlyList<PlanetEntry> Planets => PlanetCatalog.All;

    private int FirstOfRow => chosen - chosen % smallPlanets.Length;

    public void ClickToTurn(int way)
    {
        if (Planets.Count > 0)
            Choose(Beside(way));
    }

    public void ClickToChoose(int placeInRow) => Choose(FirstOfRow + placeInRow);

    public void ClickToPlay()
    {
        if (Planets.Count > 0)
            Open(Planets[chosen].SceneName);
    }

    /// <summary>Opens any scene; a planet's at the first level whose star is still to be earned.</summary>
    public static void Open(string scene)
    {
        if (Catalog.Scenes[scene].Attribute is not PlanetAttribute build)
        {
            SceneTransition.Instance.LoadScene(scene);
            return;
        }
        StoredSettings.SetText("playerSelectedDiff", $"{Math.Min(PlayerProgress.StarsOn(build.Id) + 1, Levels)}");
        StoredSettings.SetInt("flashNewStar", 1);
        PlanetDisplayAndSelect.planetTouchedID = int.Parse(build.Id);
        DataManager.selectedGameMode = DataManager.GameMode.NORMAL;
        // Never the hub, whichever name the list answers to: a game opened from there is a daily mission.
        DataManager.selectedPlanetSceneName = DataManager.fromSceneInDailyMission = GameSetting.SCENE_OF_PLANET_SELECTION_MENU;
        AssetBundleDownloaderV2.Instance?.LoadSceneFromPremiumContent(GradeContent.GradeOf(build.Grade), scene, null);
    }

    protected override void Start()
    {
        // A game may have been left while it was paused.
        GameClock.Scale = 1;
        AudioSettingManager.SetUpAllToFollowAudioSettings();
        if (SceneLoader.ActiveName == GameSetting.SCENE_OF_PLAYER_LOGIN)
            RestoreLanguage();
        AssetBundleDownloaderV2.Instance!.onLastSelectedSceneNameLoaded = OnOpeningComplete;
        progress.Changed = Show;
        chosen = Math.Max(0, Planets.ToList().FindIndex(each => each.Id == $"{PlanetDisplayAndSelect.planetTouchedID}"));
        Show();
    }

    protected override void OnDestroyed() => progress.Changed = null;

    /// <summary>PLAY never ends without a game or a word.</summary>
    private static void OnOpeningComplete(bool success, string message)
    {
        if (!success && !GameMessageBox.HasMessageBox())
            TolvikGameUtility.ShowGameMessageBox("Download Failed", "The premium content downloading was unsuccessful. Please try again.", true);
    }

    /// <summary>The language of the last time; English for now where its letters can't be had.</summary>
    private void RestoreLanguage()
    {
        GameUtilTolv.SetSelectedLanguageCode(TolvikGameUtility.GetSelectedLanguageCode());
        var fonts = FontAssetBundleManager.Instance!;
        fonts.Initialize(isReady =>
        {
            if (isReady)
                Rewrite(true);
            else
                fonts.DownloadChineseFont(Rewrite);
        });

        void Rewrite(bool hasLetters)
        {
            if (!hasLetters)
                Localiser.Language = Localiser.TermLanguage;
            fonts.RefreshAllLocalizedText();
            if (this.Exists())
                Show();
        }
    }

    private int Beside(int way) => (chosen + way + Planets.Count) % Planets.Count;

    private void Choose(int index)
    {
        chosen = index;
        Show();
        arrival.Play("Arrive", 0);
    }

    private void Show()
    {
        var profile = PlayerProgress.Profile;
        playerName.Text = profile?.first_name ?? "";
        coins.Text = profile?.coin ?? "0";
        starCount.Text = $"{profile?.total_best_stars ?? 0}";
        if (Planets.Count == 0)
            return;
        var shown = Planets[chosen];
        grade.Text = shown.Grade == "K" ? Localiser.Translate("Kindergarten") : Localiser.Translate("Grade {0}").Replace("{0}", shown.Grade);
        title.ShowTerm(shown.Title);
        skill.ShowTerm(shown.Skill);
        planet.Picture = PlanetArt.Of(shown, planet.Width);
        previous.Picture = PlanetArt.Of(Planets[Beside(-1)], previous.Width);
        next.Picture = PlanetArt.Of(Planets[Beside(1)], next.Width);
        for (var i = 0; i < stars.Length; i++)
            stars[i].Active = i < PlayerProgress.StarsOn(shown.Id);
        ShowRow();
    }

    private void ShowRow()
    {
        var count = Math.Min(smallPlanets.Length, Planets.Count - FirstOfRow);
        for (var i = 0; i < smallPlanets.Length; i++)
        {
            var small = smallPlanets[i];
            small.Object.Active = i < count;
            if (i >= count)
                continue;
            small.At((i - (count - 1) / 2f) * RowStep, 0).Picture = PlanetArt.Of(Planets[FirstOfRow + i], small.Width);
            smallStars[i].Text = $"{PlayerProgress.StarsOn(Planets[FirstOfRow + i].Id)}";
        }
        chosenMark.LocalPosition = smallPlanets[chosen - FirstOfRow].Object.LocalPosition;
    }
}
