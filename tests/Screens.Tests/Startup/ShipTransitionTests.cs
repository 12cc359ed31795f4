using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Stage;

namespace Tolvik.Screens.Tests.Startup;

public class ShipTransitionTests
{
    [Theory]
    [InlineData(0, "ship", 3), InlineData(7, "ship", 3), InlineData(1, "circle", 1)]
    public void The_scene_changes_halfway_and_takes_no_touch_until_the_picture_has_gone(int type, string picture, float half)
    {
        using var stage = new PlayStage().Open("Test.Shore");
        GameSystemDataManagement_Data.data.playerShipType = 2;
        SceneTransitionV4.SceneLoad("Test.Island", type);
        Assert.Contains("\"playerShipType\":2", StoredSettings.GetText(GameSetting.DEV_GAMECODE + "_PlayerInfo"));

        stage.Seconds(half);
        Assert.Equal("Test.Shore", stage.SceneName);
        Assert.Equal([picture], new[] { "ship", "circle" }.Where(name => Finder.Named(name) is not null));
        Assert.Equal(picture == "ship" ? ["ship 2"] : [], SceneTransitionV4.transition.objectShipType.Where(ship => ship.Active).Select(ship => ship.Name));

        var taps = 0;
        stage.Seconds(0.1f).Find("go").Get<Button>().Calls(() => taps++);
        Assert.Equal(("Test.Island", 0), (stage.Tap("go").SceneName, taps));
        stage.Seconds(half).Tap("go");
        Assert.Equal(1, taps);
    }

    [Fact]
    public void A_flight_to_nowhere_ends_in_the_menu()
    {
        using var stage = new PlayStage().Open("Test.Shore");
        // There is no service to ask for a map.
        UserProfileManager.currentPlayerLoginMode = UserProfileManager.PlayerLoginMode.PRACTISE_MODE;
        SceneTransitionV4.SceneLoad("", 0);
        stage.Seconds(7).Tap("Button_OK").Frames(2);
        Assert.Equal((GameSetting.SCENE_OF_PLANET_SELECTION_MENU, false), (stage.SceneName, stage.Shows("Oops!")));
    }
}
