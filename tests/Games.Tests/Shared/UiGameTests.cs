using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Tests.Shared;

public class UiGameTests
{
    [Fact]
    public async Task The_screen_hands_one_answer_over_and_plays_what_the_manager_finds()
    {
        await using var open = await OpenGame.Open("Test.UiGame", OpenGame.Records(5, new { question = "3", answer = "3" }));
        var (stage, game) = (open.Stage, open.Ask<CountManager>());
        var ui = stage.Find<CountUi>();
        ui.onSelectedAnswer.Call(4);
        ui.onSelectedAnswer.Call(3);
        stage.Until(() => game.userAnswerList.Count == 1, "the record").Until(() => game.IsOpen, "a question");
        ui.onSelectedAnswer.Call(3);
        stage.Until(() => game.userAnswerList.Count == 2, "the second record");
        Assert.Equal("4:0 3:1", string.Join(' ', game.userAnswerList.Select(answer => $"{answer.answer}:{answer.correct}")));
        Assert.Equal("3 False 3 True", string.Join(' ', ui.shown[..4]));
    }
}

sealed class CountManager : UiGame<CountUi, ResponseQuestion, int>
{
    protected override bool CheckAnswer(ResponseQuestion question, int answer) => $"{answer}" == question.answer;
}

sealed class CountUi : GameUi<ResponseQuestion, int>
{
    public readonly List<string> shown = [];

    public override IEnumerator<Wait> PrepareUI(ResponseQuestion question) => Show($"{question.question}");

    public override IEnumerator<Wait> ShowResult(bool isCorrect) => Show($"{isCorrect}");

    private IEnumerator<Wait> Show(string text)
    {
        shown.Add(text);
        yield return 0.2f;
    }
}

sealed class CountPlayer : GamePlayer<CountManager>
{
    protected override void Answer(CountManager game, IHand hand, bool rightly) =>
        game.gameUI.onSelectedAnswer.Call(int.Parse(game.Question.answer!) + (rightly ? 0 : 1));
}

[Planet("9903", GameBuild.Plain, typeof(CountManager), "Test.UiGame")]
sealed class CountScene : GameScene<CountManager>
{
    protected override void Build(CountManager game)
    {
        Backdrop(Backdrops.Meadow());
        game.gameUI = Part<CountUi>("ui");
    }
}
