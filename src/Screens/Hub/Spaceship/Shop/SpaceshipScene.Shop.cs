using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Hub;

sealed partial class SpaceshipScene
{
    private const int TileSize = 204, TileAcross = 232, TileDown = 246, FirstRowY = 170, ShopButtonY = -820;

    private void Shop()
    {
        var shop = ship.itemShop = Panel("shop", ShopDepth, 0, Below).Object.Add<SpaceshipShop>();
        shop.moveToPoint = Group("shop place");
        using var _ = Inside(shop);
        Touchable(Card("sheet", 0, -360, 1060, 1380));
        for (var row = 0; row < ShipItems.Slots; row++)
            Sprite("slot", Look.Rounded(980, TileSize + 26, 60), 0, FirstRowY - row * TileDown).Tinted(Tint.Indigo.Upper.WithAlpha(0.35f));
        shop.shopItemGrid = Grid("tiles", -1.5f * TileAcross, FirstRowY, TileAcross, TileDown, ShipItems.PerSlot);
        shop.shopItemRef = Tile();
        shop.randomizingHighlight = Ring("hopping light", Tint.Orange).Hidden().Object;

        using (Inside(shop.purchaseButton = Button("buy", 0, ShopButtonY, Look.Go, "", 600, 180).Calls(shop.ShowGachapon)))
        {
            Sprite("capsule", ShipArt.Capsule(124), -200, 8).Animated().State("Rattle", 2, clip => clip.Wobble(angle: 20)).Loop();
            Image("coin", "coin", -30, 8, 104);
            shop.priceLabel = Text("price", "", 130, 8, Look.Go.Letters(96), 210);
        }
        var mix = Button("mix", 0, ShopButtonY, Look.Orange, "", 600, 180).Calls(shop.ClickToSelectRandomItems).Hidden();
        using (Inside(shop.randomizeButtonObject = mix.Object))
        {
            Image("die", "die", -180, 8, 124);
            Text("label", "MIX!", 60, 8, Look.Orange.Letters(90), 320);
        }
    }

    private SpaceshipShopItem Tile()
    {
        var face = Sprite("tile", Look.Tile(Tint.Cream).Up(TileSize, TileSize)).Hidden();
        Touchable(face).Object.Add<ChosenByDrag>();
        var tile = face.Object.Add(new SpaceshipShopItem { iconScale = 164f / SpaceshipItemPreviewBoard.PictureSize });
        using var _ = Inside(face);
        tile.iconSprite = Sprite("icon", ShipItems.All[0].Picture(SpaceshipItemPreviewBoard.PictureSize), 0, 8);
        tile.padlock = Image("padlock", "lock", 66, -58, 70).Object;
        using (Inside(tile.selectionHighlight = Ring("placed", Tint.Green).Object))
            Sprite("tick", Look.Right(72), 80, 80);
        return tile;
    }

    private Sprite Ring(string name, Tint tint) => Sprite(name, Look.Paint($"{tint.Name} tile ring", TileSize + 20, TileSize + 20, canvas =>
    {
        using var pen = Brush.Vertical(0, TileSize, tint.Upper, tint.Lower).Stroked(16);
        canvas.DrawRoundRect(8, 8, TileSize + 4, TileSize + 4, 52, 52, pen);
    }));

    private void Machine()
    {
        using var _ = Inside(Panel("capsules", MachineDepth));
        var veil = Veil(0.75f).Hidden().Object;
        var machine = ship.gachapon = Part<SpaceshipGachapon>("machine", 0, Below);
        (machine.spaceshipRef, machine.darkLayer, machine.moveToPoint) = (ship, veil, Group("machine place", 0, -60));
        using var __ = Inside(machine.Scaled(1.15f));
        Sprite("body", ShipArt.Machine);
        machine.priceLabel = CoinPrice("price", 0, -36, 96);
        machine.twisterSpriteGraphicOne = Sprite("lamp", ShipArt.Lamp, -240, -480);
        machine.twisterSpriteGraphicTwo = Sprite("lamp", ShipArt.Lamp, 240, -480);
        machine.twisterCollider = Dial(machine, machine.twisterSprite = Sprite("handle", ShipArt.Handle(340), 0, -290));
        IconButton("close", 340, 570, Icon.Close, 130, Tint.Red).Calls(machine.ClickToClose);
    }

    private void Board()
    {
        var board = ship.itemPreviewBoard = Panel("prize", BoardDepth).Object.Add<SpaceshipItemPreviewBoard>();
        using var _ = Inside(board);
        board.darkLayerObject = Veil(0.75f).Hidden().Object;
        using var __ = Inside(board.boardObject = Group("board").Hidden());
        Sprite("paper", Look.Dialog(860, 1160));
        Sprite("rays", Look.Rays(800), 0, 170).Tinted(0xFFD050).Animated().State("Turn", clip => clip.Spin(seconds: 20).Eased(Ease.Linear)).Loop();
        board.imageUiSprite = Sprite("picture", ShipItems.All[0].Picture(SpaceshipItemPreviewBoard.PictureSize), 0, 180);
        board.nameLabel = Text("name", "", 0, -190, Letters.Heading with { Size = 84 }, 760);
        TickOrCross("OK", 0, -400, isYes: true).Calls(board.ClickToClose);
        Part<ParticleSystem>("confetti", 0, 300).Confetti();
    }
}
