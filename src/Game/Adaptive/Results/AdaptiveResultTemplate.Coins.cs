using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Adaptive;

sealed partial class AdaptiveResultTemplate
{
    private void CoinPage()
    {
        using (Inside(Panel("coins", PanelDepths.ResultCards).Hidden()))
        {
            page.coinCollectionPageObject = Here;
            page.coinCollectionBlockerObject = Veil(0.8f).Scaled(0).Object;
            using (Inside(Group("body", 2000).Hidden()))
            {
                page.coinCollectionBodyObject = Here;
                Rays(160, 0.5f);
                Image("bag", "money-bag", 0, 190, 520).Animated().State("Stand", clip => clip.Breathe()).Loop();
                Image("coin", "coin", -190, -240, 150);
                page.lblTotalCoinEarned = Text("total", "0", 80, -240, Letters.Golden with { Size = 190 }, 420);
                using (Inside(Group("rewards", 0, 640)))
                    ((page.win, page.winRewardLabel), (page.firstWin, page.winOfTheDayRewardLabel)) = (Reward("win"), Reward("first win"));
                page.coinCollectionButtonDoneObject = Button("done", 0, -560, Look.Go, "DONE", 480, 170).Calls(page.ClickToCollectCoin).Hidden().Object;
            }
        }
    }

    private (SceneObject Card, Label Label) Reward(string name)
    {
        using (Inside(Card(name, 2000, 0, 900, 210, Tint.Cream)))
        {
            Image("coin", "coin", -340, 6, 130).Deep(1);
            return (Here, Text("reward", "", 70, 6, Letters.Value with { Size = 72 }, 640).Deep(1));
        }
    }
}
