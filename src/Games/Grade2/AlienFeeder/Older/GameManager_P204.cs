using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade2.AlienFeeder;

/// <summary>The plain build, with a tutorial.</summary>
public sealed class GameManager_P204 : OneBiteGame
{
    public GameManager_P204() => (feedbackTime, timeBeforeScore, timeAfterScore, totalGameTime) = (1, 0.5f, 0.1f, 300);

    protected override int Level => QuestionLevel;

    protected override bool ScorePulsesAlways => true;

    protected override void OnChosen(Food chosen)
    {
        PlaySound("whoosh");
        base.OnChosen(chosen);
    }

    /// <summary>No panel shows a right food here: it follows the wrong one, below the request.</summary>
    protected override IEnumerator<Wait> TakeOut(GameManager_Tolvik.ResponseQuestion question, bool isRight)
    {
        const float counting = 1.4f, solved = 1.5f;
        if (isRight || IsTutorial)
            yield break;
        textBox.ScaleTo(1, BubbleTime, Ease.BackOut);
        proof.Show(Appetite.Example(GameRandom.Dice), Appetite);
        yield return Wait.For(proof.RunProof(counting));
        yield return solved;
    }
}
