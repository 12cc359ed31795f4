using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.Fishing;

/// <summary>The plain build: the hook catches on its way down too, and a tutorial teaches it.</summary>
public sealed class GameManager_P279 : FishingGame
{
    public GameManager_P279() => (timeBeforeScore, timeAfterScore) = (0, 0);

    protected override Vector2 HookRest => new(-10.3f, 216.8f);

    protected override float SinkStep => 10;

    protected override bool CatchesOnTheWayDown => true;

    protected override bool ScoreComesFirst => true;

    protected override float CardTime(bool isRight) => 2.5f;

    protected override void PhysicsUpdate() => Angle();

    // There are no steps in a pause, and the reel would whirr on.
    protected override void Update()
    {
        if (GameClock.Scale == 0)
            GameHook.stopreelsound();
    }
}
