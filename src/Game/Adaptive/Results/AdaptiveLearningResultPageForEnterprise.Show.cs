/*
 * Plays the first result page as one chain of routines, each waiting for the one before.
 * RunAnimation lights the stars, then RunResultGraph draws the graph, counts the points into the
 * labels of the current layout and, in normal mode, adds the best score and the place in the
 * world. The tap object appears only at the end, and ClickToContinue then picks the coin page or
 * the next one. ShowResult must have set the result and the standing first.
 */
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Adaptive;

// The first page, from the title to the tap that leads on.
public sealed partial class AdaptiveLearningResultPageForEnterprise
{
    private IEnumerator<Wait> RunAnimation()
    {
        yield return 0.1f;
        resultPageObject.Get<PositionTween>().Forward();
        yield return 0.4f;
        // Only a passed game in normal mode lights stars, half a second apart, so 3 stars hold the
        // graph back by 1.5 seconds.
        for (var star = 0; IsNormal && resultData.isPassed && star < resultData.numberOfStarsObtained; star++)
        {
            LightStar(star, starSpeed);
            yield return 0.5f;
        }
        yield return Wait.For(RunResultGraph());
    }

    private IEnumerator<Wait> RunResultGraph()
    {
        yield return Wait.For(resultProgressGraph.RunGraphAnimation(resultData));
        var (labels, board) = (Layout.Labels, Layout.TotalBoard);
        // The layout has no labels outside normal and practice mode, so the length check guards
        // the fixed indexes below.
        if (resultData.isPassed && labels.Length > 0)
        {
            yield return 0.5f;
            yield return Wait.For(textIncreament(labels[0], 0, resultData.lifeScore, lifeBonusDuration));
            yield return Wait.For(textIncreament(labels[1], 0, resultData.starScore, starBonusDuration));
            yield return Wait.For(textIncreament(labels[2], 0, resultData.timeScore, timeBonusDuration));
            yield return Wait.For(textIncreament(labels[3], 0, resultData.accuracyScore, timeBonusDuration));
        }
        if (board is not null)
            yield return Wait.For(BringIn(board));
        if (resultData.isPassed && labels.Length > 0)
        {
            yield return Wait.For(textIncreament(labels[4], 0, resultData.totalScore, totalBonusDuration));
            // Equalling the best is no new best. Without a reply BestScore is 0 and any points
            // would beat it, so the reply is required as well.
            if (IsNormal && currentGameResponseData is not null && resultData.totalScore > BestScore)
                yield return Wait.For(CelebrateBestScore());
            else
                yield return 0.2f;
        }
        if (IsNormal)
        {
            ShowPlaceInTheWorld();
            yield return Wait.For(BringIn(worldTopObject));
        }
        tapToContinueObject.Show();
    }

    /// <summary>
    /// Waits twice as long as the move takes, so the board rests for 0.2 seconds before the caller
    /// goes on.
    /// </summary>
    private static IEnumerator<Wait> BringIn(SceneObject board)
    {
        board.MoveTo(0, board.Y, 0.2f, Ease.BounceIn);
        yield return 0.4f;
    }

    private IEnumerator<Wait> CelebrateBestScore()
    {
        lblBestScore?.ShowNumber(resultData.totalScore);
        lblBestScore?.Object.Find<ScaleTween>()?.Forward();
        yield return 0.2f;
        newBestScoreObject.Show();
        yield return 0.3f;
        // CompareWithBefore has set this to one more than the number of earlier scores: after 4 of
        // them it shows 5. With no history it keeps the value it had.
        ShowAttempts(numberOfAttemptsToGetBestScore);
        attemptNumberLabel.Object.Find<ScaleTween>()?.Forward();
        yield return 0.2f;
    }

    private void ShowPlaceInTheWorld()
    {
        // The percentage stays at 0 when the reply held no percentiles, so a value below 1 means
        // there is nothing to compare with.
        if (!resultData.isPassed || currentTopPercentage < 1)
        {
            worldTopLabel.FontSize = 40;
            worldTopLabel.Text = GameSetting.GetLocalizedString(resultData.isPassed ? "Insufficient data" : "Try Again");
            return;
        }
        // With the default levels 12 gives index 1, and 70 gives 4, the last of five badges. An
        // index of -1 falls back to the last badge too.
        var (index, last) = (GetBadgeIndex(currentTopPercentage), badgeObjects.Length - 1);
        badgeContainerObject.Show();
        badgeObjects[index < 0 ? last : index].Show();
        badgeParticleObject.Active = index == 0;
        // The last badge names no percentage; its words follow the stars instead.
        worldTopLabel.Text = index >= 0 && index < last
            ? Localiser.Translate("Top {0}% of all players", currentTopPercentage)
            : GameSetting.GetLocalizedString(resultData.numberOfStarsObtained switch { >= 5 => "Excellent!(2)", >= 3 => "Great!", >= 1 => "Good!", _ => "Try Again" });
    }

    /// <summary>The result has been read.</summary>
    public void ClickToContinue()
    {
        PlayClickingSound();
        tapToContinueObject.Hide();
        foreach (var particles in starParticleObjects)
            particles.Hide();
        if (resultData.numberOfStarsObtained >= 4)
        {
            GameLog.Debug("Request In-App Review");
            StoreReviewPrompt.Instance.RequestReview();
        }
        badgeParticleObject.Hide();
        // Games from a playlist and lost games skip the coin page.
        if (DataManager.isPlayingAssignedGameFromPlaylist || !resultData.isPassed)
            StartRoutine(RunShowingNextPage());
        else
            StartRoutine(RunCollectingCoins());
    }
}
