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
            page.coinCollectionBlockerObject = Curtain(Backdrops.Sunset(2));
            using (Inside(Group("body", 2000).Hidden()))
            {
                page.coinCollectionBodyObject = Here;
                Image("bag", "money-bag", 0, 230, 620).Animated().State("Stand", clip => clip.Breathe()).Loop();
                Part<ParticleSystem>("sparkle", 0, 230).Sparkle(760, 640).Deep(2);
                using (Inside(Card("purse", 0, -300, 620, 260, Tint.Cream)))
                {
                    Image("coin", "coin", -170, 6, 160).Deep(1);
                    page.lblTotalCoinEarned = Text("total", "0", 90, 8, Letters.Value with { Size = 160 }, 340).Deep(1);
                }
                using (Inside(Group("rewards", 0, 720)))
                    ((page.win, page.winRewardLabel), (page.firstWin, page.winOfTheDayRewardLabel)) = (Reward("win"), Reward("first win"));
                // Below the next page's buttons, so that who taps it twice, slowly, sees which games are on offer.
                page.coinCollectionButtonDoneObject = Button("done", 0, -820, Look.Go, "DONE", 560, 160).Calls(page.ClickToCollectCoin).Hidden().Object;
            }
        }
    }

    /// <summary>Grows over the page before, and takes its touches.</summary>
    private SceneObject Curtain(Picture picture)
    {
        using (Inside(Part<Widget>("curtain").Scaled(0)))
        {
            Blocker("blocker");
            Backdrop(picture);
            return Here;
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
