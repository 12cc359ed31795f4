using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Menus;

namespace Tolvik.Screens.Hub;

[Scene(Hub_SceneManager.AvatarScene)]
sealed class OutfitChoiceScene : AvatarDesign
{
    private const float Feet = -515, ButtonY = -790;

    private Hub_AvatarSelection choice;

    protected override void Build()
    {
        Setting("music/hub");
        if (UserProfileManager.GetCurrentLoggedInGameCode() == "")
            Part<DemoPlayer>("player");
        Part<Hub_GetAPI>("calls");
        choice = Part<Hub_AvatarSelection>("choice");
        // The creature of the child's picture comes first.
        var own = UserProfileManager.GetCurrentLoggedInUserMap()?.data?.profile?.avatar?.id;
        var first = int.TryParse(own, out var avatar) && avatar is >= 1 and <= AvatarPictures.Count ? avatar - 1 : 0;
        choice.list_ZivoreroOutfits = [.. ZivoreroOutfit.Presets.Skip(first), .. ZivoreroOutfit.Presets.Take(first)];
        choice.sounds = Sound("sounds").Follows(AudioSettingType.SOUND_EFFECT);

        Sprite("catwalk", ShopArt.Catwalk, 0, Feet + 645);
        Question("Pick your look!", 400, Letters.Title with { Size = 104 });
        using (Inside(choice.avatar_Parent = Group("row")))
            for (var place = 0; place < PartCarousel.Places; place++)
                Zivorero($"figure {place}", 0, Feet, 680);
        choice.avatar_Parent.Add(new PositionTween { Duration = 0.3f, Method = Ease.InOut });
        Blocker("figures", height: 800).At(0, Feet + 340).Object.Add<EventTrigger>().Calls(choice.Row_OnClick);
        IconButton("previous", -410, ButtonY, Icon.Back, 170, Tint.Orange).Calls(choice.MoveLeft);
        IconButton("next", 410, ButtonY, Icon.Next, 170, Tint.Orange).Calls(choice.MoveRight);
        Button("choose", 0, ButtonY, Look.Go, "GO!", 520, 170).Calls(choice.PopUp_Submit_Open);
        Confirmation();

        choice.circleBlocker_TweenScale = Wipe();
        choice.circleBlocker_TweenColor = choice.circleBlocker_TweenScale.Object.Parent!.Find("circle")!
            .Add(new ColorTween { From = StationArt.Dark, To = Tint.Night.Upper });
        choice.panel_Loading = LoadingPanel();
    }

    private void Confirmation()
    {
        var panel = Panel("confirmation", PopUpDepth).Hidden();
        Keyboard(panel, choice.SubmitAvatar, choice.PopUp_Submit_Close);
        using var _ = Inside(choice.popUp_ConfirmAvatar_TweenScale = GrowingSheet(choice.popUp_ConfirmAvatar = panel.Object));
        Sprite("paper", Look.Dialog(940, 1200));
        Sprite("rays", Look.Rays(700), 0, 60).Tinted(0xC0FFD75E);
        Question("Is this you?", 470, Letters.Heading with { Size = 84 });
        choice.popUpZivorero = Zivorero("chosen", 0, -250, 620);
        TickOrCross("NO", -205, -400, isYes: false).Calls(choice.PopUp_Submit_Close);
        TickOrCross("YES", 205, -400, isYes: true).Calls(choice.SubmitAvatar);
    }
}
