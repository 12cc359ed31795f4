using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Game.Tests.Adaptive;

/// <summary>The smallest whole adaptive game: a sum and three numbers to choose from.</summary>
public sealed class AddingGame : QuestionGame<ResponseQuestion>
{
    public Label questionLabel;
    public Label[] choices = [];

    /// <summary>What takes the question's place with the verdict.</summary>
    public string? solved;
    public bool hasPicture;

    private string chosen = "";

    public new bool IsOpen => base.IsOpen;

    public string Right => GetCurrentQuestion().answer!;

    protected override string AnswerText => chosen;

    protected override ResponseQuestion TutorialQuestion => new() { id = "0", question = "1 + 1", answer = "2" };

    protected override bool Judge(ResponseQuestion question) => chosen == question.answer;

    protected override IEnumerator<Wait> BringIn(ResponseQuestion question)
    {
        questionLabel.Text = question.question + " = ?";
        var right = int.Parse(question.answer!, System.Globalization.CultureInfo.InvariantCulture);
        for (var i = 0; i < choices.Length; i++)
            choices[i].Text = (right + (i + right) % 3 - right % 3).ToString(System.Globalization.CultureInfo.InvariantCulture);
        yield return 0.3f;
    }

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion question, bool isRight)
    {
        questionLabel.Text = solved ?? questionLabel.Text;
        if (hasPicture)
            KeepInSight();
        yield break;
    }

    public void Choose(int choice)
    {
        chosen = choices[choice].Text;
        TrySubmit();
    }
}

[QuestionsFor("9902", "Little Sums", "Adding up to 20")]
public sealed class AddingQuestions : QuestionMaker<(int A, int B)>
{
    protected override (int A, int B) Make(int level, Random random) => (random.Next(1, 2 + level * 2), random.Next(1, 2 + level * 2));

    protected override IEnumerable<ResponseQuestion> Write((int A, int B) question) =>
        [new() { question = $"{question.A} + {question.B}", answer = $"{question.A + question.B}" }];
}

[Planet("9902", GameBuild.Adaptive, typeof(AddingGame), ForMenu = true)]
class AddingScene : MiniGameScene<AddingGame>
{
    protected override void Build(AddingGame game)
    {
        Backdrop();
        Task("How much is it?");
        using (Inside(Sprite("board", Look.Board(760, 420), 0, 120)))
        using (Inside(Sprite("display", Look.Display(640, 200), 0, 20)))
            game.questionLabel = Text("sum", "", 0, 0, Letters.Number, 600);
        game.choices = [.. Enumerable.Range(0, 3).Select(i =>
            Button($"choice {i}", (i - 1) * 260, -460, Look.Tile(i), " ", 210, 210).Calls(() => game.Choose(i)).Caption!.Get<Label>())];
    }
}
