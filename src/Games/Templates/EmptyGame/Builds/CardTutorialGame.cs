using Tolvik.Engine;

namespace Tolvik.Games.TemplateGames.EmptyGame;

/// <summary>A game whose tutorial is a row of cards, each of which waits for a submit tap.</summary>
public abstract class CardTutorialGame : GameManager_Template
{
    /// <summary>Shown one after the other before the tutorial's question.</summary>
    public List<SceneObject> tutorialStepObjectList = [];

    /// <summary>After a right answer in the tutorial, and after a wrong one.</summary>
    public SceneObject[] objectTutorialResult = new SceneObject[2];

    [NotCopied] public bool tappedSubmit;

    public override void TapButtonSubmit()
    {
        tappedSubmit = true;
        base.TapButtonSubmit();
    }

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_Example question)
    {
        yield return Wait.For(base.BringIn(question));
        yield return Wait.For(Uncover());
        foreach (var step in IsTutorial ? tutorialStepObjectList : [])
            yield return Wait.For(RunCard(step));
    }

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_Example question, bool isRight)
    {
        if (IsTutorial)
            yield return Wait.For(RunCard(objectTutorialResult[isRight ? 0 : 1]));
    }

    /// <summary>Between the question's set-up and the cards.</summary>
    protected virtual IEnumerator<Wait> Uncover()
    {
        yield break;
    }

    private IEnumerator<Wait> RunCard(SceneObject card)
    {
        tappedSubmit = false;
        card.Show();
        yield return Wait.Until(() => tappedSubmit);
        card.Hide();
    }
}
