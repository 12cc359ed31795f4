using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;

namespace Tolvik.Games.TemplateGames.EmptyGame;

/// <summary>The oldest build: it has its own answers and its own scoring, and a strip for trying the device's list of profiles.</summary>
public sealed class GameManagerTemplate : GameManager_Template
{
    public int[] dummyAnswer = [3, 2, 4, 5, 6, 8];

    /// <summary>The game code to be looked up.</summary>
    public InputField? txtGameCode;

    [NotCopied] public JsonResponseMultipleProfileCheckGameCode? jResponseProfile;

    public GameManagerTemplate() => (feedbackTime, timeBeforeScore, timeAfterScore) = (1.5f, 0, 0);

    /// <summary>Unlike other games' it gives the speed badge for any time left, and points for the time without a right answer.</summary>
    public static GameResult Score(int correct, int questions, float timeBonus, string difficulty)
    {
        var multiplier = difficulty is "1" or "2" or "3" or "4" or "5" ? GameUtilTolv.MultiplierOf(difficulty) : 0;
        var accuracy = correct * 100 / questions;
        return new()
        {
            multiplier = multiplier,
            userAccuracy = accuracy,
            userScore = (int)(Math.Max(0, timeBonus) * 50 * multiplier) + correct * 1000 + (accuracy > 79 ? 3000 : 0),
            isAcquiredSpeedBadge = timeBonus > 0,
            isAcquiredAccuracyBadge = accuracy > 79,
            isPassed = accuracy >= 60,
            rank = Math.Max(0, accuracy / 20 - 1),
        };
    }

    /// <summary>Puts the player of the code that was typed into the device's list.</summary>
    public IEnumerator<Wait> checkGameCodeForMultipleProfile()
    {
        var request = WebRequest.Post(GameSetting.DOMAIN_NAME + "game/game-code" + GameUtilTolv.ApiVersion, new WebForm().Add("game_code", txtGameCode!.Value));
        yield return request;
        if (request.Error is { } error)
        {
            GameLog.Debug("post Error: " + error);
            yield break;
        }
        jResponseProfile = GameJson.Read<JsonResponseMultipleProfileCheckGameCode>(request.Text);
        if (jResponseProfile?.status is "failed" or "fail")
            GameLog.Debug("jResponseProfile.status Failed");
        if (jResponseProfile?.data is { student_id: { } code } player)
            GameUtilTolv.addOnePlayerProfile(code, player.first_name ?? "", player.last_name ?? "", player.grade ?? "", player.total_star ?? "",
                player.nick_name1 ?? "", player.nick_name2 ?? "", player.avatar_id ?? "");
    }

    protected override bool ResultNamesLevel => false;

    /// <summary>Of the service's question only the id is used.</summary>
    protected override ResponseQuestion_Example GetCurrentQuestion()
    {
        var answer = dummyAnswer[currentQuestionIndex];
        return new() { id = base.GetCurrentQuestion().id, question = $"{answer - 1} + 1", answer = $"{answer}" };
    }

    protected override GameResult Score(string planet, string difficulty, float remainingTime)
    {
        var result = Score(userCorrectCount, totalQuestions, remainingTime, difficulty);
        if (result.isPassed)
            GameSetting.SetPlanetDiff(planetID, $"{CurrentLevel + 1}");
        return result;
    }
}
