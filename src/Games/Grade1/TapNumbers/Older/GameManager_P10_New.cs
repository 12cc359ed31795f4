using Tolvik.Engine;

namespace Tolvik.Games.Grade1.TapNumbers;

/// <summary>The plain build. It shows no right answer after a wrong one.</summary>
public sealed class GameManager_P10_New : CellGame
{
    protected override bool ShowsRightAnswer => false;

    /// <summary>A second try under the adaptive engine only refills the tank.</summary>
    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P10_New question)
    {
        if (IsAskedAgain)
            bench.Refill();
        else
            yield return Wait.For(base.BringIn(question));
    }
}

/// <summary>Its bench, on which nothing can be taken off an unbreakable hundred.</summary>
public sealed class StrictBench : CellBench
{
    protected override Collected NewCollected() => new CollectedWhole();
}
