using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade3.Tightrope;

/// <summary>The mastery path's map. A finished lesson opens the next sign.</summary>
public sealed class Navigator_QuestionSolver : PathMap
{
    public Animator characterAnimator;

    protected override Animator Character => characterAnimator;

    protected override int KeptPlace
    {
        get => DataStorage_QuestionSolver.currentUserLevel;
        set => DataStorage_QuestionSolver.SetUpCharPathNodeIndex(value);
    }

    protected override void Start()
    {
        base.Start();
        StartRoutine(StartScene());
    }

    private IEnumerator<Wait> StartScene()
    {
        yield return Wait.For(RunLookAhead(Near));
        characterAnimator.Play(Appear);
        yield return Wait.For(RunGreeting());
        isAbleGaming = true;
        if (DataStorage_QuestionSolver.currentGamePlayed == 1)
            yield return Wait.For(RunNewZone());
    }
}
