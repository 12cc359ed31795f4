/*
 * Shows the coins that a passed game brought and then leads on to the next page.
 * RunCollectingCoins brings the page in, has SetRewards read the amounts, and lets Earn count them
 * into one shared total, card by card. The button comes last; its tap runs ClickToCollectCoin,
 * which slides the page away and starts the next one.
 */
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using static Tolvik.Game.Core.UserProfileManager;

namespace Tolvik.Game.Adaptive;

// The second page: the coins of a game that was passed.
public sealed partial class AdaptiveLearningResultPageForEnterprise
{
    public SceneObject coinCollectionPageObject, coinCollectionBlockerObject, coinCollectionBodyObject, coinCollectionButtonDoneObject;

    /// <summary>They fly in from the side, one after the other.</summary>
    public SceneObject win, firstWin;
    public Label winRewardLabel, winOfTheDayRewardLabel, lblTotalCoinEarned;

    [NotCopied] public int _winReward, _firstWinOfTheDayReward, _totalCoinEarned;

    public void ClickToCollectCoin()
    {
        PlayClickingSound();
        // Hidden before the routine starts, so that a second tap can't start it again.
        coinCollectionButtonDoneObject.Hide();
        StartRoutine(RunLeavingCoinPage());
    }

    private IEnumerator<Wait> RunCollectingCoins()
    {
        coinCollectionPageObject.Show();
        coinCollectionBlockerObject.ScaleTo(1, 0.1f, Ease.In);
        yield return 0.1f;
        coinCollectionBodyObject.Show();
        yield return Wait.For(BringIn(coinCollectionBodyObject));

        // Without a login mode no reward is read or counted, and the page goes straight on to its
        // button.
        if (AdaptiveLearningManager.LoginMode != PlayerLoginMode.NONE)
        {
            SetRewards();
            winRewardLabel.Text = Localiser.Translate(_winReward == 1 ? "You won 1 coin" : "You won {0} coins", _winReward);
            winOfTheDayRewardLabel.Text = Localiser.Translate(
                _firstWinOfTheDayReward == 1 ? "First win today: 1 more coin" : "First win today: {0} more coins", _firstWinOfTheDayReward);
            yield return Wait.For(Earn(win, _winReward));
            if (_firstWinOfTheDayReward > 0)
                yield return Wait.For(Earn(firstWin, _firstWinOfTheDayReward));
            else
                firstWin.Hide();
        }
        yield return 0.85f;

        lblTotalCoinEarned.Object.ScaleTo(1.1f, 0.25f);
        yield return 0.25f;
        lblTotalCoinEarned.Object.ScaleTo(1, 0.5f);
        // The button appears while the total is still shrinking back, 0.1 seconds into the 0.5.
        yield return 0.1f;
        coinCollectionButtonDoneObject.Show();
    }

    private void SetRewards()
    {
        // A normal game earns the coins listed for exactly the stars it reached, and 0 when the
        // reply or that entry is missing. Practice pays a fixed amount and has no daily extra.
        var rewards = currentGameResponseData?.coin_rewards;
        (_winReward, _firstWinOfTheDayReward) = IsNormal
            ? (rewards?.game_pass_for_all?.FirstOrDefault(pass => pass.difficulty == resultData.numberOfStarsObtained)?.coin ?? 0, rewards?.game_daily_first ?? 0)
            : (GameSetting.PRACTISE_MODE_GAME_COMPLETION_REWARDING_COINS, 0);
    }

    /// <summary>
    /// Not an iterator itself: the total rises as soon as this is called, and only the returned
    /// count takes time. Starting from 0, rewards of 3 and then 1 count from 0 to 3 and from 3 to
    /// 4.
    /// </summary>
    private IEnumerator<Wait> Earn(SceneObject card, int coins)
    {
        var before = _totalCoinEarned;
        _totalCoinEarned += coins;
        return CountUps.EarnCoins(card, lblTotalCoinEarned, before, _totalCoinEarned, () => thisAudioSource.PlayOneShot(coinCollectingSound));
    }

    private IEnumerator<Wait> RunLeavingCoinPage()
    {
        coinCollectionBodyObject.MoveTo(-3000, coinCollectionBodyObject.Y, 0.2f);
        yield return 0.2f;
        StartRoutine(RunShowingNextPage());
    }
}
