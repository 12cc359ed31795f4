/*
 * Lets a character idle and, after a random pause, act. Update watches for the animator entering
 * or leaving Idle, and DoRandomAction sets the number that starts an action.
 */
using Tolvik.Engine;

namespace Tolvik.Game.Hub;

/// <summary>Somebody who lives on a floor, and now and then does one of three things.</summary>
public sealed class SpaceshipCharacter : Behaviour
{
    public const string Appear = "Appear", Idle = "Idle", Action = "Action";
    public const int Actions = 3;

    public Animator characterAnimator;
    public float actionInitialInterval = 2, actionExtraRandomInterval = 2;

    private bool isReady;

    protected override void OnEnabled() => characterAnimator.Play(Appear);

    protected override void Update()
    {
        if (isReady == characterAnimator.IsIn(Idle))
            return;
        isReady = !isReady;
        // Back to 0 on leaving Idle too, or the old number would start the same action again as
        // soon as Idle returns.
        characterAnimator.Set(Action, 0);
        Cancel(DoRandomAction);
        if (isReady)
            After(actionInitialInterval + GameRandom.Range(0, actionExtraRandomInterval), DoRandomAction);
    }

    public void DoRandomAction() => characterAnimator.Set(Action, GameRandom.Range(1, Actions + 1));
}
