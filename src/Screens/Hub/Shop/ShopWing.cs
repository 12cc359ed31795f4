using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Contract;

namespace Tolvik.Screens.Hub;

/// <summary>The inside of the shop: a fitting booth over four shelves.</summary>
[HubWing(order: 10)]
sealed partial class ShopWing : HubWing
{
    private const int BoothDepth = PopUpDepth + 1, FrontDepth = PopUpDepth + 3, SheetDepth = PopUpDepth + 5;
    private const float Feet = 205, FirstShelf = 15, ShelfGap = 220;

    private Hub_Shop shop;

    protected override void Build()
    {
        shop = Part<Hub_Shop>("shop");
        shop.panel_Loading = Hub.panel_Loading;
        Speaker();
        Hub.Furnishing.Add(Hub_Shop.SetUpShop);
        Travel.ShopEntered.Add(Hub_Shop.Shop_Open);

        var inside = PopUp("boutique");
        using var _ = Inside(shop.popUp = inside.Object);
        Blocker("blocker");
        Sprite("room", ShopArt.Room);
        Keeper();
        CutSwitch();
        Booth();
        shop.selection_Hat = Row(PartType.Hat, Tint.Orange);
        shop.selection_Eye = Row(PartType.Eye, Tint.Blue);
        shop.selection_Skin = Row(PartType.Skin, Tint.Purple);
        shop.selection_Clothes = Row(PartType.Clothes, Tint.Pink);

        var save = TickOrCross("SAVE", 0, -858, isYes: true, 480);
        var close = IconButton("close", -440, BarY, Icon.Close, 140, Tint.Red);
        foreach (var button in (Button[])[save, close])
            button.Calls(() => shop.ConfirmSelect_Open(button.Object));
        shop.closeButton = close.Object;
        Keyboard(inside, save.OnClick, close.OnClick);
        Hub.list_CoinLabels.Add(CoinPrice("wallet", 370, BarY, 104));
        Confirmation();
        Purchase();
    }

    private void Keeper()
    {
        Sprite("keeper", Animals.Owl.Feeling(Mood.Happy, 300), 412, 440).Animated().State("Breathe", clip => clip.Breathe()).Loop();
        Sprite("counter", ShopArt.Counter, 412, 262);
    }

    private void CutSwitch()
    {
        const float upper = 95, lower = -95;
        using var _ = Inside(Group("cuts", -416, 385));
        Sprite("slot", Look.Rounded(216, 406, 108)).Tinted(0xFFF6E8);
        (shop.gender_M_Obj, shop.gender_F_Obj) = (Mark("trousers chosen", upper), Mark("dress chosen", lower));
        CutButton(ZivoreroOutfit.Male, 0, upper, _ => shop.Button_SetGender_M());
        CutButton(ZivoreroOutfit.Female, 0, lower, _ => shop.Button_SetGender_F());

        SceneObject Mark(string name, float y) => Sprite(name, Look.Circle(204), 0, y).Tinted(ShopArt.Chosen).Object;
    }

    private void Booth()
    {
        const float gathered = 0.12f;
        shop.zivorero_Pivot = Panel("booth", BoothDepth).At(0, Feet).Scaled(1.35f).Object;
        using var _ = Inside(Panel("before the booth", FrontDepth));
        var cloth = Sprite("curtain", ShopArt.Curtain, -ShopArt.BoothWidth / 2f, 470);
        cloth.Pivot = new(0, 0.5f);
        shop.curtain = cloth.Object.Add(new ScaleTween { From = new(gathered, 1, 1), To = Vector3.One, Duration = 0.16f, Method = Ease.Out });
        Sprite("rod", ShopArt.Rod, 0, 778);
        shop.confetti = Part<ParticleSystem>("confetti", 0, 600).Confetti();
        shop.confetti.PlaysOnEnabled = false;
    }

    private Hub_PartSelection Row(PartType kind, Tint tint)
    {
        var row = Part<Hub_PartSelection>($"{kind}", 0, FirstShelf - ShelfGap * (int)kind);
        using var _ = Inside(row);
        row.carousel = PartShelf("parts", 0, tint, row.MoveLeft, row.MoveRight, card => shop.PurchasePart_Open(card.itemParent, row));
        (row.partType, row.highlight_On, row.highlight_Off) = (kind, ShopArt.Chosen, Color.White);
        (row.moveLeft, row.moveRight) = (new(PartCarousel.Gap, 0), new(-PartCarousel.Gap, 0));

        // A button scales itself when it is pressed, so the swelling is done one above it.
        var middle = row.carousel.Middle.Object;
        using (Inside(row.item_Parent))
            row.centerObj = Group("middle");
        row.centerObj.Add(new ScaleTween { From = Vector3.One, To = new(1.09f), Duration = 0.05f });
        middle.SetParent(row.centerObj, Keep.Local);
        using (Inside(middle.Find("ground")!))
            row.centerObj_Highlight = Sprite("glow", Look.Glow(64), 0, 0, 200, 200).Tinted(ShopArt.Chosen);

        // Of all the prices only this one can be tapped.
        row.carousel.Middle.price.Object.Parent!.Animated().State("Beckon", clip => clip.Stretch((0, 1, 1), (0.5f, 1.12f, 1.12f), (1, 1, 1))).Loop();
        return row;
    }
}
