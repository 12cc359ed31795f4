using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.BreakingTens;

/// <summary>
/// The plain build. The child parks red cars to build a number; then blue ones join them, and wherever two share a bay they
/// break. The missing number is set with +10 and −10 before the timer bar has run out.
/// </summary>
public sealed class GameManager_P218 : BreakingTensGame
{
    public const float Slide = 0.5f;
    private const float AnswerTime = 10, EarlyFinish = 0.3f, Logos = -343, Sign = -340;

    /// <summary>Team A stands for the number taken from, Team B for the number taken away.</summary>
    public List<CrashTenDrag> TeamACars = [], TeamBCars = [];
    public List<Vector2> fixedcarpos = [];
    public Picture redcar, bluecar;
    public SceneObject teamlogoA, teamlogoB, subtract, inputgroup, transition, confetti;
    public Label TeamAlabel, TeamBlabel, answerlabel, task;
    public Collider increasecollider, decreasecollider, finishcollider;
    public ScaleTween timertweenscale;
    public Animator crowd;

    /// <summary>Shines behind the number that the child works on.</summary>
    public SceneObject spotlight;

    [NotCopied] public bool donedrag;

    /// <summary>In the order of their bays.</summary>
    private readonly List<CrashTenDrag> parked = [];
    private bool isChanged;

    public GameManager_P218() => (feedbackTime, tutorialFeedbackTime, timeBeforeScore, timeAfterScore) = (2.5f, 2.5f, 0, 0);

    [NotCopied] public CarsLayout Layout { get; private set; } = BreakingTensRules.Cars(BreakingTensRules.Tutorial, 1);

    /// <summary>The cars that the child may still park.</summary>
    public IEnumerable<CrashTenDrag> Waiting => Parkers.Except(parked);

    protected override string AnswerText => SetLabel.Text;

    /// <summary>The missing number was set.</summary>
    public bool HasAnswer => isChanged;

    private List<CrashTenDrag> Parkers => Layout.TeamBParks ? TeamBCars : TeamACars;

    private List<CrashTenDrag> Others => Layout.TeamBParks ? TeamACars : TeamBCars;

    private Label SetLabel => Layout.SetsAnswer ? answerlabel : TeamBlabel;

    /// <summary>Where the first logo stands: left, or right when its number is the one taken away.</summary>
    private int SideOfA => Layout.TeamBParks ? 1 : -1;

    public override Gesture NextGesture() => donedrag
        ? Gesture.Tap((isChanged ? finishcollider : increasecollider).Object)
        : Gesture.Drag(Parkers.Find(car => car.CanBeDragged)!.Object, transition);

    public void increase() => Change(10);

    public void decrease() => Change(-10);

    /// <summary>Lets the timer bar run out at once.</summary>
    public void earlyfinish()
    {
        if (timertweenscale.Value.X > 0.05f)
            RunTimer(timertweenscale.Value, EarlyFinish);
    }

    /// <summary>The bay for this car, where it stays.</summary>
    public Vector2 Park(CrashTenDrag car)
    {
        parked.Add(car);
        car.CanBeDragged = false;
        car.Pose("Stand");
        CheckParking();
        return fixedcarpos[parked.Count - 1];
    }

    protected override IEnumerator<Wait> RunQuestionIn()
    {
        Layout = BreakingTensRules.Cars(Asked, CurrentLevel);
        (TeamAlabel.Text, TeamBlabel.Text, answerlabel.Text) = (Layout.TeamA, Layout.TeamB, Layout.Answer);
        (donedrag, isChanged) = (false, false);
        parked.Clear();
        timertweenscale.From = Vector3.One;
        timertweenscale.Reset();
        teamlogoA.MoveTo(SideOfA * 1000, Logos, 0);
        teamlogoB.MoveTo(-SideOfA * 1000, Logos, 0);
        subtract.MoveTo(1000, Sign, 0);
        inputgroup.MoveTo(0, -935, 0);
        foreach (var car in TeamACars.Concat(TeamBCars))
            car.PutBack(car.TeamA == Layout.TeamBParks ? bluecar : redcar, isMirrored: Layout.TeamBParks);
        AllowSetting(false);
        Highlight(TeamAlabel);
        task.ShowTerm("Park cars to make the number");
        crowd.Play("Watch");

        teamlogoA.MoveTo(SideOfA * 290, Logos, Slide, Ease.Out);
        PlaySound("whoosh");
        yield return Slide;
        PlaySound("engine");
        foreach (var car in Parkers)
            car.Pose("Arrive");
        yield return Slide;
        foreach (var car in Parkers)
            car.CanBeDragged = true;
        CheckParking();
    }

    protected override bool Judge(ResponseQuestion_P201 question) => BreakingTensRules.Tens(AnswerText) == Layout.Expected;

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P201 question, bool isRight)
    {
        AllowSetting(false);
        crowd.Play(isRight ? "Cheer" : "Groan");
        foreach (var car in Unbroken())
            car.Pose(isRight ? "Win" : "Lose");
        if (isRight)
        {
            confetti.Replay();
            PlaySound("cheer");
        }
        yield break;
    }

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P201 question, bool isRight)
    {
        transition.Replay();
        PlaySound("engine");
        foreach (var car in TeamACars.Concat(TeamBCars).Where(car => car.Object.Active))
            car.Pose("Leave");
        teamlogoA.MoveTo(SideOfA * 1000, Logos, Slide, Ease.In);
        teamlogoB.MoveTo(-SideOfA * 1000, Logos, Slide, Ease.In);
        subtract.MoveTo(1000, Sign, Slide, Ease.In);
        inputgroup.MoveTo(0, -935, Slide, Ease.In);
        yield return Slide;
    }

    private void CheckParking()
    {
        if (parked.Count < Layout.CarsToPark)
            return;
        donedrag = true;
        AllowSetting(true);
        RunTimer(Vector3.One, AnswerTime);
        StartRoutine(RunBreaking());
        tutorialSteps?.Done(0);
    }

    private IEnumerator<Wait> RunBreaking()
    {
        var spare = Waiting.ToArray();
        foreach (var car in spare)
        {
            car.CanBeDragged = false;
            car.Pose("Leave");
        }
        task.ShowTerm(Layout.SetsAnswer ? "How many are left?" : "Find the missing number");
        Highlight(SetLabel);
        inputgroup.MoveTo(0, 0, Slide, Ease.Out);
        teamlogoB.MoveTo(-SideOfA * 290, Logos, Slide, Ease.Out);
        subtract.MoveTo(0, Sign, Slide, Ease.Out);
        PlaySound("whoosh");
        yield return Slide;
        foreach (var car in spare)
            car.Object.Hide();
        var breakers = Layout.SetsAnswer ? Asked.Taken / 10 : 0;
        if (breakers == 0)
            yield break;
        foreach (var (car, bay) in Others.Zip(fixedcarpos).Take(breakers))
        {
            car.Object.MoveTo(bay.X - 1200, bay.Y, 0);
            car.Object.MoveTo(bay.X, bay.Y, Slide, Ease.Out);
            car.Pose("Charge");
        }
        PlaySound("engine");
        yield return Slide;
        ShowOthers(breakers);
        PlaySound("hit");
    }

    private void Change(int change)
    {
        (SetLabel.Text, isChanged) = (BreakingTensRules.Change(SetLabel.Text, change), true);
        SetLabel.Object.Get<Animator>().Play("Changed", 0);
        PlaySound(Layout.SetsAnswer || change < 0 ? "count" : "hit");
        if (!Layout.SetsAnswer)
            ShowOthers(BreakingTensRules.Tens(SetLabel.Text)!.Value / 10);
    }

    /// <summary>So many of the other team stand in the bays. Where two meet, the one that takes away is on top.</summary>
    private void ShowOthers(int count)
    {
        foreach (var (bay, car) in Others.Index())
        {
            car.Object.MoveTo(fixedcarpos[bay].X, fixedcarpos[bay].Y, 0);
            var isBroken = bay < count && bay < parked.Count;
            if (bay < count)
                Stand(car, isBroken);
            else
                car.Object.Hide();
            if (bay < parked.Count)
                Stand(parked[bay], isBroken);
        }
    }

    private static void Stand(CrashTenDrag car, bool isBroken) => car.Pose(!isBroken ? "Stand" : car.TeamA ? "Crushed" : "OnTop");

    private IEnumerable<CrashTenDrag> Unbroken()
    {
        var others = Others.FindAll(car => car.Object.Active);
        return parked.Skip(others.Count).Concat(others.Skip(parked.Count));
    }

    private void RunTimer(Vector3 from, float seconds)
    {
        (timertweenscale.From, timertweenscale.Duration) = (from, seconds);
        timertweenscale.Restart();
    }

    private void AllowSetting(bool isAllowed) => increasecollider.Enabled = decreasecollider.Enabled = finishcollider.Enabled = isAllowed;

    private void Highlight(Label label) => spotlight.SetParent(label.Object.Parent!, Keep.Local);
}
