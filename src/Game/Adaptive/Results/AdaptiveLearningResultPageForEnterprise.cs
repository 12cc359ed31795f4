using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using static Tolvik.Game.Adaptive.AdaptiveLearningManager;
using static Tolvik.Game.Core.UserProfileManager;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Game.Adaptive;

/// <summary>
/// Closes an adaptive game on three pages: how it went, the coins it brought, and what to play next. It only shows what the
/// result and the service's reply hold; nothing is scored or paid here.
/// </summary>
public sealed partial class AdaptiveLearningResultPageForEnterprise : AdaptiveResultPage
{
    /// <summary>Seconds in which the bar behind the stars reaches the next one.</summary>
    public float starSpeed = 0.5f;

    /// <summary>The best badge is for the top 5 percent of the world, and so on.</summary>
    public int[] badgePercentageLevels = [5, 15, 30, 50, 100];
    public int numberOfAttemptsToGetBestScore = 1;

    /// <summary>Seconds of each count.</summary>
    public float lifeBonusDuration, starBonusDuration, timeBonusDuration, totalBonusDuration;
    public AudioClip? clickingSound, coinCollectingSound, winningMusicStartClip, winningMusicLoopingClip;
    public AudioSource backgroundMusicAudioSource;

    public SceneObject resultPageObject;
    public Label resultPageTitleLabel, lblSkillName, skillPercentageBarLabel;
    public Sprite skillPercentageBarSprite;

    public SceneObject starBarWin;
    public SceneObject[] starParticleObjects = [];

    public SceneObject backgroundObject, scoreBodyObject, percentileBodyObject, totalScoreBoardObject, newBestScoreObject;
    public Label lblLifeBonus, lblStarBonus, lblTimeBonus, attemptNumberLabel;

    /// <summary>The older layout doesn't count accuracy.</summary>
    public Label? lblAccuracyBonus, lblAccuracyBonusForPracticeMode;
    public Label? lblTotalBonus, lblTotalBonusForPracticeMode, lblBestScore;

    public SceneObject backgroundObjectForPracticeMode, practiceModeLabelObject, scoreBodyObjectForPracticeMode, totalScoreBoardObjectForPracticeMode;
    public Label lblLifeBonusForPracticeMode, lblStarBonusForPracticeMode, lblTimeBonusForPracticeMode;

    /// <summary>One for each of <see cref="badgePercentageLevels"/>.</summary>
    public SceneObject[] badgeObjects = [];
    public SceneObject badgeContainerObject, badgeParticleObject, worldTopObject, tapToContinueObject;
    public Label worldTopLabel;

    [NotCopied] public AdaptiveLearningResult resultData;
    [NotCopied] public ResponseData? currentGameResponseData;
    [NotCopied] public int currentTopPercentage;

    private static bool IsNormal => LoginMode == PlayerLoginMode.NORMAL_MODE;

    private ResponsePlanet? currentPlanet => currentGameResponseData?.planet;
    private PercentileCalculator.PercentileInfo[] currentPercentiles => currentGameResponseData?.percentiles ?? [];
    private int[] currentScoreHistory => currentGameResponseData?.score_history ?? [];

    /// <summary>Before this game.</summary>
    private int BestScore => currentGameResponseData?.result_progress?.best_score ?? 0;

    /// <summary>Before <see cref="ShowResult"/>, for a game whose questions came with a reply.</summary>
    public void SetGameResponseData(ResponseData gameResponseData)
    {
        currentGameResponseData = gameResponseData;
        // From a mission the hub sent the child on, the way leads back to the hub.
        if (currentPlanet is { } planet && IsMissionFromHub(planet))
            isAvailableToRecommendGame = false;
    }

    public void ShowResult(AdaptiveLearningResult currentResultData)
    {
        resultData = currentResultData;
        RatingPageScript.AddRatingPageCounter();
        if (DataManager.isPlayingAssignedGameFromPlaylist)
            isAvailableToRecommendGame = false;
        FindAudioSources(backgroundMusicAudioSource);

        foreach (var part in Layout.Parts)
            part.Show();
        foreach (var label in Layout.Labels)
            label?.Text = "0";
        var skillName = currentPlanet is { } planet ? planet.skill_name : resultData.skillName;
        lblSkillName.Text = GameSetting.GetLocalizedString(skillName ?? "");
        resultPageTitleLabel.Text = GameSetting.GetLocalizedString(resultData.isPassed ? "STAGE COMPLETED" : "GAME OVER");
        ShowOutcome(resultData.isPassed, resultPageTitleLabel, nextGameMessageLabel);
        var skill = resultData.isPassed ? resultData.skillPercentage : 0;
        (skillPercentageBarSprite.FillAmount, skillPercentageBarLabel.Text) = (skill, Percent(skill));
        if (IsNormal)
            CompareWithBefore();
        if (isAvailableToRecommendGame && (!IsNormal || currentGameResponseData?.next_planets is not { Length: > 0 }))
            FindLocalRecommendations();
        PlayWinningBackgroundMusic();
        StartRoutine(RunAnimation());
    }

    public void PlayClickingSound() => thisAudioSource.PlayOneShot(clickingSound);

    public void PlayWinningBackgroundMusic() => StartRoutine(RunWinningPlayingBackgroundMusic());

    /// <summary>The best badge that this percentage earns; −1 when it earns none.</summary>
    public int GetBadgeIndex(int topPercentage) => Array.FindIndex(badgePercentageLevels, level => level >= topPercentage);

    private IEnumerator<Wait> RunWinningPlayingBackgroundMusic() => RunMusic(backgroundMusicAudioSource, winningMusicStartClip, winningMusicLoopingClip);

    private void CompareWithBefore()
    {
        lblBestScore?.ShowNumber(BestScore);
        if (currentScoreHistory is { Length: > 0 } history)
        {
            // The best may come from another build, whose games this history doesn't hold.
            if (BestScore > 0 && Array.IndexOf(history, BestScore) is >= 0 and var best)
                ShowAttempts(best + 1);
            if (resultData.totalScore > BestScore)
                numberOfAttemptsToGetBestScore = history.Length + 1;
        }
        foreach (var badge in badgeObjects)
            badge.Hide();
        if (currentPercentiles.Length > 0)
            currentTopPercentage = PercentileCalculator.GetTopPercentage(resultData.totalScore, currentPercentiles);
    }

    private void ShowAttempts(int attempts)
    {
        attemptNumberLabel.Text = Localiser.Translate("Best score on try {0}", attempts);
        attemptNumberLabel.Object.Show();
    }

    private static int Number(string? text) => int.TryParse(text, out var number) ? number : 0;

    /// <summary>What the login mode shows: practice knows no stars, no best score and no world.</summary>
    private ScoreLayout Layout => LoginMode switch
    {
        PlayerLoginMode.NORMAL_MODE => new([backgroundObject, starBarWin, scoreBodyObject, percentileBodyObject],
            [lblLifeBonus, lblStarBonus, lblTimeBonus, lblAccuracyBonus, lblTotalBonus], totalScoreBoardObject),
        PlayerLoginMode.PRACTISE_MODE => new([backgroundObjectForPracticeMode, practiceModeLabelObject, scoreBodyObjectForPracticeMode],
            [lblLifeBonusForPracticeMode, lblStarBonusForPracticeMode, lblTimeBonusForPracticeMode, lblAccuracyBonusForPracticeMode, lblTotalBonusForPracticeMode],
            totalScoreBoardObjectForPracticeMode),
        _ => new([], [], null),
    };

    /// <param name="Labels">Life, stars, time, accuracy and total, or none.</param>
    private sealed record ScoreLayout(SceneObject[] Parts, Label?[] Labels, SceneObject? TotalBoard);
}
