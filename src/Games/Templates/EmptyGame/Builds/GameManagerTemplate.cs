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

    /// <summary>Of the service's question only the id is used.</summary>
    protected override ResponseQuestion_Example GetCurrentQuestion()
    {
        var answer = dummyAnswer[currentQuestionIndex];
        return new() { id = base.GetCurrentQuestion().id, question = $"{answer - 1} + 1", answer = $"{answer}" };
    }

    protected override bool ScorePulsesAlways => true;

    protected override GameResult Score(string planet, string difficulty, float remainingTime) =>
        EarlyScore(difficulty, remainingTime);

    protected override object Record(GameResult result, string difficulty) => RecordWithoutLevel(result, difficulty);
}
