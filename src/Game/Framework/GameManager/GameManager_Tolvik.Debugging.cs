using Tolvik.Engine;

namespace Tolvik.Game.Framework;

// The skip buttons and the level selector of development builds.
public abstract partial class GameManager_Tolvik
{
    private void CreateDebugPanel()
    {
        gameDebugController = Templates.Make<DebugController>("Prefabs/Panel_Debug", Ui?.GetUiRoot());
        gameDebugController?.SetCallbackToDifficultyButton(ClickToSelectDifficulty);
        gameDebugController?.SetCallbackToCorrectButton(ClickToSkipQuestionWithCorrect);
        gameDebugController?.SetCallbackToWrongButton(ClickToSkipQuestionWithWrong);
    }

    public void ClickToSelectDifficulty() => Templates.Make("Prefabs/Panel_DifficultySelection", Ui?.GetUiRoot());

    public void ClickToSkipQuestionWithCorrect()
    {
        AddSkipped("1");
        IncreaseUserCorrectCount();
        UpdateCurrentQuestionInProgressBar(true, "", "");
        NextQuestion();
    }

    public virtual void ClickToSkipQuestionWithWrong()
    {
        AddSkipped("0");
        try
        {
            SubmitAnswer();
        }
        catch (Exception exception)
        {
            // Nothing was entered, and not every game can judge that.
            GameLog.Error(exception);
            UpdateCurrentQuestionInProgressBar(false, "", "");
            NextQuestion();
        }
    }

    protected void AddSkipped(string correct)
    {
        if (questionIdList is { } ids && currentQuestionIndex < ids.Count)
            AddUserAnswerIntoList(new() { question_id = ids[currentQuestionIndex], answer = "", correct = correct });
    }
}
