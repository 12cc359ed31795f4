using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.SpaceTaxi;

/// <summary>The adaptive build for sums. The cards that are left stay on the table.</summary>
public sealed class P02_GameManager_157_AL : AdaptiveTaxiGame
{
    protected override (float Opening, float BeforeTaxi, float BeforeCards) Entrance => (0.3f, 0.5f, 0.5f);

    protected override float PraiseSeconds => FeedbackSeconds;

    protected override float RestAfter(bool isRight) => isRight ? 0.5f : 1;

    /// <summary>Says how many are in the group that boards.</summary>
    protected override void TakeCard(P02_NumberCardScript card)
    {
        base.TakeCard(card);
        narrator.Say($"{card.cardIntValue}");
    }

    protected override void ShowPassengers(bool isRight)
    {
        base.ShowPassengers(isRight);
        if (!isRight && Tapped.Count > 0)
            ShowSolved(Ride.Solved(TappedValues));
    }

    protected override IEnumerator<Wait> RunFlight(bool isRight)
    {
        yield return 0.3f;
        yield return Wait.For(isRight ? RunTakeOff(beforeCheer: 0.8f) : RunFailure());
    }

    /// <summary>When all are aboard, the heading becomes the whole sum.</summary>
    protected override IEnumerator<Wait> ShowOnPanel(CorrectAnswerDisplay panel, ResponseQuestion_P157 question)
    {
        yield return Wait.For(base.ShowOnPanel(panel, question));
        panel.corrAnsUi_qLabel().ShowSum(Ride.Solved([.. Ride.Solution().Select(i => Ride.Cards[i])]));
    }
}
