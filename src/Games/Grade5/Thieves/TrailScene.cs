using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.Thieves;

[Planet("274", GameBuild.Adaptive, typeof(P57_GameManager_274_AL))]
[Planet("274", GameBuild.Plain, typeof(P57_GameManager_274))]
sealed class TrailScene : ThievesScene<TrailGame, ResponseQuestion_P274>
{
    public const int FaceSize = 102;

    private const int ArrowX = 418, ArrowSize = 150;

    private Button next;

    protected override Place Scenery => Backdrops.Shore(seed: 4);

    protected override Cast.Creature Chief => ThievesArt.Captain;

    protected override Tint Wall => Tint.Purple;

    protected override string FirstTask => "Follow the moves";

    protected override Picture Cells(CellLayout layout) => ThievesArt.Lattice(layout);

    protected override void QuestionPanel(TrailGame game)
    {
        const int width = 1040, height = 276, titleY = 74, moveY = -18, fromY = -84, columnX = 168, column = 316;
        using var _ = Inside(Card("card", 0, 0, width, height));
        IconButton("left", -ArrowX, 6, Icon.Back, ArrowSize, Tint.Blue).Calls(game.OnClickLeftSuspectButton);
        next = IconButton("right", ArrowX, 6, Icon.Next, ArrowSize, Tint.Blue).Calls(game.OnClickRightSuspectButton);
        using var __ = Inside(Part<Widget>("details"));
        game.screenDetailParent = Here;
        var letters = Letters.Heading with { Size = 60 };
        game.suspectAimIcon2DSpriteClass = Sprite("face", null, -284, titleY - 4, FaceSize, FaceSize);
        game.suspectNuberUILabelClass = Text("ordinal", "", -172, titleY, letters, 104, 76);
        game.suspectLabelUILabelClass = Text("suspect", "suspect", 4, titleY, letters, 220, 76);
        game.currentCoordinateLabelObject = Counter("place", "", 224, titleY, 176);
        (game.xQuestionUILabelClass, game.xFromTargetUILabelClass) = Column("x", -columnX);
        (game.yQuestionUILabelClass, game.yFromTargetUILabelClass) = Column("y", columnX);
        game.prediction = Text("prediction", "", 0, (moveY + fromY) / 2, letters with { Size = 66 }, 620, 100);

        (Label Move, Label From) Column(string name, float x) => (
            Text($"{name} move", "", x, moveY, letters with { Size = 66 }, column, 80),
            Text($"{name} from", "", x, fromY, letters with { Size = 54 }, column, 66));
    }

    protected override void Explain(TrailGame game)
    {
        Instruction("Each move leads to the next thief. Swipe his aim there.", () => Finding("X+2, Y+1"));
        game.idleHint = IdleHint(() => game.board.CurrentAimingIndex >= 0 && game.board.aims[game.board.CurrentAimingIndex].Cell != Grounds.Corner
            ? Gesture.Tap(next.Object).Until(go)
            : Swiping());
    }
}
