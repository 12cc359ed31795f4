using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade5.CakeEaters;

/// <summary>The adaptive build. A mistake is followed by the whole cake, cut into shares.</summary>
public sealed class GameManager_P313_AL : EatersGame
{
    private const float Enjoying = 1;

    public SolvedCake solved;

    public GameManager_P313_AL() => totalGameTime = 360;

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P312 record, bool isRight)
    {
        yield return Wait.For(base.ShowOutcome(record, isRight));
        if (isRight)
            yield return Enjoying;
    }

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P312 record)
    {
        panel.corrAnsUi_qLabel().ShowTerm("Count the parts of the whole cake");
        solved.Show(Share);
    }

    protected override IEnumerator<Wait> ShowOnPanel(CorrectAnswerDisplay panel, ResponseQuestion_P312 record) => solved.RunCutting(Share);
}
