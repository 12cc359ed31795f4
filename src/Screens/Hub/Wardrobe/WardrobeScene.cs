using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Hub;

[Scene(CustomizeZivoreroScript.Scene)]
sealed class WardrobeScene : AvatarDesign
{
    private const float Feet = 225, FirstShelf = 15, ShelfGap = 220;

    /// <summary>How far the first visit begins above the shelves, where the tent stands under the stars.</summary>
    private const float Above = 1085;

    private CustomizeZivoreroScript wardrobe;

    protected override void Build()
    {
        Setting("music/hub");
        MultiplayerProfile();
        wardrobe = Part<CustomizeZivoreroScript>("wardrobe");
        wardrobe.sounds = Sound("sounds").Follows(AudioSettingType.SOUND_EFFECT);
        Tent();
        using (Inside(Panel("bar", 5)))
        {
            wardrobe.button_Back = IconButton("back", -440, BarY, Icon.Back, 140).Calls(wardrobe.ToMainMenu).Object;
            wardrobe.wallet_UiLabel = CoinPrice("wallet", 370, BarY, 104);
            wardrobe.wallet_TweenPos = wardrobe.wallet_UiLabel.Object.Parent!
                .Add(new PositionTween { From = new(720, BarY, 0), To = new(370, BarY, 0), Duration = 0.35f, Method = Ease.BackOut });
            wardrobe.confetti = Part<ParticleSystem>("confetti", 0, 600).Confetti();
            wardrobe.confetti.PlaysOnEnabled = false;
        }
        Shop();
        StillLocked();
        Cover();
    }

    private void Cover()
    {
        using var _ = Inside(Panel("cover", 20));
        wardrobe.cover = Here.Add(new ScaleTween { From = Vector3.One, To = Vector3.Zero, Duration = 0.7f, Method = Ease.In });
        Sprite("parasol", WardrobeArt.Parasol, 0, 0, 2400, 2400);
        Sprite("badge", Look.Round(Tint.Purple).Up(600, 600), 0, -10);
        Image("shirt", "shirt", 0, 0, 380);
    }

    protected override void Scenery() => Backdrop(Backdrops.Evening());

    private void Tent()
    {
        using var _ = Inside(Group("tent"));
        wardrobe.cam_TweenPos = Here.Add(new PositionTween { From = new(0, -Above, 0), Duration = 1, Method = Ease.InOut });
        Sprite("cloth", WardrobeArt.Tent, 0, WardrobeArt.Height / 2f - 960);
        wardrobe.splashScreenTitle = PopsIn(Question("Let's dress up!", Above + 560, Letters.Golden)).Hidden().Object;
        wardrobe.zivorero = Zivorero("zivorero", 0, Feet, 580).Hidden();
        wardrobe.genderIcons =
        [
            CutButton(ZivoreroOutfit.Male, -400, 290, wardrobe.Button_SetGender),
            CutButton(ZivoreroOutfit.Female, 400, 290, wardrobe.Button_SetGender),
        ];
        wardrobe.selections =
        [
            Shelf(PartType.Hat, Tint.Orange, wardrobe.Button_HatDecrease, wardrobe.Button_HatIncrease),
            Shelf(PartType.Eye, Tint.Blue, wardrobe.Button_EyeDecrease, wardrobe.Button_EyeIncrease),
            Shelf(PartType.Skin, Tint.Teal, wardrobe.Button_SkinDecrease, wardrobe.Button_SkinIncrease),
            Shelf(PartType.Clothes, Tint.Pink, wardrobe.Button_ClothesDecrease, wardrobe.Button_ClothesIncrease),
        ];
        TickOrCross("DONE", 0, -858, isYes: true, 480).Calls(wardrobe.Button_ConfirmZivorero);
    }

    private PartCarousel Shelf(PartType kind, Tint tint, Action previous, Action next) =>
        PartShelf($"{kind}", FirstShelf - ShelfGap * (int)kind, tint, previous, next, wardrobe.Shop_Open);

    private void Shop()
    {
        using var _ = Inside(GrowingSheet(wardrobe.shop = Panel("shop", 10).Hidden().Object));
        Sprite("paper", Look.Dialog(940, 1200));
        Sprite("rays", Look.Rays(700), 0, 240).Tinted(0xC0FFD75E);
        wardrobe.shopPreview = PreviewOfPart<PartPreview>("preview", 0, 260, 440);
        wardrobe.price = CoinPrice("price", 0, -50, 120);
        using (Inside(wardrobe.shop_Yay = Group("yay")))
        {
            Question("Do you want to buy this?", -205, Letters.Heading with { Size = 64 });
            TickOrCross("NO", -205, -400, isYes: false).Calls(wardrobe.Shop_Close);
            TickOrCross("YES", 205, -400, isYes: true).Calls(wardrobe.BuySprite);
        }
        using (Inside(wardrobe.shop_Nay = Group("nay").Hidden()))
        {
            Speaks(Here, "Fly to the planets and play to earn more!");
            wardrobe.whyNot = Paragraph("message", "", 0, -145, Letters.Body with { Size = 56 }, 760);
            Button("OK", 0, -410, Look.Blue, "OK", 380, 170).Calls(wardrobe.Shop_Close);
        }
    }

    private void StillLocked()
    {
        var popUp = wardrobe.popUp_StillLocked = Panel("still locked", 10).Hidden().Object;
        using var _ = Inside(GrowingSheet(popUp));
        Sprite("paper", Look.Dialog(940, 720));
        Badge("badge", "lock", 345);
        Question("A part is still locked.", 130, Letters.Heading);
        Paragraph("advice", "Tap it to buy it, or pick another one.", 0, 50, Letters.Body, 560);
        Button("OK", 0, -200, Look.Blue, "OK", 380, 170).Calls(() => wardrobe.PopUp_Close(popUp));
    }
}
