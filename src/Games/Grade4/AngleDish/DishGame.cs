using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade4.AngleDish;

/// <summary>
/// A listener has lost touch with friends far away. The child turns the dish to the angle that is asked for, and they are on the
/// screens again.
/// </summary>
public abstract class DishGame : QuestionGame<ResponseQuestion_P185>
{
    public const string
        Story = "Our satellite dish is out of alignment! Please help us adjust it to the correct frequency!",
        TutorialText = "Pay careful attention to the problem and hold the button to move the satellite dish.",
        TutorialWrongFeedback = "That's not right. Try again.",
        TutorialCorrectFeedback = "Well done, good luck to you in the upcoming challenges.";

    private const float ButtonTime = 0.1f;

    public Label questionLabelClass;
    public SatelliteDish dish;
    public SweepButton rotateSaterlliteButtonObject;
    public Monitors monitors;

    /// <summary>From A.</summary>
    [NotCopied] public int Target { get; private set; }

    public bool HasAnswer => dish.RestingAngle > 0;

    protected override string AnswerText => $"{dish.RestingAngle}";

    protected override ResponseQuestion_P185 TutorialQuestion => new Bearing(60, IsFromB: true).ToRecord();

    /// <summary>The score is written without a pulse.</summary>
    protected override (float Scale, float Seconds) ScorePulse => (1, 0);

    /// <summary>Where the dish waits.</summary>
    protected virtual float FirstAngle => 2;

    /// <summary>For GO, which may also call this without an answer. Then nothing happens.</summary>
    public void OnClickSubmitButton()
    {
        if (HasAnswer && !dish.IsDriven)
            TrySubmit();
    }

    protected override bool Judge(ResponseQuestion_P185 question) => dish.RestingAngle == Target;

    protected override void OnAnswerSubmitted() => OnOffButtons(false);

    protected void SetUpQuestionDetail(ResponseQuestion_P185 question)
    {
        Target = Bearing.Target(question);
        questionLabelClass.Text = Written(question.question ?? "");
        if (Enum.TryParse<Tilt>(question.plane, out var tilt) && Enum.IsDefined(tilt))
            dish.Stand(tilt);
        dish.PutBack(FirstAngle);
        dish.lingersAt = IsTutorial ? Target : null;
    }

    protected void OnOffButtons(bool isOn) => rotateSaterlliteButtonObject.Object.ScaleTo(isOn ? 1 : 0, ButtonTime);

    /// <summary>What "60° - 10° from B" asks for, with the end in the colour of its scale.</summary>
    public static string Written(string question) => question.Replace(" - ", " − ").Split(" from ") is [var angle, "A" or "B"] and [_, [var end]]
        ? Localiser.Translate("Aim at {0} from {1}", angle, ProtractorArt.Colored(end))
        : question;

    protected override void GenerateDummyQuestions() => dummyQuestionList =
    [
        new Bearing(60, IsFromB: true).ToRecord(),
        new Bearing(100, IsFromB: false).ToRecord(),
        new Bearing(80, IsFromB: false, Tilt: Tilt.Left).ToRecord(),
        new Bearing(20, IsFromB: true, Change: 140).ToRecord(),
        new Bearing(60, IsFromB: true, Change: -10, Tilt.Left).ToRecord(),
    ];
}
