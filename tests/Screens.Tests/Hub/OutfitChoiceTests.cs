using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Hub;
using Tolvik.Service;
using Tolvik.Stage;

namespace Tolvik.Screens.Tests.Hub;

public class OutfitChoiceTests
{
    private static Hub_AvatarSelection Enter(OpenMenu device, string child)
    {
        var stage = device.EnterHub(child);
        return stage.Until(() => stage.SceneName == Hub_SceneManager.AvatarScene, "the outfit choice").Seconds(1).Find<Hub_AvatarSelection>();
    }

    [Fact]
    public async Task A_new_child_picks_an_outfit_once_and_wears_it_in_the_hub()
    {
        await using var device = await OpenMenu.Start();
        var child = await device.NewChild("Mia", "K");
        var (choice, stage) = (Enter(device, child), device.Stage);

        // The second tap comes while the row still slides.
        stage.Tap("previous").Tap("previous").Seconds(1);
        var row = choice.avatar_Parent.Children.Select(figure => figure.Get<TolvikMulti_ZivoreroParts>().body.Picture?.Name);
        Assert.Equal(["S_Lime_body", "S_Mango_body", "S_Plum_body", "S_Berry_body", "S_Sky_body"], row);
        stage.Tap("choose").Seconds(1).Tap("NO").Seconds(1).Tap("next").Seconds(1).Tap("next").ChooseOutfit().Seconds(2);
        Assert.Equal("H_Jock_hat", Hub_SceneManager.GetZivoreroScript.hat.Picture?.Name);

        Assert.Equal(GameSetting.SCENE_OF_HUB, device.EnterHub(child).Seconds(3).SceneName);
        Assert.Equal(ZivoreroOutfit.Presets[1].arr_CurrentClothes, Hub_GetAPI.user_Profile!.current);
        Assert.Empty(stage.Errors);
    }

    [Fact]
    public async Task A_child_picks_by_a_swipe_and_by_a_tap_on_who_stands_there()
    {
        await using var device = await OpenMenu.Start();
        var (choice, stage) = (Enter(device, await device.NewChild("Mia", "K")), device.Stage);
        stage.TapQuickly(new Vector2(450, -200)).Seconds(1);
        Assert.Equal(1, choice.currAvatar);
        stage.Drag(new Vector2(300, -200), new Vector2(-100, -200)).Seconds(1);
        Assert.Equal(2, choice.currAvatar);
        stage.Tap(new Vector2(-450, -200)).Seconds(1).Tap(new Vector2(0, -200)).Seconds(1).Tap("YES");
        stage.Until(() => stage.SceneName == GameSetting.SCENE_OF_HUB, "the hub").Seconds(2);
        Assert.Equal(ZivoreroOutfit.Presets[1].arr_CurrentClothes, Hub_GetAPI.user_Profile!.current);
    }

    [Fact]
    public async Task The_creature_of_the_childs_picture_comes_first()
    {
        await using var device = await OpenMenu.Start();
        var child = await device.NewChild("Mia", "K");
        await device.Ask("game/profiles", child, ("avatar_id", "5"), ("grade", "K"));
        Assert.Equal("S_Plum_body", Enter(device, child).avatar_Parent.Child(2).Get<TolvikMulti_ZivoreroParts>().body.Picture?.Name);
    }

    [Fact]
    public async Task A_failed_save_leads_to_the_login_and_the_choice_comes_again()
    {
        await using var device = await OpenMenu.Start();
        var (child, stage) = (await device.NewChild("Mia", "K"), device.Stage);
        Enter(device, child);
        device.OtherFault = path => path.EndsWith("avatar-selection") ? new Fault("", 500) : null;
        stage.Tap("choose").Seconds(1).Tap("YES").Tap("YES").Seconds(2).Tap(Assert.Single(Finder.All<GameMessageBox>()).buttonList[0].Object);
        stage.Until(() => stage.SceneName == GameSetting.SCENE_OF_PLAYER_LOGIN, "the login");
        Assert.False(Enter(device, child).isAnimating);
    }

    [Fact]
    public async Task Nothing_is_submitted_while_a_call_is_open_and_a_closed_box_leads_to_the_login()
    {
        await using var device = await OpenMenu.Start();
        var (choice, stage) = (Enter(device, await device.NewChild("Mia", "K")), device.Stage);
        Hub_GetAPI.isApiReady = false;
        stage.Tap("choose").Seconds(1).Tap("YES").Seconds(2);
        Assert.Equal((Hub_SceneManager.AvatarScene, false), (stage.SceneName, choice.isAnimating));

        TolvikGameUtility.ShowGameMessageBox("Oops", "Try again.", needToLocalize: false, choice.CloseGameMessageBox);
        stage.Seconds(1).Tap(Assert.Single(Finder.All<GameMessageBox>()).buttonList[0].Object);
        stage.Until(() => stage.SceneName == GameSetting.SCENE_OF_PLAYER_LOGIN, "the login");
    }
}
