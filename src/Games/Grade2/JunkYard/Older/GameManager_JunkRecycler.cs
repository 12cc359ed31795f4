namespace Tolvik.Games.Grade2.JunkYard;

/// <summary>The first-generation build: its tutorial takes only the right length.</summary>
public sealed class GameManager_JunkRecycler : RecyclerGame
{
    /// <summary>On its ruler, since the junk itself is gone when the displays tell its length.</summary>
    public MeasuredPiece proven;

    public GameManager_JunkRecycler() => timeAfterScore = 0.8f;

    protected override void FillProof() => proven.Show(Asked.Unit, (spriteMeasureJunk[0].Kind, Asked.Length));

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
