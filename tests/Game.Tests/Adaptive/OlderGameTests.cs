using Tolvik.Engine;
using Tolvik.Game.Adaptive;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Stage;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Game.Tests.Adaptive;

/// <summary>A game that brings its own questions; every answer is right.</summary>
public sealed class OlderGame : GameManager_AdaptiveLearning<ResponseQuestion>
{
    public List<int> Asked { get; } = [];

    protected override string AnswerText => "";

    protected override void OnAwake() => sampleJsonData = PackedQuestions.LocalData("9902", "2", 0)!;

    protected override void OnGameReady() => StartGame();

    protected override IEnumerator<Wait> BringIn(ResponseQuestion question)
    {
        Asked.Add(currentQuestionIndex);
        yield break;
    }

    protected override bool Judge(ResponseQuestion question) => true;
}

[Planet("9903", GameBuild.Plain, typeof(OlderGame))]
sealed class OlderScene : MiniGameScene<OlderGame>
{
    protected override void Build(OlderGame game) => Backdrop();
}

public class OlderGameTests
{
    [Fact]
    public void An_older_game_asks_nobody_for_questions_and_shows_its_own_result()
    {
        using var web = new TestWeb(_ => new("""{"status":"success"}"""));
        using var stage = new PlayStage(settings: new Dictionary<string, string> { ["service_root"] = web.Root }).Open("P9903").Seconds(1);
        var game = stage.Find<OlderGame>();
        for (var i = 0; i < 5; i++)
            stage.Until(() => game.IsOpen).Find<OlderGame>().TrySubmit();
        stage.Until(() => DataManager.lastUserResultData is not null).Seconds(1);
        Assert.Equal([0, 1, 2, 3, 4], game.Asked);
        Assert.True(DataManager.lastUserResultData!.GetIsPassed());
        Assert.Equal(["3.0/game/play/9902/result"], web.Calls.Select(call => call.Path).Where(path => path.Contains("/play/")));
        Assert.DoesNotContain(stage.Texts, text => text.Contains("Score", StringComparison.Ordinal));
    }

    [Fact]
    public void An_older_game_has_no_part_in_the_debug_switch_and_skips_without_judging()
    {
        using var stage = new PlayStage();
        GameSetting.isDebugMode = true;
        var game = stage.Open("P9903").Find<OlderGame>();
        Assert.Equal((GameStatus.GAME_STARTED, null), (game.currentGameStatus, game.gameDebugController));
        game.ClickToSkipQuestionWithWrong();
        game.ClickToSkipQuestionWithCorrect();
        Assert.Equal((2, 1), (game.currentQuestionIndex, game.userCorrectCount));
    }
}
