using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Accounts;
using static Tolvik.Game.Core.WWWProcessor;

namespace Tolvik.Screens.Menus;

// Class quizzes: how many wait to be played, and the rewards of those that have ended.
public sealed partial class UserInformationWindow
{
    private const string JSONQuizListInfoURL = "multi-player-quiz/player", JSONQuizGuestListInfoURL = "multi-player-quiz/guest/history";
    private const string JSONQuizNotificationURLPrefix = "multi-player-quiz/player/";
    private const string JSONQuizNotificationURLSuffix = "/reward", JSONQuizNotificationClaimURLSuffix = "/claim";
    private const string stringQuizNotificationStatusClaimableReward = "Can claim reward";

    public bool hasQuiz = true;
    public List<SceneObject> objectQuizButtonUnplayed = [];
    public List<Label> labelQuizButtonUnplayedQuantity = [];
    public SceneObject panelQuizNotification, groupQuizNotificationReward;
    public Label labelQuizNotificationHeader, labelQuizNotificationUserRank, labelQuizNotificationZivoreroSpeech;
    public Label labelQuizNotificationRewardValue, labelQuizNotificationNoReward;
    public ParticleSystem[] listQuizNotificationParticle;

    /// <summary>The child's own and those of a guest together.</summary>
    public int unplayedQuizzes;

    /// <summary>Of the reward that is shown.</summary>
    public int currentQuizID, intQuizCoinReward;

    private bool hasCheckedQuizzes;

    /// <summary>The child's own list, and after it the quizzes that they played as a guest.</summary>
    public IEnumerator<Wait> CheckQuizStatus(bool isGuest)
    {
        Answer<QuizList>? list = null;
        QuizRequest<QuizList>(isGuest ? JSONQuizGuestListInfoURL : JSONQuizListInfoURL).Send(this, answer => list = answer);
        yield return Wait.Until(() => list is not null);
        if (list!.Status == ResponseStatusType.FAILED_WITH_OFFLINE)
            yield break;
        yield return Wait.For(RunServerCommand(list.Text));
        if (list.Reply.status is null)
            yield break;
        if (list.Succeeded)
            yield return Wait.For(_CheckQuizStatus(list.Reply.data));
        if (!isGuest)
            yield return Wait.For(CheckQuizStatus(isGuest: true));
    }

    public void CloseQuizNotification()
    {
        foreach (var particles in listQuizNotificationParticle)
            particles.Stop();
        panelQuizNotification.Hide();
        // The next quiz's reward may be shown before this reply comes.
        var coins = intQuizCoinReward;
        QuizRequest<ServerResponse>(JSONQuizNotificationURLPrefix + currentQuizID + JSONQuizNotificationClaimURLSuffix)
            .Send(this, answer => _CloseQuizNotification(answer.Status, coins));
    }

    /// <summary>The older claim, by a whole address. It tells nobody of a failure.</summary>
    public IEnumerator<Wait> cCloseQuizNotification(string url)
    {
        var (coins, end) = (intQuizCoinReward, GameClock.Time + 10);
        var request = WebRequest.Get(url, ClassCode.Headers(UserProfileManager.GetCurrentLoggedInGameCode()));
        yield return Wait.Until(() => request.IsDone || GameClock.Time >= end);
        if (request is { IsDone: true, Error: null })
            CountCoinsUp(Coins, Coins + coins);
        else
            GameLog.Debug("ERROR: Could not claim reward. " + request.Error);
        request.Abort();
    }

    public void ShowQuiz() => DisplayMessage("This feature is in the works. Watch this space!", "Quiz in the Making", false);

    private static AccountRequest<T> QuizRequest<T>(string path) where T : ServerResponse, new() =>
        new(path, ClassCode.Headers(UserProfileManager.GetCurrentLoggedInGameCode()));

    private void CheckQuizzesOnce()
    {
        if (hasQuiz && !IsPractising && !hasCheckedQuizzes)
            StartRoutine(CheckQuizStatus(isGuest: false));
        hasCheckedQuizzes = true;
    }

    private IEnumerator<Wait> _CheckQuizStatus(QuizListData? quizzes)
    {
        unplayedQuizzes += quizzes?.active_quiz?.Count(quiz => quiz?.rank == "none") ?? 0;
        objectQuizButtonUnplayed.ForEach(marker => marker.Active = unplayedQuizzes > 0);
        labelQuizButtonUnplayedQuantity.ForEach(label => label.Text = $"{unplayedQuizzes}");
        foreach (var quiz in quizzes?.expired_quiz?.OfType<QuizListItem>() ?? [])
        {
            Answer<QuizNotification>? notice = null;
            QuizRequest<QuizNotification>(JSONQuizNotificationURLPrefix + quiz.quiz_id + JSONQuizNotificationURLSuffix)
                .Send(this, answer => notice = answer);
            yield return Wait.Until(() => notice is not null);
            if (IsLeaving || notice is not { Succeeded: true, Reply.data.reward: [{ status: stringQuizNotificationStatusClaimableReward } reward, ..] })
                continue;
            ShowQuizReward(quiz.quiz_id, reward);
            yield return Wait.While(() => panelQuizNotification.Active);
        }
    }

    private void ShowQuizReward(int quizID, QuizNotificationReward reward)
    {
        (currentQuizID, intQuizCoinReward) = (quizID, int.TryParse(reward.coins, out var coins) ? Math.Max(0, coins) : 0);
        panelQuizNotification.Show();
        labelQuizNotificationHeader.Text = Localiser.Translate("\"{0}\" is over.", reward.quiz_title ?? "");
        labelQuizNotificationUserRank.Text = Localiser.Translate("You came {0}!", Localiser.Translate(reward.position ?? "").ToLowerInvariant());
        labelQuizNotificationHeader.Shorten();
        labelQuizNotificationUserRank.Shorten();
        labelQuizNotificationRewardValue.ShowNumber(intQuizCoinReward);
        (groupQuizNotificationReward.Active, labelQuizNotificationNoReward.Object.Active) = (intQuizCoinReward > 0, intQuizCoinReward == 0);
        var praise = reward.position switch { "First" => "Perfect!", "Second" => "Excellent!", "Third" => "Nice!", _ => null };
        labelQuizNotificationZivoreroSpeech.ShowTerm(praise ?? "Good try!");
        foreach (var particles in praise is null ? [] : listQuizNotificationParticle)
            particles.Play();
    }

    private void _CloseQuizNotification(ResponseStatusType status, int coins)
    {
        if (status is ResponseStatusType.FAILED_WITH_OFFLINE or ResponseStatusType.FAILED_WITH_TIME_OUT)
            DisplayMessage(NoConnection, "ERROR", false);
        else if (status != ResponseStatusType.SUCCESS)
            FailureMessages.ShowStandardError(status);
        else if (coins > 0)
        {
            particleQuizRewardGain.Play();
            CountCoinsUp(Coins, Coins + coins);
        }
    }
}
