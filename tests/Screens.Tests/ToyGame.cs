using System.Globalization;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Screens.Tests;

/// <summary>Stands for every game: menus, missions and quizzes are tried out without compiling 213 of them.</summary>
public sealed class ToyGame : QuestionGame<ResponseQuestion>
{
    public Label sum;
    public Button right, wrong;

    private string chosen = "";

    protected override string AnswerText => chosen;

    protected override ResponseQuestion TutorialQuestion => new() { id = "0", question = "1 + 1", answer = "2" };

    public void Choose(bool rightly)
    {
        chosen = rightly ? GetCurrentQuestion().answer! : "0";
        TrySubmit();
    }

    protected override bool Judge(ResponseQuestion question) => chosen == question.answer;

    protected override IEnumerator<Wait> BringIn(ResponseQuestion question)
    {
        sum.Text = question.question!;
        yield return 0.2f;
    }
}

sealed partial class ToyQuestions : QuestionMaker<(int A, int B)>
{
    protected override (int A, int B) Make(int level, Random random) => (random.Next(1, 9 * level), random.Next(1, 9));

    protected override IEnumerable<ResponseQuestion> Write((int A, int B) question) =>
        [new() { question = $"{question.A} + {question.B}", answer = (question.A + question.B).ToString(CultureInfo.InvariantCulture) }];
}

[Planet("157", GameBuild.Newer, typeof(ToyGame)), Planet("218", GameBuild.First, typeof(ToyGame))]
[Planet("504", GameBuild.Adaptive, typeof(ToyGame), "P02_SpaceTaxi_K_504_AL")]
sealed partial class ToyScene : MiniGameScene<ToyGame>
{
    protected override void Build(ToyGame game)
    {
        Backdrop();
        Task("How much is it?");
        game.sum = Text("sum", "", 0, 200, Letters.Number, 600);
        game.right = Button("right", -200, -460, Look.Go, "RIGHT", 360, 180).Calls(() => game.Choose(true));
        game.wrong = Button("wrong", 200, -460, Look.Red, "WRONG", 360, 180).Calls(() => game.Choose(false));
    }
}

sealed class ToyPlayer : GamePlayer<ToyGame>
{
    protected override void Answer(ToyGame game, IHand hand, bool rightly) => hand.Tap((rightly ? game.right : game.wrong).Object);
}
