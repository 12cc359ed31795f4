using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.SpaceTaxi;

/// <summary>The plain build with cards that wiggle, and a taxi that leaves after any answer.</summary>
public sealed class P02_GameManager_Proto : TaxiGame
{
    protected override float WiggleSeconds => 1;

    protected override IEnumerator<Wait> RunFlight(bool isRight)
    {
        ClearCards(isRight);
        taxi.FlyOut();
        yield return 0.8f;
        yield return Wait.For(RunCall(isRight ? yayAudio : booAudio));
    }
}
