/*
 * Runs a visit to the capsule machine as four routines: BringIn slides it in, PlayGacha books and
 * shows a draw, Collect puts the prize away, and TakeAway removes the machine. The lock
 * isAnimating keeps taps out while they work. Between them, an active prizeball object means that
 * a prize waits, and the taps on play, collect and close are sorted by it. giftboxToAppear carries
 * the prize's box from the draw to the collecting. A tutorial visit draws a fixed item and books
 * it on the device.
 */
using Tolvik.Engine;
using Tolvik.Game.Core;
using static Tolvik.Screens.Hub.Hub_GuidedTutorial;
using static Tolvik.Screens.Hub.Hub_RewardSystem;
using static Tolvik.Screens.Hub.Hub_SceneManager;

namespace Tolvik.Screens.Hub;

/// <summary>The capsule machine of the edit view. A draw is booked first and shown afterwards.</summary>
public sealed class GachaManager : Behaviour
{
    public const string Leaves = "GachaOut", MoneyIn = "MoneyIn", MouthOpens = "GachaMouthOpen";
    public const string PrizeAppears = "PrizeBallAppear", PrizeLeaves = "PrizeAway";
    public const float SlideTime = 0.9f, PayingTime = 1.5f, SettlingTime = 0.75f, MouthTime = 0.333f, PrizeTime = 3.87f, CollectingTime = 0.25f;

    private const string TutorialItem = "5";
    /// <summary>
    /// The rattles share one second, so a larger number makes the ticks denser, not the shaking
    /// longer.
    /// </summary>
    private const int TutorialPrice = 100, Rattles = 12;

    public List<GachaPhysics> gachaballs = [];
    public int maxPrizeWidth = 80, maxPrizeHeight = 80;
    public SceneObject tap_Label, gachabody, blocker, gacha_Blocker, closeButton;
    public Sprite prize;
    public Label price_Label;
    public Button playButton;
    public PositionTween BotColliderTWPos;
    public ScaleTween MessageBox;
    public AlphaTween coin_Border;
    public RotationTween Knobtwrotate;
    public Animator prizeball, gachabodyAnim, gachacaller;
    public AudioClip? audio_Knob = Resources.Sound("gear"), audio_BallNoise = Resources.Sound("tick");
    public Hub_GiftBox? giftboxToAppear;
    [NotCopied] public AudioSource audioSource;

    /// <summary>
    /// The price of a draw. In a tutorial visit it is 0 if the child won an item in an earlier
    /// one, since the tutorial's ending then buys none.
    /// </summary>
    private static int Price => !isGuidedTutorial ? CurrentRecord.DrawPrice()
        : Hub_GetAPI.currentSpaceshipResponse!.GetFloor(0).selected_items.Length >= 2 ? 0 : TutorialPrice;

    /// <summary>
    /// A tutorial draw goes through even with too few coins; BookOnDevice then stops the balance at
    /// 0.
    /// </summary>
    private static bool IsPayable => isGuidedTutorial || Hub_GetAPI.Coins >= Price;

    public void CallGacha()
    {
        if (!isAnimating && Allows(HubStep.PrizeButton))
            StartRoutine(BringIn());
    }

    /// <summary>
    /// A new draw has to wait until the last prize is collected. The lock taken here is held until
    /// PlayGacha releases it, on either of its ways out.
    /// </summary>
    public void ClickPlayGacha()
    {
        if (Allows(HubStep.Draw) && !prizeball.Object.Active && TryLock())
            StartRoutine(PlayGacha());
    }

    public void CollectGacha()
    {
        if (prizeball.Object.Active && TryLock())
            StartRoutine(Collect());
    }

    /// <summary>Closes the machine without a draw. If a prize waits, it is collected.</summary>
    public void ClickToClose()
    {
        if (prizeball.Object.Active)
            CollectGacha();
        else
            GachaOut();
    }

    /// <summary>
    /// Takes the lock itself, so a routine that ends by calling this must release its own first, as
    /// Collect does.
    /// </summary>
    public void GachaOut()
    {
        if (Allows(HubStep.Gift) && TryLock())
            StartRoutine(TakeAway());
    }

    protected override void Start()
    {
        foreach (var thing in (SceneObject[])[tap_Label, blocker, gacha_Blocker, prizeball.Object])
            thing.Hide();
        coin_Border.Reset();
        audioSource = GetAudioSourceSFX;
        Physics.Include(InterfaceCamera.Layer);
    }

    private IEnumerator<Wait> BringIn()
    {
        yield return Wait.For(BeginAction(HubStep.PrizeButton));
        yield return Wait.For(_ItemEdit_Close());
        (price_Label.Text, closeButton.Active) = ($" {Price}", !isGuidedTutorial);
        playButton.ShowPayable(IsPayable);
        gachacaller.Play(CallerOut, 0);
        yield return CallerTime;

        ShowEditHints(false);
        gacha_Blocker.Show();
        gachabody.Show();
        coin_Border.Forward();
        PlaySound("whoosh");
        yield return SlideTime;
        yield return MessageBox.Forward();
        EndAction(HubStep.Draw);
    }

    private IEnumerator<Wait> PlayGacha()
    {
        if (!IsPayable)
        {
            GameLog.Debug("Not enough money to gacha");
            // The early exit skips the release at the end of the routine, so it needs its own.
            isAnimating = false;
            StartRoutine(NotEnoughCoins_Open_IEnum());
            yield break;
        }

        // If there is no item to draw this is null: nothing is booked or shown, and only the lock
        // is released.
        if ((isGuidedTutorial ? TutorialItem : GetRandomItemIdToUnlock()) is { } item)
        {
            blocker.Show();
            // With the default limits a picture of 160 by 80 is shown at 80 by 40.
            prize.ShowWithin(GetItemSpriteById(item), maxPrizeWidth, maxPrizeHeight);
            // ItemType.Show passes over an item that its box holds, so the box is set up before
            // the booking refreshes the hub.
            giftboxToAppear = SetUpGiftBox(item);
            if (isGuidedTutorial)
                BookOnDevice();
            else
                yield return Wait.For(Book(item));
            yield return Wait.For(ShowDraw());
            tap_Label.Show();
            blocker.Hide();
        }

        isAnimating = false;
    }

    private static void BookOnDevice()
    {
        (itemToUnlock, newSelectedList) = (TutorialItem, ["1", TutorialItem]);
        // With 250 coins and a price of 100, 150 remain; with 60 coins the balance stops at 0.
        Hub_GetAPI.Coins = Math.Max(0, Hub_GetAPI.Coins - Price);
        SetUpCoinLabels();
    }

    private static IEnumerator<Wait> Book(string item)
    {
        var standing = GetUpdatedFloorSelectedItems(item);
        GetPanelLoading.Show();
        Hub_GetAPI.PostToUnlockItem(buildingIdToGachaFor, item);
        yield return Hub_GetAPI.UntilReady();
        // Sent only after the unlocking has been answered, so the list doesn't name an item whose
        // unlocking is still under way.
        Hub_GetAPI.PutToUpdateSelectedItems(buildingIdToGachaFor, standing);
        yield return Hub_GetAPI.UntilReady();
        SetUpRewardSystem();
        GetPanelLoading.Hide();
    }

    private IEnumerator<Wait> ShowDraw()
    {
        yield return MessageBox.Reverse();
        gachabodyAnim.Play(MoneyIn, 0);
        yield return PayingTime;

        // The animator rests while the tween turns the knob and the capsules are shaken. It must
        // be on again before the mouth can open.
        gachabodyAnim.Enabled = false;
        Knobtwrotate.Restart();
        // One click at the start of the turn and one halfway, so the loop lasts as long as the
        // tween.
        for (var click = 0; click < 2; click++)
        {
            audioSource.PlayOneShot(audio_Knob);
            yield return Knobtwrotate.Duration / 2;
        }

        gachaballs.ForEach(ball => ball.play = true);
        for (var rattle = 0; rattle < Rattles; rattle++)
        {
            audioSource.PlayOneShot(audio_BallNoise);
            yield return 1f / Rattles;
        }

        BotColliderTWPos.Restart();
        yield return SettlingTime;
        // The kicks go on through the settling time, so the capsules are driven for about 1.75
        // seconds in all.
        gachaballs.ForEach(ball => ball.play = false);

        gachabodyAnim.Enabled = true;
        gachabodyAnim.Play(MouthOpens);
        yield return MouthTime;
        prizeball.Object.Show();
        prizeball.Play(PrizeAppears);
        yield return PrizeTime;
    }

    private IEnumerator<Wait> Collect()
    {
        if (isGuidedTutorial)
            currStep = HubStep.Gift;
        tap_Label.Hide();
        // A box that is already out isn't made to appear a second time, and without a box there is
        // nothing to show.
        if (giftboxToAppear is { Object.Active: false } box)
        {
            box.Object.Show();
            box.GiftBox_Appear();
        }

        giftboxToAppear = null;
        prizeball.Play(PrizeLeaves);
        yield return CollectingTime;
        prizeball.Object.Hide();
        // The prize is hidden and the lock free before GachaOut asks for it. No wait lies between,
        // so no tap can slip in.
        isAnimating = false;
        GachaOut();
    }

    private IEnumerator<Wait> TakeAway()
    {
        yield return MessageBox.Reverse().Duration;
        coin_Border.Reverse();
        gachabody.Get<Animator>().Play(Leaves);
        PlaySound("whoosh-back");
        yield return SlideTime;
        gachabody.Hide();
        gacha_Blocker.Hide();

        if (isGuidedTutorial || !CanGacha())
        {
            // EndEdit takes the lock itself and would do nothing if it were still held here.
            isAnimating = false;
            _EndEdit();
            yield break;
        }

        ShowEditHints(true);
        gachacaller.Play(CallerIn, 0);
        isAnimating = false;
    }
}
