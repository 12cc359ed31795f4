using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Menus;
using Tolvik.Screens.Startup;
using Tolvik.Stage;

namespace Tolvik.Screens.Tests;

/// <summary>Opens every screen in Chinese. What only play brings up is read in the tests that play it, with the same watch.</summary>
public class ChineseTests
{
    /// <summary>Of players, of the toy games, and of a language that is named in itself.</summary>
    internal static readonly string[] Names = ["Demo", "Mia", "Ana", "Zo", "Toy", "TOY", "Adding", "English"];

    /// <summary>Pages of the gallery are for developers, but those of the accounts show forms that only play brings up.</summary>
    public static TheoryData<string> Scenes =>
    [
        .. from scene in Catalog.Scenes.Values
           let name = scene.Attribute.Name
           where scene.Type.Assembly == typeof(PlanetMenu).Assembly && scene.Attribute is not ToolAttribute
               && (!name.StartsWith("Gallery", StringComparison.Ordinal) || name.StartsWith("Gallery.Account", StringComparison.Ordinal))
           select name,
    ];

    [Theory, MemberData(nameof(Scenes))]
    public async Task No_word_of_a_screen_stays_English(string scene)
    {
        await using var open = await OpenMenu.Start();
        open.Stage.Game.Enter();
        GameUtilTolv.SetSelectedLanguageCode(ChineseWatch.Language);
        UserProfileManager.SetCurrentLoggedInGameCode(open.Demo);
        open.Stage.Open(GameSetting.SCENE_OF_PLAYER_LOGIN).Until(() => FontAssetBundleManager.Instance!.HasChineseFont(), "the letters");
        GameMessageBox.DestroyLastMessageBox();
        var watch = new ChineseWatch(open.Stage, [.. Names, open.Demo]);
        open.Stage.Open(scene).Seconds(4);
        Assert.True(watch.Faults.Count == 0, string.Join('\n', watch.Faults));
    }
}
