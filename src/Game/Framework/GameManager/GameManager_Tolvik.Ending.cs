using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.Framework;

// Scoring, the post and the result page.
public abstract partial class GameManager_Tolvik
{
    public IEnumerator<Wait> RunEndingAnimation()
    {
        if (showHintButton)
        {
            Ui?.HideHintButtonOne();
            Ui?.HideHintButtonTwo();
        }
        GetSoundManager()?.StopBackgroundMusic();
        GetSoundManager()?.StopAllSoundEffectsInLoop();
        PaintResultAhead();
        yield return timeBeforeResult;
        var remainingTime = build == GameBuild.First ? timeBonus : (IsQuiz ? UsualSeconds : totalGameTime) - (GameClock.Time - gameStartedTime);
        GameLog.Debug("remainingTime = " + remainingTime);
        var data = GetQuestionResponseData();
        var difficulty = useDummyData ? "1" : data?.status?.difficulty ?? playerCurrentDifficulty;
        var planet = useDummyData ? planetID : data?.planet?.id ?? planetID;
        Ui?.HideGamePanel();
        Ui?.HideGuiPanel();
        GameLog.Debug("Game ends and calculate score.");
        if (IsQuiz)
            EndQuiz(difficulty, remainingTime);
        else
            EndNormally(difficulty, planet, remainingTime, data);
    }

    private protected void PaintResultAhead() => Ui?.resultPage?.PaintAhead(userCorrectCount * 100 >= passingAccuracy * totalQuestions);

    private void EndNormally(string difficulty, string planet, float remainingTime, ResponseData? data)
    {
        var result = Score(planet, difficulty, remainingTime);
        GameLog.Debug("_gameResult.userScore : " + result.userScore);
        if (!useDummyData)
            StartRoutine(NewPost().wwwPOSTGameResult(planet, GameJson.Write(Record(result, difficulty))));
        DataManager.lastUserResultData = new(planetID, result.userScore, result.isPassed, result.isAcquiredSpeedBadge, result.isAcquiredAccuracyBadge,
            [.. userAnswerList.Select(answer => new DataManager.UserAnswerData(answer.question_id ?? "", answer.answer ?? "", answer.correct == "1"))]);
        if (ShowsResultPage)
            Ui?.ShowResultPage(planet, result.userAccuracy, result.userScore, result.rank, result.isAcquiredSpeedBadge, result.isAcquiredAccuracyBadge,
                result.isPassed, difficulty, gameTitle, rankNameArray, Ui.GetWorldTopScore(), data?.coin_rewards);
    }

    protected virtual GameResult Score(string planet, string difficulty, float remainingTime) =>
        GameUtilTolv.calculateGameResult(planet, difficulty, userCorrectCount, totalQuestions, remainingTime, passingAccuracy);

    /// <summary>The result as the service gets it.</summary>
    protected virtual object Record(GameResult result, string difficulty) => new JsonResult
    {
        score = result.userScore.ToString(),
        status = result.isPassed.ToString(),
        difficulty = difficulty,
        badges = new() { speed = result.isAcquiredSpeedBadge.ToString(), accuracy = result.isAcquiredAccuracyBadge.ToString() },
        answers = userAnswerList,
    };

    private void EndQuiz(string difficulty, float remainingTime)
    {
        if (useDummyData)
        {
            Ui?.ShowResultPageForQuiz(userCorrectCount, 0, 0);
            return;
        }
        var multiplier = difficulty switch { "1" => 1, "2" => 1.5f, "3" => 2, "4" => 2.5f, "5" => 3, _ => 0 };
        var timeBonus = Math.Max(0, (int)MathF.Round(remainingTime * 3 * multiplier));
        var total = timeBonus + userCorrectCount * 1000;
        StartRoutine(NewPost().wwwPOSTGameResultForQuizMode(GameJson.Write(new JsonResultForQuizMode
        {
            score = total.ToString(),
            quiz_id = DataManager.lastQuizID,
            difficulty = difficulty,
            type = DataManager.lastQuizType,
            answers = userAnswerList,
        })));
        Ui?.ShowResultPageForQuiz(userCorrectCount, timeBonus, total);
    }

    private ServerRequest NewPost()
    {
        var request = new ServerRequest();
        request.Callback_POST += OnServerRequestPostCallback;
        return request;
    }

    /// <summary>The page opens however the post ends: what couldn't be sent waits on the device.</summary>
    public void OnServerRequestPostCallback(string postResult) => GameLog.Debug("postResult: " + postResult);
}
