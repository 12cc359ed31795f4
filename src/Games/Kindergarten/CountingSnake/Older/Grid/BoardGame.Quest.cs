using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Kindergarten.CountingSnake;

// As the game of a quest it has the guided tutorial, and ends with the child's next level in place of a result.
public abstract partial class BoardGame
{
    /// <summary>Null outside of a quest.</summary>
    public QuestEnd? prototypeResultPage;

    public bool isPrototype => prototypeResultPage.Exists() && !IsTutorial;

    private bool IsLastOfQuest => isPrototype && currentQuestionIndex == totalQuestions - 1;

    /// <summary>For development: the quest is done.</summary>
    public void OnClickFastEndButton()
    {
        Lock(RunQuestEnd());
        snakeScriptObject.Stop();
        snakeScriptObject.OnOffSnakeArrowIndicators(false);
    }

    public void ClickBackPrototypeButton() => Prototype_Data.ReturnToMap();

    protected sealed override IEnumerator<Wait> TakeOut(ResponseQuestion_P300 question, bool isRight)
    {
        yield return Wait.For(ClearBoard(isRight));
        if (IsLastOfQuest)
            yield return Wait.For(RunQuestEnd());
    }

    protected abstract IEnumerator<Wait> ClearBoard(bool isRight);

    /// <summary>The page leads on, and the game waits behind it.</summary>
    private IEnumerator<Wait> RunQuestEnd()
    {
        prototypeResultPage?.Object.Show();
        prototypeResultPage?.OnResultPage(false, true);
        yield return Wait.While(static () => true);
    }
}
