using Tolvik.Engine;

namespace Tolvik.Screens.Hub;

/// <summary>Somebody who lives on a floor, and now and then does one of three things.</summary>
public sealed class SpaceshipCharacter : Behaviour
{
    public const string Appear = "Appear", Idle = "Idle", Continue = "Continue", Action = "Action";
    public const int Actions = 3;

    public Animator characterAnimator;

    /// <summary>What the character holds or rides, and so moves with it.</summary>
    public Animator[] linkedAnimators = [];
    public float actionInitialInterval = 2, actionExtraRandomInterval = 2;

    private bool isReady;

    /// <summary>Counted here, since a delayed call for every action would make garbage all the time.</summary>
    private float timeToAction = float.PositiveInfinity;

    protected override void OnEnabled() => Play(Appear);

    protected override void Update()
    {
        if (characterAnimator.Current.Name == Continue)
            Play(Idle);
        if (isReady != characterAnimator.IsIn(Idle))
        {
            isReady = !isReady;
            SetAction(0);
            timeToAction = isReady ? actionInitialInterval + GameRandom.Range(0, actionExtraRandomInterval) : float.PositiveInfinity;
        }
        else if ((timeToAction -= GameClock.FrameTime) <= 0)
        {
            timeToAction = float.PositiveInfinity;
            DoRandomAction();
        }
    }

    public void DoRandomAction() => SetAction(GameRandom.Range(1, Actions + 1));

    private void Play(string state)
    {
        characterAnimator.Play(state);
        foreach (var linked in linkedAnimators)
            linked.Play(state);
    }

    private void SetAction(int action)
    {
        characterAnimator.Set(Action, action);
        foreach (var linked in linkedAnimators)
            linked.Set(Action, action);
    }
}
