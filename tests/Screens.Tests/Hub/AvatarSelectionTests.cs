using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Accounts;
using Tolvik.Screens.Hub;
using Tolvik.Stage;

namespace Tolvik.Screens.Tests.Hub;

public class AvatarSelectionTests
{
    /// <summary>The grade step is open when the version is set.</summary>
    private static async Task<AvatarSelection_Manager> OpenAsNewChild(OpenMenu device, int version = 0)
    {
        var child = await device.NewChild("Mia", "K");
        device.Stage.Open("Gallery");
        UserProfileManager.SetCurrentLoggedInGameCode(child);
        UserProfileManager.SetCurrentPlayerLoginMode(UserProfileManager.PlayerLoginMode.NORMAL_MODE);
        var scene = device.Stage.Open(GameUtilTolv.SceneAvatar).Seconds(1).Find<AvatarSelection_Manager>();
        scene.intScriptVersion = version;
        return scene;
    }

    internal static UserMap.UserProfile ProfileInMenu(PlayStage stage)
    {
        stage.Until(() => stage.SceneName == GameUtilTolv.SceneSystemMenu).Seconds(2);
        return UserProfileManager.GetCurrentLoggedInUserMap()!.data!.profile!;
    }

    [Theory, InlineData("previous", "K"), InlineData("following", "2")]
    public async Task The_first_child_of_a_device_has_missions_of_the_grade_just_chosen(string button, string grade)
    {
        await using var device = await OpenMenu.Start(hasDemoPlayers: false);
        var stage = device.Stage;
        stage.Open(SceneLoader.NameOf(0)).Until(() => Finder.Named("en-us") is not null, "the languages").Seconds(0.5f).Tap("en-us").Seconds(1).Tap("play");
        stage.Until(() => stage.SceneName == GameSetting.SCENE_OF_AVATAR_SELECTION, "the question").Seconds(2).Tap(button).Seconds(0.5f).ChooseLook();
        var missions = ProfileInMenu(stage).daily_missions!;
        Assert.Equal([grade, grade], missions.Select(mission => PlanetTable.Find($"{mission!.planet_id}")!.Place.Grade));
    }

    [Fact]
    public async Task A_new_child_chooses_without_typing_and_the_menu_knows_what_was_shown()
    {
        await using var device = await OpenMenu.Start();
        var (scene, stage) = (await OpenAsNewChild(device), device.Stage);
        Assert.Equal("K", scene.labelGradeCurrent.Text);
        Assert.Equal("6+", stage.Tap("previous").Seconds(0.5f).Find("current").FindInChildren<Label>()!.Text);
        stage.Tap("following").Seconds(0.5f).Drag(stage.Find("following"), stage.Find("previous")).Seconds(0.5f);
        stage.Drag(stage.Find("current"), stage.Find("previous")).Seconds(0.5f).Drag(stage.Find("current"), stage.Find("following")).Seconds(0.5f);
        // The second tap on K comes while 6+ slides under the finger.
        stage.Tap("previous").Seconds(0.3f).Tap("previous").Seconds(0.5f);
        Assert.Equal("K", scene.labelGradeCurrent.Text);
        stage.Tap("following").Seconds(0.5f).Tap("following").Seconds(0.1f).TapQuickly("next").TapQuickly("next", apart: 0.8f).Seconds(1);

        // More taps than pictures: the row comes back from its end.
        for (var tap = 0; tap < 6; tap++)
            stage.Tap("left").Seconds(0.5f);
        stage.Tap("right").Seconds(0.5f).Drag(new Vector2(200, 330), new(-250, 330), 1).Seconds(1);
        Assert.Equal(("chosen avatar 3", "S_Lime_body"), (stage.Find("pictures/3").Get<Sprite>().Picture!.Name, scene.preview.body.Picture!.Name));
        stage.Tap("right").Seconds(0.5f).Tap("next").Seconds(2).Tap("next").Seconds(0.5f);
        var refused = scene.labelChosenNickname.Text;

        // The wheels still turn when the child goes on.
        stage.Tap("NO").Seconds(0.5f).Tap("die").Seconds(0.1f).Tap("next").Seconds(1);
        var nickname = scene.labelChosenNickname.Text;
        Assert.NotEqual(refused, nickname);
        var profile = ProfileInMenu(stage.Tap("YES"));
        Assert.Equal(("2", "4", nickname), (profile.grade, profile.avatar?.id, $"{profile.nick_name1} {profile.nick_name2}"));
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public async Task A_wheel_stops_at_its_last_word_and_a_choice_that_did_not_arrive_is_asked_again()
    {
        await using var device = await OpenMenu.Start();
        var (scene, stage) = (await OpenAsNewChild(device), device.Stage);
        stage.Tap("next").Seconds(1.5f).Tap("next").Seconds(2);
        for (var swipe = 0; swipe < 30; swipe++)
            stage.Drag(new Vector2(-190, -280), new(-190, 300)).Drag(new Vector2(275, 100), new(275, -480));
        stage.Seconds(2).Key(Key.Enter).Seconds(0.5f);
        Assert.Equal("Wonderful Abi", scene.labelChosenNickname.Text);

        Network.Pretend(false);
        stage.Tap("YES").Until(GameMessageBox.HasMessageBox).Seconds(0.5f);
        Assert.True(stage.Shows("Offline"));
        Network.Pretend(true);
        var profile = ProfileInMenu(stage.Tap(stage.Find<GameMessageBox>().buttonList[0].Object).Seconds(1).Tap("YES"));
        Assert.Equal(("K", "Wonderful", "100"), (profile.grade, profile.nick_name1, StoredSettings.GetText("Nickname1Id")));
    }

    [Fact]
    public async Task Asked_for_the_picture_alone_a_player_keeps_the_grade()
    {
        await using var device = await OpenMenu.Start();
        var scene = await OpenAsNewChild(device, version: 2);
        device.Stage.Tap("following").Seconds(0.5f).Tap("next").Seconds(1.5f);
        var avatar = $"{scene.CurrentAvatar}";
        var profile = ProfileInMenu(device.Stage.Tap("next").Seconds(0.5f).Tap("YES"));
        Assert.Equal(("K", avatar, "UnknownFirstName"), (profile.grade, profile.avatar?.id, StoredSettings.GetText("Nickname1Id")));
    }

    [Theory]
    [InlineData(0, 2), InlineData(1, 1)]
    public async Task Back_leads_through_the_steps_to_the_login(int version, int steps)
    {
        await using var device = await OpenMenu.Start();
        await OpenAsNewChild(device, version);
        var stage = device.Stage.Tap("next").Seconds(1.5f).Tap("next").Seconds(1);
        Assert.Equal(version == 1, stage.Shows("Is this you?"));
        if (version == 1)
            stage.Key(Key.Escape).Seconds(1);
        for (var step = 0; step < steps; step++)
            stage.TapQuickly("back", apart: 0.9f).Seconds(1.5f);
        Assert.True(stage.Shows("What grade are you in?") && !stage.Shows("Pick your"));
        stage.Key(Key.Escape).Until(() => stage.SceneName == GameUtilTolv.SceneConfirmationCode);
    }
}
