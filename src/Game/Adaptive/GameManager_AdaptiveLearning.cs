using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using static Tolvik.Game.Core.WWWProcessor;

namespace Tolvik.Game.Adaptive;

/// <summary>
/// The older base of games that move between their levels by themselves, without the adaptive engine. Such a game brings its
/// questions along, keeps its own lives, offers its tutorial when it wants to, and shows its own result.
/// </summary>
public abstract class GameManager_AdaptiveLearning<TRecord> : QuestionGame<TRecord> where TRecord : GameManager_Tolvik.ResponseQuestion, new()
{
    /// <summary>The questions, in the shape in which the service sends them.</summary>
    public string sampleJsonData = "";

    private protected sealed override bool IsOnItsOwn => true;

    protected sealed override bool ShowsResultPage => false;

    public sealed override void GETQuestion() => ConvertedReturnGETJSON(sampleJsonData);

    public void ConvertedReturnGETJSON(string jsonString)
    {
        GameLog.Debug("jsonString : " + Private.Shown(jsonString));
        OnGettingQuestionsComplete(ResponseStatusType.SUCCESS, jsonString);
    }

    /// <summary>Only in a development build, whatever the debug switch of the other games says.</summary>
    public sealed override bool IsDebugMode() => Installation.IsDevelopment;

    /// <summary>Passes the question by; the game doesn't judge it.</summary>
    public sealed override void ClickToSkipQuestionWithWrong()
    {
        AddSkipped("0");
        UpdateCurrentQuestionInProgressBar(false);
        NextQuestion();
    }

    /// <summary>Marks the place of the current question.</summary>
    public void UpdateCurrentQuestionInProgressBar(bool isCorrect) => UpdateProgressBar(currentQuestionIndex, isCorrect);
}
