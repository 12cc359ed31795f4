using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Framework;

/// <summary>A very small menu with a bonus system, to look at each panel on the way into it.</summary>
[Scene("Gallery.BonusMenu"), Scene("Gallery.Share"), Scene("Gallery.Gift")]
sealed class BonusGallery : GameDesign
{
    protected override void Build()
    {
        Backdrop();
        var unlock = UnlockPanels();
        unlock.outlineScrollViewObject = Group("outline");
        unlock.systemScrollObject = Group("systems");
        unlock.activeSystemsParent = Group("active");
        unlock.nonActiveSystemParent = Group("waiting");
        using (Inside(unlock.newGameSystemObject = Group("bonus")))
        {
            Sprite("planet", PlanetArt.Of(2, 620), 0, 300);
            unlock.systemLabelObject = Text("name", "Bonus games", 0, -40, Letters.Title).Object;
            unlock.lockButtonObject = IconButton("lock", 0, 300, Icon.Lock, 180).Calls(unlock.OnClickGiftIconButton).Object;
            unlock.selectNewGameSystemButtonObject = Group("open");
        }
        unlock.giftIconButtonObject = IconButton("gift icon", 400, 800, Icon.Friends).Calls(unlock.OnClickGiftIconButton).Object;

        var gate = unlock.parentalGateScript = ParentalGate(rating: null, 9000);
        (unlock.parentalVerifyPanel, gate.unlockGameScript) = (gate.verifyPanel, unlock);

        if (Attribute.Name != "Gallery.BonusMenu")
            Part<Opener>("opener").Show = unlock.OnClickGiftIconButton + (Attribute.Name == "Gallery.Gift" ? (Action)unlock.GoToOpenGiftPanel : null);
    }
}
