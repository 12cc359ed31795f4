using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade6.BalloonValley;

/// <summary>
/// A balloon needs a fraction of its fuel to cross a valley, and the knob burns percents. Too little and it falls short, too much
/// and it shoots into space.
/// </summary>
public abstract class FuelGame : TutoredGame<ResponseQuestion>
{
    private const float Growing = 0.5f;

    public BalloonSeat seat;
    public Knob knob;

    /// <summary>The machine with the knob; the box with the fraction.</summary>
    public SceneObject airEngineObject, questionTextBoxObject;
    public Label questionFraction, rotatedAngleLabel;

    /// <summary>The passenger in the river, after a fall.</summary>
    public SceneObject swimmer;

    /// <summary>The near part of the place, which is left behind in space.</summary>
    public SceneObject valley, spaceBackgroundParent;
    public ScreenCover cover;

    protected FuelGame() => feedbackTime = 1.5f;

    [NotCopied] public FuelQuestion Asked { get; private set; } = FuelQuestion.BuiltIn[0];

    protected override string AnswerText => $"{knob.Value}";

    /// <summary>Seconds from the moment the balloon comes in until the knob answers.</summary>
    protected virtual float EntranceTime => 3;

    protected override void GenerateDummyQuestions() =>
        dummyQuestionList = OneForEachLevel(FuelQuestion.BuiltIn);

    protected override void Update() => rotatedAngleLabel.Text = $"{knob.Value:000}";

    protected override IEnumerator<Wait> BringIn(ResponseQuestion question)
    {
        const float before = 0.2f, opening = 0.3f, uncovered = 0.5f;
        knob.Value = 0;
        if (IsTutorial && TimesAsked > 1)
            yield break;
        Asked = FuelQuestion.Read(question);
        ResetObjectsBeforeQuestion();
        yield return before;
        StartRoutine(cover.Open(opening));
        yield return uncovered;
        StartRoutine(StartAirEngineAndTextBoxInScreen());
        yield return EntranceTime;
    }

    protected override bool Judge(ResponseQuestion question) => Asked.Burn(knob.Value) == FlightResult.Arrives;

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion question, bool isRight) =>
        IsTutorial ? RunPractice(isRight) : RunFlight(Asked.Burn(knob.Value));

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion question, bool isRight)
    {
        const float gone = 1;
        if (isRight && !IsTutorial)
            seat.FlyOn();
        After(gone, () => seat.fireSpriteObject.Hide());
        yield break;
    }

    /// <summary>Called after a wrong amount, before the balloon falls or shoots off.</summary>
    protected virtual void ShowRightAmount() { }

    protected virtual void ResetObjectsBeforeQuestion()
    {
        seat.Reset();
        questionFraction.ShowSum($"{Asked.Amount}=?");
        questionTextBoxObject.ScaleTo(0, 0);
        airEngineObject.Hide();
        spaceBackgroundParent.Hide();
        swimmer.Hide();
        valley.Show();
    }

    private static IEnumerator<Wait> RunPractice(bool isRight)
    {
        yield return isRight ? 0.5f : 0;
    }

    private IEnumerator<Wait> StartAirEngineAndTextBoxInScreen()
    {
        const float arrived = 1.5f, read = 1;
        seat.Arrive();
        yield return arrived;
        PlaySound("open");
        questionTextBoxObject.ScaleTo(1, Growing, Ease.BounceIn);
        yield return read;
        airEngineObject.ScaleTo(0, 0);
        airEngineObject.Show();
        airEngineObject.ScaleTo(1, Growing, Ease.BounceIn);
    }

    private IEnumerator<Wait> StartAirEngineAndTextBoxOutScreen()
    {
        const float boxShrinks = 0.3f, boxIsGone = 0.5f, engineShrinks = 0.2f, engineIsGone = 0.3f;
        questionTextBoxObject.ScaleTo(0, boxShrinks);
        yield return boxIsGone;
        airEngineObject.ScaleTo(0, engineShrinks);
        yield return engineIsGone;
        airEngineObject.Hide();
    }

    private IEnumerator<Wait> RunFlight(FlightResult result)
    {
        const float cleared = 1, burning = 1, halfWay = 2, arrived = 2, stalled = 1;
        StartRoutine(StartAirEngineAndTextBoxOutScreen());
        yield return cleared;
        seat.fireSpriteObject.Show();
        yield return burning;
        yield return seat.Rise();
        if (result == FlightResult.Arrives)
        {
            seat.Cross();
            yield return halfWay;
            Feel(seat.happy, "fuel/happy");
            yield return arrived;
            yield break;
        }
        ShowRightAmount();
        yield return stalled;
        yield return Wait.For(result == FlightResult.ShootsOff ? RunToSpace() : RunFall());
    }

    private IEnumerator<Wait> RunToSpace()
    {
        const float leaving = 0.2f, startled = 0.5f, inSpace = 2;
        seat.ShootUp();
        PlaySound("fuel/shoot");
        yield return leaving;
        Feel(seat.shocked, "fuel/shocked");
        yield return startled;
        valley.Hide();
        spaceBackgroundParent.Show();
        seat.PassThroughSpace();
        yield return inSpace;
        seat.fireSpriteObject.Hide();
    }

    private IEnumerator<Wait> RunFall()
    {
        const float sinking = 1, falling = 1.4f, swimming = 0.6f;
        seat.fireSpriteObject.Hide();
        seat.Fall();
        yield return sinking;
        Feel(seat.shocked, "fuel/shocked");
        yield return falling;
        PlaySound("splash");
        swimmer.Show();
        yield return swimming;
    }

    private void Feel(Picture face, string call)
    {
        seat.face.Picture = face;
        PlaySound(call);
    }
}
