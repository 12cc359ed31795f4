using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.NumberBondEngine;

/// <summary>The plain build: one ship, both slots open at every level, and a tutorial.</summary>
public sealed class GameManager_RidideDiduvur : BondGame
{
    private const float CardTime = 1;
    private const int PointsPerShip = 1000;

    public GameManager_RidideDiduvur() => (delaySpaceship, delayBeforeGameStart, timeBeforeScore, timeAfterScore) = (1.5f, 2, Rest, 0);

    protected override int Model => 1;

    protected override float ChargeVolume => 1;

    protected override Wait AfterCard(bool isRight)
    {
        if (isRight)
            SetUserScore($"{userCorrectCount * PointsPerShip}");
        return CardTime;
    }
}
