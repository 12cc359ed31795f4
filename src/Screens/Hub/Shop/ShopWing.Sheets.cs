using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Hub;

partial class ShopWing
{
    private (AlphaTween Panel, ScaleTween Sheet) FadingSheet(string name, Action? yes, Action no)
    {
        const float seconds = 0.2f;
        var panel = Panel(name, SheetDepth).Hidden();
        Keyboard(panel, yes, no);
        var sheet = GrowingSheet(panel.Object, veil: 0.55f);
        (sheet.From, sheet.Duration) = (Vector3.Zero, seconds);
        return (panel.Object.Add(new AlphaTween { From = 0, To = 1, Duration = seconds }), sheet);
    }

    /// <summary>It lies low, so that the look in question stays in view.</summary>
    private void Confirmation()
    {
        (shop.confirmSelect_TweenAlpha, shop.confirmSelect_TweenScale) = FadingSheet("confirmation", shop.Submit_Char, shop.ConfirmSelect_Close);
        using var _ = Inside(shop.confirmSelect_TweenScale.At(0, -290));
        Sprite("paper", Look.Dialog(940, 600, Tint.Pink));
        Badge("badge", "shirt", 285, Tint.Pink);
        Question("Keep this look?", 70, Letters.Heading with { Size = 80 });
        TickOrCross("NO", -205, -125, isYes: false).Calls(shop.ConfirmSelect_Close);
        TickOrCross("YES", 205, -125, isYes: true).Calls(shop.Submit_Char);
    }

    private void Purchase()
    {
        const int headline = -120, total = 300, buttons = 150;

        // No key spends coins.
        (shop.purchase_TweenAlpha, shop.purchase_TweenScale) = FadingSheet("purchase", null, shop.PurchasePart_Close);
        using var _ = Inside(shop.purchase_TweenScale);
        shop.purchase_ConfirmUI = Sprite("paper", Look.Dialog(925, 1024, Tint.Pink));
        using (Inside(shop.purchase_List = Group("list")))
            shop.list_ItemWindows = [.. Enum.GetValues<PartType>().Select(kind => ItemWindow($"window {(int)kind}"))];
        using (Edge("total", shop.purchase_Feet))
        {
            Text("caption", "Total", -130, total, Letters.Heading with { Size = 56 }, 200);
            shop.purchase_Total = CoinPrice("sum", 95, total, 80);
        }

        using (Inside(shop.purchase_Confirm = Group("confirm")))
        {
            using (Edge("head", shop.purchase_Heads))
                Question("Do you want to buy this?", headline, Letters.Heading with { Size = 64 }, 730);
            using var foot = Edge("foot", shop.purchase_Feet);
            TickOrCross("NO", -188, buttons, isYes: false, 350).Calls(shop.PurchasePart_Close);
            TickOrCross("YES", 188, buttons, isYes: true, 350).Calls(shop.BuySprite);
        }

        using (Inside(shop.purchase_NotEnough = Group("not enough")))
        {
            Speaks(Here, "Fly to the planets and play to earn more!");
            using (Edge("head", shop.purchase_Heads))
                shop.purchase_Missing = Text("message", "", 0, headline, Letters.Heading with { Size = 52 }, 700, 136);
            using var foot = Edge("foot", shop.purchase_Feet);
            Button("OK", 0, buttons, Look.Blue, "OK", 380, 170).Calls(shop.PurchasePart_Close);
        }
    }

    private Within Edge(string name, List<SceneObject> edge)
    {
        edge.Add(Group(name));
        return Inside(edge[^1]);
    }

    private Hub_ItemWindow ItemWindow(string name)
    {
        var root = Group(name);
        using var _ = Inside(root);
        Sprite("ground", Look.Rounded(440, 420, 60)).Tinted(0xFFF0D6);
        Sprite("rays", Look.Rays(400), 0, 10).Tinted(0xC0FFD75E);
        var window = PreviewOfPart<Hub_ItemWindow>("preview", 0, 42, 310);
        (window.obj, window.price) = (root, CoinPrice("price", 0, -160, 80));
        return window;
    }
}
