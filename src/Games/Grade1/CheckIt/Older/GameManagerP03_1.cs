using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade1.CheckIt;

/// <summary>A quiz from a packed table, without score or end. Its bar fills over the first five answers.</summary>
public sealed class GameManagerP03_1 : Behaviour
{
    public const int numberOfQuestions = 5;

    private const float BarSpeed = 5;

    public static Vector2 PicturePlace => new(-116, 167);

    public PictureCard imgQuestion;
    public Label lblQuestion;
    public Sprite progressBar;

    [NotCopied] public int userAnswerCount;
    [NotCopied] public bool takesAnswers;

    private List<Row> csvConverted = [];
    private string currentAnswer = "";

    /// <summary>The header and lines with too few fields are passed over, whichever way the lines end.</summary>
    public static List<Row> ReadTable(string table) =>
    [
        .. from line in table.Split('\n').Skip(1)
        let fields = line.TrimEnd('\r').Split(',')
        where fields.Length >= 5
        select new Row(fields[0], fields[3], fields[4]),
    ];

    public void answerTrue() => checkAnswer(Verdict.True);

    public void asnwerFalse() => checkAnswer(Verdict.False);

    public void generateQuestion() => StartRoutine(animNextQuestion());

    protected override void Start()
    {
        csvConverted = ReadTable(Resources.Text("P03_1/P03_1_CSV") ?? "");
        if (csvConverted.Count > 0)
            generateQuestion();
    }

    protected override void Update() => progressBar.FillAmount =
        Math.Min(1, float.Lerp(progressBar.FillAmount, (float)userAnswerCount / numberOfQuestions, GameClock.FrameTime * BarSpeed));

    private void checkAnswer(string userAnswer)
    {
        if (!takesAnswers)
            return;
        GameLog.Debug(userAnswer == currentAnswer ? "Right" : "Wrong");
        userAnswerCount++;
        generateQuestion();
    }

    private IEnumerator<Wait> animNextQuestion()
    {
        takesAnswers = false;
        var row = csvConverted[GameRandom.Range(0, Math.Min(numberOfQuestions, csvConverted.Count))];
        currentAnswer = row.Answer;
        yield return Wait.For(imgQuestion.RunSwap(CountingPicture.Read(row.Picture), PicturePlace, () => lblQuestion.Text = Localiser.TranslateAroundNumbers(row.Statement)));
        takesAnswers = true;
    }

    public sealed record Row(string Picture, string Statement, string Answer);
}

[Scene("P102")]
sealed class PictureQuizScene : GameDesign
{
    protected override void Build()
    {
        var place = GameManagerP03_1.PicturePlace;
        Backdrop(Backdrops.Classroom(seed: 2));
        var quiz = Part<GameManagerP03_1>("quiz");
        IconButton("leave", 440, 860, Icon.Home).Calls(() => PanelPauseMenuScript.LeaveToMenu(""));
        Sprite("bar", Look.Rounded(760, 64, 32), -80, 860).Tinted(Tint.Navy.Lower);
        quiz.progressBar = Sprite("progress", Look.Rounded(744, 48, 24), -80, 860).Tinted(Tint.Yellow.Lower).Filled(FillKind.Right, 0);
        using (Inside(Card("statement", 0, 660, 900, 170)))
            quiz.lblQuestion = Text("text", "", 0, 6, Letters.Heading, 820, 130);
        Sprite("easel", CheckItArt.Easel, place.X, place.Y - 66, width: 846);
        quiz.imgQuestion = Templates.Make<PictureCard>(PictureCard.Template, Here)!.At(PictureCard.AwayX, place.Y).Scaled(0.9f);
        Hero(Animals.Mouse, 360, -560);
        Button("true", -255, AnswerButtons.ShownY, Look.Blue, Verdict.True, 470, 200).Calls(quiz.answerTrue);
        Button("false", 255, AnswerButtons.ShownY, Look.Pink, Verdict.False, 470, 200).Calls(quiz.asnwerFalse);
    }
}
