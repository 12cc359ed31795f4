using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.RatioConverter;

// What explains the game in each build, and the cover of those that have one.
sealed partial class RatioScene
{
    private void Teach(RatioGame game, SnapBoard board)
    {
        switch (game)
        {
            case P34_GameManager_239_AL adaptive:
                adaptive.cover = Shutter();
                Instruction("Drag the ratio that turns one unit into the other.", DragExample("6 pt : 3 qt = ?", "2:1", "1:2", "2:1"));
                game.idleHint = IdleHint(() => board.AnyMove);
                using (AnswerPictures())
                    Solved(adaptive);
                break;
            case P34_GameManager_239_New plain:
                plain.blackCoverSpriteObject = Shutter();
                Tutorial(game, board);
                break;
            default:
                Tutorial(game, board);
                break;
        }
    }

    private ScreenCover Shutter()
    {
        var shutter = Cover();
        shutter.cover.Tinted(Color.White).Picture = RatioArt.Shutter;
        (shutter.cover.Width, shutter.cover.Height) = ((int)StageSize.X, (int)StageSize.Y);
        return shutter;
    }

    private void Tutorial(RatioGame game, SnapBoard board)
    {
        game.openingCards = [WaitingCard("We are converting material according ratio.")];
        game.tutorialSteps = TutorialSteps(TutorialStep("Read the question, drag the correct answers to answer slot.", () => board.AnyMove));
        game.tutorialSteps.retryStep = TutorialStep("That's not right. Try again.");
        game.closingCards = [WaitingCard("Well done, good luck to you in the upcoming challenges.")];
    }

    /// <summary>Both units side by side, as much of the one as of the other, and the ratio below.</summary>
    private void Solved(P34_GameManager_239_AL game)
    {
        const float apart = 230, thingY = 145, shareY = -60, ratioY = -210;
        (game.answerLeftThing, game.answerLeftLabelClass) = Share("left", -apart);
        (game.answerRightThing, game.answerRightLabelClass) = Share("right", apart);
        Sum("equals", "=", 0, shareY, Large, 100, 120);
        using (Inside(Card("ratio", 0, ratioY, 420, 150, Tint.Cream)))
            game.answerLabelClass = Sum("answer", "", 0, 5, Large with { Color = Tint.Orange.Lower }, 380, 130);
        Tick(270, ratioY, 100);

        (Sprite, Label) Share(string name, float x) =>
            (Sprite($"{name} thing", null, x, thingY, UnitArt.Width, UnitArt.Height),
                Text($"{name} share", "", x, shareY, Large with { Size = 84 }, 360, 110));
    }
}
