using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.UnitConverter;

/// <summary>Junk floats above the machine with its length in one unit. The child dials it in the other unit, digit by digit.</summary>
public abstract class ConverterGame : RecyclingGame<ResponseQuestion_P230>
{
    private const float objectCurrentQuestionWindowHidePositionX = -1400, objectCurrentQuestionWindowMoveSpeed = 2500;
    private const float FloatHeight = 16, FloatSpeed = 0.6f;

    public Label labelTask;

    /// <summary>Holds <see cref="RecyclingGame{TRecord}.labelCurrentQuestion"/>.</summary>
    public SceneObject objectCurrentQuestionWindow;

    // From the left.
    public Label[] labelCurrentValue = [];
    public AnswerKnob_JunkRecycler[] listAnswerKnob = [];

    /// <summary>One for each of <see cref="Conversion.Units"/>: it says what the windows stand for.</summary>
    public SceneObject[] groupUnitDisplay = [];

    private readonly int[] digits = new int[Conversion.Windows];
    private float floatTime;

    [NotCopied] public Conversion Asked { get; private set; } = Conversion.Of(2, "ft");

    public IReadOnlyList<int> Digits => digits;

    protected override bool HasAnswer => Dialled > 0;

    protected override string AnswerText => Asked.Write(Dialled);

    protected override AnswerKnob_JunkRecycler FirstKnob => listAnswerKnob[^1];

    protected override ResponseQuestion_P230 TutorialQuestion => Conversion.Of(2, "ft").ToRecord();

    protected string Solution => Quantity.Shown($"{Asked.Given} = {(Asked.Unit == "cm" ? $"{Question.answer_1} m" : Asked.Write(Asked.Answer))}");

    private int Dialled => digits.Aggregate(0, (number, digit) => 10 * number + digit);

    /// <summary>A digit goes round: up from its highest comes 0.</summary>
    public void Turn(int window, int step)
    {
        var count = Asked.HighestDigit(window) + 1;
        Show(window, (digits[window] + step + count) % count);
    }

    /// <summary>From the right: how far each knob still has to be turned for a number.</summary>
    public IEnumerable<(AnswerKnob_JunkRecycler Knob, int Steps)> TurnsTo(int number)
    {
        for (var window = Conversion.Windows - 1; window >= 0; window--, number /= 10)
            yield return (listAnswerKnob[window], number % 10 - digits[window]);
    }

    /// <summary>In the tutorial the hand dials the answer and pulls the lever.</summary>
    public override Gesture NextGesture() =>
        !IsTutorial ? base.NextGesture()
        : TurnsTo(Asked.Answer).FirstOrDefault(static turn => turn.Steps != 0) is ({ } knob, var steps)
            ? Gesture.Slide(knob.Object, 0, knob.WayFor(Math.Clamp(steps, -2, 2)))
        : Gesture.Tap(machine.lever.ball);

    protected override void SetUp(ResponseQuestion_P230 question)
    {
        Asked = Conversion.Read(question);
        floatTime = 0;
        labelTask.ShowTerm(Asked.Prompt);
        labelCurrentQuestion.Text = Quantity.Shown($"{Asked.Given}");
        Paint(labelCurrentValue, Color.White);
        ShowAll(0);
        foreach (var (i, display) in groupUnitDisplay.Index())
            display.Active = Conversion.Units[i] == Asked.Unit;
        foreach (var knob in listAnswerKnob)
            knob.Reset();
        var metres = Metres(Asked.Pair.Large);
        spriteMeasureJunk[0].Set(GameRandom.Pick(JunkArt.OfLength(metres)), LengthOnStage(metres), 0, new(0, ConverterScene.JunkY));
    }

    protected override IEnumerator<Wait> RunArrival()
    {
        SlideWindow(0);
        return base.RunArrival();
    }

    protected override void Update()
    {
        if (!IsOpen)
            return;
        floatTime += GameClock.FrameTime;
        var piece = spriteMeasureJunk[0];
        piece.Object.LocalPosition = new(piece.Place.X, piece.Place.Y + FloatHeight * MathF.Sin(FloatSpeed * floatTime), 0);
    }

    protected override bool Judge(ResponseQuestion_P230 question) => Dialled == Asked.Answer;

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P230 question, bool isRight)
    {
        SlideWindow(objectCurrentQuestionWindowHidePositionX);
        return base.ShowOutcome(question, isRight);
    }

    protected void ShowAll(int number)
    {
        for (var window = Conversion.Windows - 1; window >= 0; window--, number /= 10)
            Show(window, number % 10);
    }

    private static float Metres(Quantity length) => (float)length.Amount * (length.Unit == "ft" ? 0.3f : 1);

    /// <summary>What is longer looks longer, and 1 cm is still seen.</summary>
    private static float LengthOnStage(float metres)
    {
        const float shortest = 160, longest = 860, mostMetres = 20;
        return float.Lerp(shortest, longest, MathF.Sqrt(MathF.Min(metres / mostMetres, 1)));
    }

    private void Show(int window, int digit) => labelCurrentValue[window].Text = $"{digits[window] = digit}";

    private void SlideWindow(float x)
    {
        var window = objectCurrentQuestionWindow;
        window.MoveTo(x, window.Y, MathF.Abs(x - window.X) / objectCurrentQuestionWindowMoveSpeed, Ease.Linear);
    }
}
