using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Menus;

namespace Tolvik.Screens.DevTools;

/// <summary>For the development build: every build of every game by grade, then all other scenes, by name.</summary>
[Tool(Name, "All scenes", "")]
sealed class AllScenesScene : ScreenDesign
{
    public const string Name = ToolScene.List;

    private const string OtherGames = "Other games", Screens = "Screens", Tools = "Tools";
    private static readonly string[] Groups = ["K", "1", "2", "3", "4", "5", "6", OtherGames, Screens, Tools];

    /// <summary>The list opens again where it was left.</summary>
    private static readonly Shared<string> Shown = new(() => Groups[0]);

    protected override void Build()
    {
        const int height = 1480, step = 130;
        Backdrop(Backdrops.Evening());
        IconButton("back", -440, 850, Icon.Back).Calls(static () => Open(
            UserProfileManager.currentPlayerLoginMode == UserProfileManager.PlayerLoginMode.NONE ? GameSetting.SceneOfStart : GameSetting.SceneOfMenu));
        Text("title", "All scenes", -130, 850, Letters.Title, 440);
        Language("EN", 230, GameSetup.LANGUAGE_CODE_OF_ENGLISH_US);
        Language("ZH", 420, GameSetup.LANGUAGE_CODE_OF_SIMPLIFIED_CHINESE);
        foreach (var (i, group) in Groups.Index())
        {
            var isGrade = i < 7;
            var (x, width) = isGrade ? (i * 148 - 444, 136) : ((i - 8) * 346, 334);
            Button("group " + group, x, isGrade ? 725 : 605, group == Shown.Value ? Look.Orange : Look.Purple, group, width, 108).Calls(() => Turn(group));
        }
        using var _ = Inside(ScrollView("scenes", 0, -205, 1040, height));
        var scenes = Catalog.Scenes.Values.Where(scene => scene.Attribute.Index < 0 && scene.Attribute.Name != Name && GroupOf(scene) == Shown.Value);
        foreach (var (i, scene) in scenes.Select(scene => scene.Attribute).Index())
            Button(scene.Name, i % 2 * 510 - 255, (height - step) / 2 - i / 2 * step, scene is PlanetAttribute ? Look.Go : Look.Blue,
                (scene as ToolAttribute)?.Title ?? scene.Name, 490, 110).Calls(() => Open(scene.Name));
    }

    private static string GroupOf(Marked<SceneAttribute> scene) => scene.Attribute switch
    {
        ToolAttribute => Tools,
        PlanetAttribute { Grade: { Length: > 0 } grade } => grade,
        PlanetAttribute => OtherGames,
        _ => scene.Type.Namespace!.StartsWith("Tolvik.Games", StringComparison.Ordinal) ? OtherGames : Screens,
    };

    private static void Turn(string group)
    {
        Shown.Value = group;
        SceneLoader.Reload();
    }

    private static void Open(string scene)
    {
        if (Catalog.Scenes[scene].Attribute is not PlanetAttribute build)
        {
            SceneTransition.Instance.LoadScene(scene);
            return;
        }
        PlanetMenu.HandOver(ChosenDifficulty.NextLevelOf(build.Id), GameSetting.SceneOfMenu);
        AssetBundleDownloaderV2.Instance?.LoadSceneFromPremiumContent(GradeContent.GradeOf(build.Grade), scene, null);
    }

    /// <summary>It takes effect where the game begins.</summary>
    private void Language(string caption, float x, string code) => Button(caption, x, 850, Look.Purple, caption, 170, 110).Calls(() =>
    {
        StoredSettings.SetText(GameUtilTolv.SelectedLanguageKey, code);
        StoredSettings.Delete(GameUtilTolv.LanguageIsGuessedKey);
        Open(GameSetting.SCENE_OF_PLAYER_LOGIN);
    });
}
