using System.Globalization;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Game.Tests.Framework;

/// <summary>The smallest whole game: a sum and three numbers to choose from.</summary>
public sealed class SumGame : GameManager_Tolvik
{
    public Label questionLabel;
    public Label[] choices = [];
    public TutorialSteps steps;
    public int answered;

    private JsonResponse<ResponseData<ResponseQuestion>>? reply;

    public ResponseQuestion Current => currentGameStatus == GameStatus.TUTORIAL
        ? new() { id = "0", question = "1+1", answer = "2" }
        : reply!.data!.questions![Math.Min(currentQuestionIndex, reply.data.questions.Count - 1)];

    public void Choose(int choice) => StartRoutine(RunAnswer(choices[choice].Text));

    private IEnumerator<Wait> RunAnswer(string answer)
    {
        var isRight = answer == Current.answer;
        if (currentGameStatus == GameStatus.TUTORIAL)
        {
            if (isRight)
                steps.GoToNextTutorialStep();
            yield break;
        }
        GetSoundManager()?.PlaySoundEffect(isRight ? winningSoundClip : losingSoundClip);
        if (isRight)
        {
            IncreaseUserCorrectCount();
            ShowCorrect();
        }
        else
            ShowWrong();
        yield return 2f;
        AddUserAnswerIntoList(new() { question_id = Current.id, answer = answer, correct = isRight ? "1" : "0" });
        UpdateCurrentQuestionInProgressBar(isRight, "", "");
        yield return Wait.For(UpdateUserScore());
        answered++;
        NextQuestion();
    }

    protected override void InitializeQuestion()
    {
        questionLabel.Text = Current.question + " = ?";
        var right = int.Parse(Current.answer!, CultureInfo.InvariantCulture);
        for (var i = 0; i < choices.Length; i++)
            choices[i].Text = (right + i).ToString(CultureInfo.InvariantCulture);
    }

    protected override void ProceedToGameTutorial()
    {
        InitializeQuestion();
        steps.GoToNextTutorialStep();
    }

    protected override void DeserializeObjectFromJson(string jsonString) => reply = GameJson.Read<JsonResponse<ResponseData<ResponseQuestion>>>(jsonString);

    protected override ResponseData? GetQuestionResponseData() => reply?.data;

    protected override void ProceedToPlayingGame() => StartGame();

    protected override void OnGameStarted() => InitializeQuestion();

    protected override void RunNextQuestionAnimation() => InitializeQuestion();

    protected override void OnStart() => GetSoundManager()?.PlayBackgroundMusic(backgroundMusicClip);

    protected override void SetUpGame() { }

    protected override void OnJsonDataDeserialized() { }

    protected override void OnGameEnded() { }

    protected override void OnAnswerSubmitted() { }

    protected override void RunSubmittingAnswer() { }

    protected override void RunSubmittingAnswerForTutorial() { }

    protected override void GenerateDummyQuestions() { }
}

[QuestionsFor("9901", "Little Sums", "Adding up to 10")]
public sealed class SumQuestions : QuestionMaker<(int A, int B)>
{
    protected override (int A, int B) Make(int level, Random random) => (random.Next(1, 5), random.Next(1, 5));

    protected override IEnumerable<ResponseQuestion> Write((int A, int B) question) =>
        [new() { question = $"{question.A}+{question.B}", answer = $"{question.A + question.B}" }];
}

[Planet("9901", "1", GameBuild.Plain, typeof(SumGame)), Planet("9901", "1", GameBuild.First, typeof(SumGame))]
sealed class SumScene : MiniGameScene<SumGame>
{
    protected override void Build(SumGame game)
    {
        Backdrop();
        Task("How much is it?");
        using (Inside(Sprite("board", Look.Board(760, 420), 0, 120)))
        using (Inside(Sprite("display", Look.Display(640, 200), 0, 20)))
            game.questionLabel = Text("sum", "", 0, 0, Letters.Number, 600);
        game.choices = [.. Enumerable.Range(0, 3).Select(i =>
        {
            var tile = Button($"choice {i}", (i - 1) * 260, -460, Look.Tile(i), " ", 210, 210).Calls(() => game.Choose(i));
            return tile.Caption!.Get<Label>();
        })];
        game.steps = TutorialSteps(TutorialStep("Tap the number that belongs there.", -760));
        IdleHint(-260, -460, game.choices.Select(choice => choice.Object.Parent!));
    }
}
