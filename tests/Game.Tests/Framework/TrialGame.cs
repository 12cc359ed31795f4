using Tolvik.Engine;
using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Game.Tests.Framework;

/// <summary>A game whose switches a test sets. It overrides every hook and calls no base.</summary>
public sealed class TrialGame : QuestionGame<ResponseQuestion>
{
    public const float StepSeconds = 3, PanelSeconds = 2;

    public readonly List<string> notes = [];
    public SceneObject ball;
    public TimeUp timeUp;
    public float seconds = 1000;
    public int firstRecord;
    public bool isSolved, hasOneTime, timerNeverRests, progressFirst, showsPanel;

    protected override string AnswerText => isSolved ? "solved" : "unsolved";
    protected override string TimeUpAnswerText => "late";
    protected override ResponseQuestion TutorialQuestion => new() { id = "0" };
    protected override TimeUp WhenTimeIsUp => timeUp;
    protected override float TimerSeconds => seconds;
    protected override bool TimerIsForWholeGame => hasOneTime;
    protected override bool TimerRuns => timerNeverRests || base.TimerRuns;
    protected override int FirstRecord => firstRecord;
    protected override bool ProgressComesFirst => progressFirst;
    protected override bool ScoreComesFirst => progressFirst;
    protected override bool ShowsRightAnswer => showsPanel;

    public int Count(string note) => notes.Count(other => other == note);

    public void Answer(bool rightly)
    {
        isSolved = rightly;
        TrySubmit();
    }

    public IEnumerator<Wait> Step(string note, float length = StepSeconds)
    {
        notes.Add(note);
        yield return length;
    }

    protected override void OnStart() { }
    protected override void SetUpGame() { }
    protected override void Update() { }
    protected override void OnGameStarted() { }
    protected override void OnAnswerSubmitted() => StopAllRoutines();
    protected override bool Judge(ResponseQuestion question) => isSolved;
    protected override IEnumerator<Wait> BringIn(ResponseQuestion question) => Step(IsAskedAgain ? "again" : "in", 0.5f);
    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion question, bool isRight) => Step("outcome", 1);
    protected override IEnumerator<Wait> ShowTimeUp(ResponseQuestion question) => Step("time up", 1);
    protected override IEnumerator<Wait> ShowOnPanel(CorrectAnswerDisplay panel, ResponseQuestion question) => Step("panel", PanelSeconds);
    protected override IEnumerator<Wait> TakeOut(ResponseQuestion question, bool isRight) => Step("out", 0.2f);
}

[Planet("9901", GameBuild.Plain, typeof(TrialGame), "Test.Trial"), Planet("9901", GameBuild.First, typeof(TrialGame), "Test.Trial.First")]
[Planet("9902", GameBuild.Adaptive, typeof(TrialGame), "Test.Trial.Adaptive")]
[Planet("9901", GameBuild.First, typeof(TrialGame), "Test.Trial.Level4")]
[Planet("9901", GameBuild.First, typeof(TrialGame), "Test.Trial.Dummy")]
sealed class TrialScene : MiniGameScene<TrialGame>
{
    protected override void Build(TrialGame game)
    {
        game.overrideDifficulty = Attribute.Name == "Test.Trial.Level4" ? "4" : "";
        game.useDummyQuestion = Attribute.Name == "Test.Trial.Dummy";
        Backdrop();
        Task("How much is it?");
        Button("right", -260, -460, Look.Go, "YES").Calls(() => game.Answer(true));
        Button("wrong", 260, -460, Look.Blue, "NO").Calls(() => game.Answer(false));
        Button("step", 0, -260, Look.Blue, "OK").Calls(() => game.Lock(game.Step("step")));
        game.ball = Image("ball", "apple", 0, 200, 100).Object;
        game.ball.Add<CircleCollider>();
        game.timer = Timer(400, 400);
        game.idleHint = IdleHint(() => null);
        game.closingCards = [WaitingCard("Well done!", "OK"), WaitingCard("Mind the clock.")];
        game.retryCard = WaitingCard("Once more.", "OK");
        HintAnimation("Count", () => Gesture.Tap(Image("apple", "apple", 0, 0, 300).Object));
        Cover(closed: false);
    }
}

sealed class TrialPlayer : GamePlayer<TrialGame>
{
    protected override void Answer(TrialGame game, IHand hand, bool rightly) =>
        hand.Tap(Finder.Named("step")!).Until(() => game.IsOpen, "the step").Tap(Finder.Named(rightly ? "right" : "wrong")!);
}
