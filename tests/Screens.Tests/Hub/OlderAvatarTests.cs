using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Hub;
using Tolvik.Stage;
using static Tolvik.Screens.Tests.Hub.AvatarSelectionTests;

namespace Tolvik.Screens.Tests.Hub;

public class OlderAvatarTests
{
    private static async Task<GameManagerAvatar> Open(OpenMenu device)
    {
        var child = await device.NewChild("Mia", "3");
        device.Stage.Game.Enter();
        UserProfileManager.SetCurrentLoggedInGameCode(child);
        UserProfileManager.SetCurrentPlayerLoginMode(UserProfileManager.PlayerLoginMode.NORMAL_MODE);
        return device.Stage.Open(GameManagerAvatar.Scene).Seconds(2).Find<GameManagerAvatar>();
    }

    [Theory]
    [InlineData("<5", "K"), InlineData("5", "K"), InlineData("6", "1"), InlineData("8 10 11", "6"), InlineData("8 10 12", "6+")]
    public async Task The_service_gets_the_grade_that_fits_the_age_and_the_picture_and_name_that_were_shown(string taps, string grade)
    {
        await using var device = await OpenMenu.Start();
        var (scene, stage) = (await Open(device), device.Stage);
        foreach (var age in taps.Split(' '))
            stage.Tap("ages/" + age).Seconds(1);
        stage.Tap("next").Seconds(1).Tap("avatars/3").Seconds(1);
        var picture = scene.imgCircle.Picture?.Name;

        // The wheels still turn when the child goes on.
        stage.Tap("next").Seconds(3).Tap("die").Seconds(0.2f).Tap("next").Seconds(2);
        var shown = scene.labelChosenNickname.Text;
        var profile = ProfileInMenu(stage.Tap("YES"));
        Assert.Equal((grade, "3", shown), (profile.grade, profile.avatar?.id, $"{profile.nick_name1} {profile.nick_name2}"));
        Assert.Equal(picture, AvatarPictures.Of(profile.avatar?.id).Name);
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public async Task Next_waits_for_a_dragged_wheel_and_a_choice_that_did_not_arrive_is_asked_again()
    {
        await using var device = await OpenMenu.Start();
        var (scene, stage) = (await Open(device), device.Stage);
        stage.Tap("next").Seconds(1).Tap("next").Seconds(3);
        var first = Array.IndexOf([.. NicknameWords.First], scene.firstNameDetector.detectedString);
        stage.Press(new Vector2(-180, -12)).MoveTo(new(-180, 160), 1).Seconds(0.5f);
        Assert.False(stage.Find("next").Get<BoxCollider>().Enabled);
        stage.Release().Seconds(1).Tap("next").Seconds(1);

        Network.Pretend(false);
        stage.Tap("YES").Until(GameMessageBox.HasMessageBox).Seconds(0.5f);
        Network.Pretend(true);
        var profile = ProfileInMenu(stage.Tap(stage.Find<GameMessageBox>().buttonList[0].Object).Seconds(1).Tap("YES"));
        Assert.Equal(NicknameWords.First[(first + 2) % 100], profile.nick_name1);
    }

    [Fact]
    public async Task Escape_leads_back_through_confirmation_and_pages_to_the_login()
    {
        await using var device = await OpenMenu.Start();
        await Open(device);
        var stage = device.Stage.Tap("next").Seconds(1).Tap("next").Seconds(3).Tap("next").Seconds(1);
        Assert.False(stage.Key(Key.Escape).Seconds(1).Shows("Is this you?"));
        Assert.True(stage.Key(Key.Escape).Seconds(1).Key(Key.Escape).Seconds(2).Shows("Pick your picture!"));
        Assert.True(stage.Key(Key.Escape).Seconds(1).Shows("How old are you?"));
        stage.Key(Key.Escape).Until(() => stage.SceneName == GameUtilTolv.SceneConfirmationCode);
    }
}
