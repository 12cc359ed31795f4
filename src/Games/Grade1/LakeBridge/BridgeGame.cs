using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.LakeBridge;

/// <summary>
/// Riravozora: holoboards fill the spaces of a bridge, and as soon as it is whole the guide tries it. What stands here is how
/// the plain and the adaptive build play.
/// </summary>
public abstract class BridgeGame : QuestionGame<ResponseQuestion_P203>
{
    protected const float FarBank = 434, BeforeChest = 327;

    public Lake lake;
    public Label task;

    /// <summary>Riravozora 2: the bridge is an addition.</summary>
    public bool holo2;

    [NotCopied] public Bridge Asked { get; private set; }

    /// <summary>A chest that doesn't open stands open all along.</summary>
    public virtual bool ChestOpens => holo2;

    /// <summary>In seconds from a question's start.</summary>
    protected virtual Entrance Entrance => new(Walk: 1, Steps: [1, 1.43f, 1.86f, 2.3f, 2.73f], Boards: [3.16f, 3.58f, 4, 4.4f], End: 4.82f);

    /// <summary>When they are heard on a bridge that holds; null for an even pace.</summary>
    protected virtual float[]? CrossingFootsteps => null;

    /// <summary>Seconds over a bridge that holds.</summary>
    protected abstract float CrossingTime { get; }

    protected override ResponseQuestion_P203 TutorialQuestion =>
        holo2 ? ResponseQuestion_P203.Addition(500, 100) : ResponseQuestion_P203.Pattern(15, 10);

    /// <summary>One number shows no pattern, so a short bridge is told its stride.</summary>
    private string TaskText => holo2 ? "Add the numbers" : (Asked.IsShort ? Math.Abs(Asked.Stride) : 0) switch
    {
        1 => "Count by ones",
        2 => "Count by twos",
        5 => "Count by fives",
        10 => "Count by tens",
        _ => "Finish the pattern",
    };

    protected string AnswerJoinedBy(string separator) => holo2 ? lake.Laid[^1] : string.Join(separator, lake.Laid);

    protected virtual Bridge Read(ResponseQuestion_P203 record) => holo2 ? Bridge.Addition(record) : Bridge.Pattern(record, CurrentLevel);

    protected virtual int[] Deal(Random random) => Asked.Deal(random);

    /// <summary>Seconds until the guide stands on a step.</summary>
    protected abstract float TimeTo(int step);

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P203 question)
    {
        Asked = Read(question);
        lake.Lay(Asked, Deal(GameRandom.Dice));
        if (ChestOpens)
            lake.chest.Close();
        else
            lake.chest.StandOpen();
        task.ShowTerm(TaskText);
        yield return Wait.For(lake.RunEntrance(Entrance));
    }

    protected override void Update()
    {
        if (IsOpen && lake.Spaces.All(space => space.Piece is not null))
            TrySubmit();
    }

    protected override void OnAnswerSubmitted() => lake.Settle();

    protected override bool Judge(ResponseQuestion_P203 question) => Asked.FirstWrongStep(lake.Laid) is null;

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P203 question, bool isRight) =>
        Asked.FirstWrongStep(lake.Laid) is { } step ? RunFalling(step) : RunCrossing();

    protected virtual IEnumerator<Wait> RunCrossing()
    {
        yield return Wait.For(lake.RunWalk(holo2 ? BeforeChest : FarBank, CrossingTime, CrossingFootsteps));
        lake.Arrive();
        if (ChestOpens)
            lake.chest.Open();
    }

    protected virtual IEnumerator<Wait> RunFalling(int step)
    {
        yield return Wait.For(lake.RunWalk(lake.steps[step].Object.X, TimeTo(step)));
        lake.GiveWay(step, 0.2f);
        yield return 0.3f;
        lake.Fall(0.3f);
        yield return 0.2f;
        lake.Splash();
    }
}
