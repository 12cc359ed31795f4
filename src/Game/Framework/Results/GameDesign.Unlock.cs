using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Game.UiKit;

public abstract partial class GameDesign
{
    /// <summary>
    /// The three panels on the way to a menu's bonus system. The menu names its own objects on the lines after: the lists,
    /// the system with its signs, and the parental gate.
    /// </summary>
    protected UnlockNewGameScript UnlockPanels()
    {
        var unlock = Part<UnlockNewGameScript>("unlock");
        unlock.giftOpenedAudio = Resources.Sound("gift");
        unlock.giftOpenedAudioObject = Sound("gift sound").AsEffect().Object;
        using (Inside(Panel("panels", PanelDepths.Result).Hidden()))
        {
            unlock.unlockToShareParentPanel = Here;
            Veil(0.75f);
            unlock.shareAndUnlockPanel = SharePanel(unlock);
            unlock.openGiftPanel = GiftPanel(unlock);
            unlock.continueToSystemPanel = ContinuePanel(unlock);
        }
        return unlock;
    }

    private SceneObject SharePanel(UnlockNewGameScript unlock)
    {
        using (Inside(Sprite("share", Look.Dialog(920, 1080))))
        {
            Image("gift", "gift", 0, 312, 290).Animated().State("Float", clip => clip.Hover()).Loop();
            Text("title", "A present for you!", 0, 100, Letters.Heading, 760);
            Text("text", "Ask a grown-up to share Tolvik, and a new game opens.", 0, -34, Letters.Body, 740, 200);
            Button("share button", 0, -220, Look.Go, "SHARE", 600, 160).Calls(unlock.OnClickShareButton);
            Button("cancel", 0, -400, Look.Blue, "NOT NOW", 480, Finger).Calls(unlock.OnClickCancelButton);
            return Here;
        }
    }

    private SceneObject GiftPanel(UnlockNewGameScript unlock)
    {
        using (Inside(Group("gift box").Hidden()))
        {
            Text("call", "Tap to open!", 0, 640, Letters.Title);
            var box = Button("box", 0, -60, Look.Tile(Tint.Pink).Up(640, 460)).Calls(unlock.OnClickOpenGiftButton);
            unlock.openGiftButtonObject = box.Object;
            var wobble = box.Object.Add<RotationTween>();
            (wobble.From, wobble.To, wobble.Duration, wobble.Style, wobble.Method) = (new(0, 0, -4), new(0, 0, 4), 0.25f, TweenStyle.PingPong, Ease.InOut);
            using (Inside(box))
            {
                Sprite("band", Look.Button(Tint.Yellow).Up(110, 460)).Deep(1);
                using (Inside(Sprite("lid", Look.Tile(Tint.Pink).Up(740, 170), 0, 160).Deep(2)))
                {
                    unlock.giftButtonTopSprite = Here;
                    Image("bow", "ribbon", 0, 130, 300).Deep(3);
                }
            }
            return Here;
        }
    }

    private SceneObject ContinuePanel(UnlockNewGameScript unlock)
    {
        using (Inside(Sprite("continue", Look.Dialog(860, 900, Tint.Purple)).Hidden()))
        {
            Image("planet", "planet", 0, 170, 380).Animated().State("Float", clip => clip.Hover()).Loop();
            Text("text", "A new game is open!", 0, -110, Letters.Heading, 740);
            Button("go on", 0, -280, Look.Go, "LET'S GO!", 560, 160).Calls(unlock.OnClickContinueButton);
            return Here;
        }
    }
}
