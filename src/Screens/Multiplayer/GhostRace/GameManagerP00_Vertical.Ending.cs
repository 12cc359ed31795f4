/*
 * Ends a race once and plays its finale. endGame closes the game state, settles the points, fixes
 * the winner, sends the result and starts endGameAnim, which shows the last shot, the result
 * panel, the cheering racer and the gain in experience, in that order. Totals come in through
 * collectingScore, one for each racer, and the leaderboard is filled when all are there. isPassed
 * and after are set before the finale begins, and its steps only read them.
 */
using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Multiplayer;

// The end of a race: result, finale, leaderboard and experience.
public sealed partial class GameManagerP00_Vertical
{
    public Label lblWin, lblLose, lblWinnerRedBlue, lblTeamScore, lblPlayerExpCurrent, lblPlayerExpMax;
    public Sprite playerExpBar;
    public SceneObject redBubble, blueBubble, redSheild, blueSheild, rankHighlighter;
    public MultiPlayerRankBar[] rankArr;

    /// <summary>For the winner, and for who has raced well.</summary>
    public SceneObject[] prizes;

    public SceneObject[] rankPosArr;

    /// <summary>Who cheers at the end: the child, or the best of the blue team where that has won.</summary>
    public TolvikMulti_ZivoreroParts racer;
    public SceneObject robotRacer;
    public ParticleSystem confetti;

    /// <summary>The red team won.</summary>
    [NotCopied] public bool isPassed;

    private readonly List<Standing> leaderBoardList = [];
    private RaceProgress before = new(), after = new();

    /// <summary>One racer's total, for the leaderboard.</summary>
    /// <param name="ghost">Null for the child.</param>
    public void collectingScore(int score, GhostScriptP00_Vertical? ghost = null)
    {
        leaderBoardList.Add(new(score, ghost));
        GameLog.Debug("leaderBoardList.Count : " + leaderBoardList.Count);
        // Waits for all ghosts and the child: with three ghosts the first three calls end here and
        // the fourth fills the board.
        if (leaderBoardList.Count < numberOfBot + 1)
            return;
        foreach (var (rank, racer) in leaderBoardList.OrderByDescending(standing => standing.Total).Index())
            ShowRank(rank, racer);
    }

    /// <summary>The result goes out at once: whoever leaves during the finale loses nothing.</summary>
    private void endGame()
    {
        // A second call returns here, so the child isn't listed twice and the result isn't posted
        // twice.
        if (currentGameState != gameState.start)
            return;
        currentGameState = gameState.goingToEnd;
        GameLog.Debug("GameOver!");
        leaveDialog.Hide();
        // Points of an answer that RunScore hasn't delivered yet still count for the team. This
        // has to come before isPassed is set, because AddPoints renews scoreDiff.
        AddPoints(isFriendly: true, TakePoints());
        // A draw gives 0 and so goes to the blue team.
        isPassed = scoreDiff > 0;
        after = before.After(playerTotalScore);
        postResult();
        collectingScore(playerTotalScore);
        lblQuestion.ShowTerm("Game Over !!");
        questionHolder.MoveTo(0, QuestionY, Slide, Ease.Out);
        foreach (var medal in new[] { questionGold, questionSilver, questionBronze })
            medal.Hide();
        StartRoutine(endGameAnim());
    }

    private void ShowRank(int rank, Standing racer)
    {
        var (bar, slot) = (rankArr[rank], rankPosArr[rank].LocalPosition);
        bar.Object.LocalPosition = slot;
        // False just for a ghost of the blue team. The child has no ghost and so counts as allied.
        bar.setAllied(racer.Ghost is not { isAllied: false });
        if (racer.Ghost is { } ghost)
            bar.setDetails(rank, ghost.DisplayName, Thousands.Write(racer.Total), ghost.avatarID);
        else
        {
            bar.setDetails(rank, GameSetting.GetLocalizedString("You"), Thousands.Write(racer.Total), $"{AvatarPictures.StoredNumber}");
            rankHighlighter.LocalPosition = slot;
        }
        bar.Object.MoveTo(0, slot.Y, 0.35f);
    }

    private IEnumerator<Wait> endGameAnim()
    {
        var (laser, bubble, beam, shield, otherShield) = isPassed
            ? (outerLaserRed, redBubble, redBeam, redSheild, blueSheild)
            : (outerLaserBlue, blueBubble, blueBeam, blueSheild, redSheild);
        lblWinnerRedBlue.ShowTerm(isPassed ? "RED TEAM" : "BLUE TEAM");
        lblTeamScore.Text = Thousands.Write(isPassed ? scoreFriendly : scoreEnemy);
        panelGame.MoveTo(0, -200, 3);
        yield return 3;

        (laser.Width, laser.Height) = (200, 2000);
        bubble.ScaleTo(2, 1.2f, Ease.BounceIn);
        sounds.PlayOneShot(s_lastShot);
        yield return 2;

        bubble.ScaleTo(0, 1);
        (beam.Width, beam.Height) = (laser.Width, laser.Height);
        beam.Object.ScaleTo(1, 1);
        yield return 1.2f;

        beam.Object.ScaleTo(new Vector3(0, 1, 0), 2);
        laser.Object.ScaleTo(new Vector3(0, 1, 1), 2);
        sounds.PlayOneShot(s_lastBurst);
        otherShield.FadeTo(0, 0.1f);
        shield.ScaleTo(3, 3);
        // Waits until the shaking is over, since that leaves the panel off its place; the next
        // move brings it back to the middle.
        yield return Wait.For(RunShaking(2));
        panelGame.MoveTo(0, 0, 0.5f);
        yield return 1;

        sounds.Stop();
        sounds.PlayOneShot(isPassed ? s_win : s_lose);
        (isPassed ? lblWin : lblLose).Object.Show();
        ShowPrize(prizes[isPassed ? 0 : 1]);
        panelEndGame.MoveTo(0, 0, 0.25f);
        panelGame.Hide();
        ShowWinner();
        confetti.Object.Show();
        yield return Wait.For(RunExperience());
    }

    /// <summary>Fills what the lines leave free: large below two, smaller below four. Six leave nothing.</summary>
    private void ShowPrize(SceneObject prize)
    {
        const float belowLines = 85;
        // The last line in use and the last one there is. If six lines stood 100 apart from 0 to
        // -500, three ghosts would give -300 and -500: the prize sits at -400 - 85 = -485 with
        // scale 200 / 400 = 0.5. With one ghost the scale is 1; with five it is 0 and the prize
        // stays hidden.
        var (last, lowest) = (rankPosArr[numberOfBot].Y, rankPosArr[^1].Y);
        prize.LocalPosition = new(0, (last + lowest) / 2 - belowLines, 0);
        prize.LocalScale = new((last - lowest) / (rankPosArr[1].Y - lowest));
        prize.Active = last > lowest;
    }

    private void ShowWinner()
    {
        // After a red win the racer stays as it is. MaxBy gives null if there is no blue ghost,
        // and then nothing changes either.
        if (!isPassed && leaderBoardList.Where(standing => standing.Ghost is { isAllied: false }).MaxBy(standing => standing.Total)?.Ghost is { } best)
        {
            robotRacer.Active = best.avatarID == RaceRobots.Id;
            racer.Object.Active = !robotRacer.Active;
            racer.Wear(ZivoreroOutfit.OfAvatar(int.TryParse(best.avatarID, out var face) ? face : 0));
        }
        racer.figure.Play(TolvikMulti_ZivoreroParts.Joy);
    }

    private IEnumerator<Wait> RunShaking(float seconds)
    {
        const float reach = 0.05f, sway = 0.5f;
        for (var time = 0f; time < seconds; time += sway)
        {
            // A random point in a disc of radius 0.05. The square root spreads the points evenly;
            // without it they would crowd in the middle.
            var (sin, cos) = MathF.SinCos(GameRandom.Range(0, MathF.Tau));
            yield return panelGame.MoveToWorld(new Vector3(cos, sin, 0) * (reach * MathF.Sqrt(GameRandom.Value)), sway, Ease.InOut);
        }
    }

    private IEnumerator<Wait> RunExperience()
    {
        const float counting = 2;
        lblPlayerExpMax.Text = Thousands.Write(before.levelRank);
        GameLog.Debug("playerExperience : " + after.playerExperience);
        yield return lblPlayerExpCurrent.Object.Count(0, 1, counting, share =>
        {
            // The bar is measured by the old level's limit. From 900 to 1100 with a limit of 1000,
            // half the count shows 1000 and a full bar; after that the number climbs on and Clamp
            // holds the bar at 1.
            var experience = before.playerExperience + (after.playerExperience - before.playerExperience) * share;
            lblPlayerExpCurrent.Text = Thousands.Write((int)Math.Round(experience));
            playerExpBar.FillAmount = (float)Math.Clamp(experience / before.levelRank, 0, 1);
        });
        // A new level changes just the limit beside the number; the bar stays as the count left
        // it.
        if (after.playerLevel == before.playerLevel)
            yield break;
        lblPlayerExpMax.Text = Thousands.Write(after.levelRank);
        GameLog.Debug("playerLevel : " + after.playerLevel);
    }

    private sealed record Standing(int Total, GhostScriptP00_Vertical? Ghost);
}
