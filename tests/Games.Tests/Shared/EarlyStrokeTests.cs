using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Grade6.CargoColumns;

namespace Tolvik.Games.Tests.Shared;

public class EarlyStrokeTests
{
    /// <summary>Children stroke the glass while they wait. Where one stroke answers, the question may open in the middle of it.</summary>
    [Theory]
    [InlineData("P334_AL", -500)]
    [InlineData("P339_AL", -300)]
    [InlineData("P510_AL", 300)]
    public async Task A_stroke_that_began_before_the_question_is_no_answer(string scene, float up)
    {
        await using var open = await OpenGame.Open(scene);
        var (stage, game, start) = (open.Stage, open.Stage.Find<IAsks>(), new Vector2(0, -250));
        var isUntouched = false;
        void Stroke(string moment)
        {
            if (moment != "answer 1")
                return;
            stage.Press(start);
            while (!game.IsOpen)
                stage.MoveTo(start + new Vector2(30, 0)).MoveTo(start);
            stage.MoveTo(start + new Vector2(0, up), 0.2f).Release().Seconds(0.5f);
            isUntouched = game.IsOpen && Finder.First<P334_GameBoard>() is null or { CurrentBlockIndex: 0 };
        }
        new Playthrough(stage) { OnMoment = Stroke }.PlayRounds(1);
        Assert.True(isUntouched);
    }
}
