using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Kindergarten.Fishing;

/// <summary>The plain build: the hook catches on its way down too, and a tutorial teaches it.</summary>
public sealed class GameManager_P279 : FishingGame
{
    public const string Downcast = "Downcast";

    public GameManager_P279() => (timeBeforeScore, timeAfterScore) = (Transition, 0);

    protected override Vector2 HookRest => new(-10.3f, 216.8f);

    protected override float SinkStep => 10;

    protected override bool CatchesOnTheWayDown => true;

    protected override bool ScoreComesFirst => true;

    protected override void OnSailingIn() => cat.figure.Play(Hero.Waiting);

    protected override void OnEscaped() => cat.figure.Play(Downcast);

    protected override IEnumerator<Wait> WaitForCard(bool isRight)
    {
        // The card would startle the cat anew.
        if (!isRight)
            cat.figure.Play(Downcast);
        yield return CardTime;
    }

    // The bar is marked as the bubbles set off, so in play they are waited for afterwards.
    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P279 question, bool isRight)
    {
        transition.Replay();
        if (IsTutorial)
            yield return Transition;
    }

    protected override void PhysicsUpdate() => Angle();

    // There are no steps in a pause, and the reel would whirr on.
    protected override void Update()
    {
        if (GameClock.Scale == 0)
            GameHook.stopreelsound();
    }
}
