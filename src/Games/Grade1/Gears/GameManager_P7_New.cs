using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.Gears;

/// <summary>
/// The gear that the child chose drives a lift, which takes a robot to the floor of that sign. The chest there holds a diamond
/// if the sign was right, and a bomb if not.
/// </summary>
public class GameManager_P7_New : GearsGame
{
    private const float RollInSeconds = 2, UnlockDelay = 0.8f, BetweenLegs = 0.1f, CoverSeconds = 0.5f, DialSeconds = 0.3f, TimeToLook = 1.5f;

    public P7_Robot mainCharacter;
    public P7_MovingPlatform movingPlatform;

    /// <summary>From the top floor down, in the order of <see cref="Relation"/>.</summary>
    public P7_Chest[] chests = [];
    public ComparedPiles piles;
    public P7_Question leftQuestion, rightQuestion;

    /// <summary>The light that comes on when a gear is taken, and the cogs that turn then.</summary>
    public SceneObject signal;
    public Animator drive;
    public ScreenCover cover;

    /// <summary>What fades the timer in and out, where there is one.</summary>
    public SceneObject? dial;
    public float durationForCharacterMovingToPlatformOne = 2, durationForCharacterMovingToPlatformTwo = 2;

    public GameManager_P7_New() => (feedbackTime, tutorialFeedbackTime, timeBeforeScore, timeAfterScore) = (1.5f, 1.5f, 0, 0);

    protected override bool ShowsScoreInPlay => false;

    protected override IEnumerator<Wait> RunEntrance()
    {
        if (TimesAsked > 1)
            yield return Wait.For(RunResetBehindCover());
        yield return Wait.For(RunRollingIn(RollInSeconds));
    }

    protected IEnumerator<Wait> RunRollingIn(float seconds)
    {
        dial?.FadeTo(1, DialSeconds);
        mainCharacter.isTappingEnabled = true;
        yield return Wait.For(mainCharacter.RollTo(mainCharacter.waitingPoint, seconds));
        mainCharacter.PlayIdle();
        // She may have read the first ones already.
        var delay = leftQuestion.questionLabel.Text == "" ? UnlockDelay : 0;
        ShowSides();
        yield return delay;
    }

    protected void ShowSides()
    {
        leftQuestion.ShowQuestion(Comparison.Left.Text);
        rightQuestion.ShowQuestion(Comparison.Right.Text);
    }

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P7_New question, bool isRight)
    {
        var gear = rack.Chosen!;
        yield return Wait.For(RunTakingGear(gear.Object.Get<P7_Gear>()));
        yield return Wait.For(RunRide(gear.relation));
        mainCharacter.isTappingEnabled = false;
        piles.Show(Comparison, selectedGameMode);
        if (!IsTutorial)
            yield return Wait.For(chests[(int)gear.relation].OpenChest(isRight));
        mainCharacter.Answer(isRight);
        if (!isRight)
        {
            rack.StrikeOut();
            ShowRightChest();
        }
        yield return IsTutorial ? 0 : 0.2f;
    }

    protected override IEnumerator<Wait> ShowFeedback(bool isRight) => IsTutorial ? ShowSoundThenCard(isRight) : base.ShowFeedback(isRight);

    /// <summary>The card came down over the lowest floor, where the diamond may be.</summary>
    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P7_New question, bool isRight)
    {
        if (!isRight && !IsTutorial && !IsTimeUp)
            yield return ReadAnswer(TimeToLook);
    }

    protected override IEnumerator<Wait> ShowTimeUp(ResponseQuestion_P7_New question)
    {
        ShowRightChest();
        yield return 1;
        dial?.FadeTo(0, DialSeconds);
        mainCharacter.isTappingEnabled = false;
        yield return 0.2f;
    }

    private void ShowRightChest()
    {
        if (!IsTutorial && !ShowsRightAnswer && Relations.Find(Comparison.Answer) is { } right)
            chests[(int)right].ShowDiamond();
    }

    private IEnumerator<Wait> RunTakingGear(P7_Gear gear)
    {
        yield return BetweenLegs;
        dial?.FadeTo(0, DialSeconds);
        PlaySound("lever");
        gear.Land();
        yield return 0.4f;
        signal.FadeTo(1, durationForCharacterMovingToPlatformOne);
        PlaySound("gear");
        gear.Spin();
        drive.Play("Turn");
    }

    private IEnumerator<Wait> RunRide(Relation floor)
    {
        mainCharacter.Object.ScaleTo(1, durationForCharacterMovingToPlatformOne);
        yield return Wait.For(mainCharacter.RollTo(mainCharacter.boardingPoint, durationForCharacterMovingToPlatformOne));
        yield return BetweenLegs;
        PlaySound("winch");
        yield return Wait.For(movingPlatform.Carry(mainCharacter.Object, floor));
        yield return BetweenLegs;
        yield return Wait.For(mainCharacter.RollTo(mainCharacter.chestPoints[(int)floor], durationForCharacterMovingToPlatformTwo));
        yield return BetweenLegs;
    }

    private IEnumerator<Wait> RunResetBehindCover()
    {
        yield return Wait.For(cover.Close(CoverSeconds));
        yield return 0.1f;
        ResetBoard();
        yield return 0.4f;
        yield return Wait.For(cover.Open(CoverSeconds));
    }

    protected void ResetBoard()
    {
        mainCharacter.MoveToStartingPoint();
        movingPlatform.MoveToStartingPoint();
        piles.Object.Hide();
        foreach (var chest in chests)
            chest.Reset();
        rack.Chosen?.Object.Get<P7_Gear>().Reset();
        rack.ReturnGears(atOnce: true);
        signal.Alpha = 0;
        drive.Play("Rest");
        leftQuestion.Clear();
        rightQuestion.Clear();
    }
}
