namespace Tolvik.Games.Grade2.JunkYard;

/// <summary>The first-generation build: its tutorial takes only the right length.</summary>
public sealed class GameManager_JunkRecycler : RecyclerGame
{
    public GameManager_JunkRecycler() => timeAfterScore = 0.8f;

    protected override void OnSubmitTapped()
    {
        if (!IsTutorial || Judge(Question))
            base.OnSubmitTapped();
        else
        {
            PlaySound("try-again");
            tutorialSteps!.ShowRetryStep();
        }
    }
}
