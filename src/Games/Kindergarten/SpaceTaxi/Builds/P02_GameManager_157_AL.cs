using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.SpaceTaxi;

/// <summary>The adaptive build for sums. The cards that are left stay on the table.</summary>
public sealed class P02_GameManager_157_AL : AdaptiveTaxiGame
{
    protected override (float Opening, float BeforeTaxi, float BeforeCards) Entrance => (0.3f, 0.5f, 0.5f);

    protected override float PraiseSeconds => FeedbackSeconds;

    protected override float RestAfter(bool isRight) => isRight ? 0.5f : 1;

    /// <summary>Each group is heard, and at last all of them together.</summary>
    protected override void TakeCard(P02_NumberCardScript card)
    {
        base.TakeCard(card);
        narrator.Say($"{card.cardIntValue}");
    }

    protected override IEnumerator<Wait> RunFlight(bool isRight)
    {
        yield return 0.3f;
        yield return Wait.For(isRight ? RunTakeOff(beforeCheer: 0.8f) : RunFailure());
    }
}
