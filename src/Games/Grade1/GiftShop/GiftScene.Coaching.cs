using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.GiftShop;

// What explains the game: the plain build's tutorial, and the adaptive one's voice, hand, instruction and answer panel.
sealed partial class GiftScene
{
    private void Tutorial(GiftGame game)
    {
        const string story = "Greetings! There are too many customers for me to handle today. Help me sell these gifts.";
        const string observe = "Observe the shape the customer is asking for and select all gifts with the correct shape";
        TutorialStory(story);
        game.tutorialSteps = TutorialSteps(
            TutorialStep(observe, next: () => game.tutorialSteps!.Done(0)),
            TutorialStep("Tap a gift to put it in a box. Tap the box to take it out."));
        TutorialMark(game.tutorialSteps, 0, ShopArt.ShelvesY, 1024, ShopArt.ShelvesHeight + 14);
        game.tutorialSteps.retryStep = TutorialStep("That's not right. Try again.");
        game.closingCards = [WaitingCard("Well done, good luck to you in the upcoming challenges.")];
    }

    private void Coaching(P26_GameManager_194_AL game)
    {
        game.narrator = Narrator;
        Instruction("Tap the gifts that have the shape, then tap GO!", PackingTheTriangle);
        (game.panelAnswerDisplay!.slideOutIsAwaited, game.panelAnswerDisplay.restAfterOut) = (false, 0.1f);
        using (AnswerPictures())
            RightGifts(game);
    }

    private Gesture PackingTheTriangle()
    {
        const float upperY = 190, rowY = -50, pitch = 250, boxX = 190, scale = 0.8f;
        var wanted = new Gift(ShapeType.TRIANGLE, FlatShape.Triangle);
        using (Inside(Sprite("wish", Look.Bubble(300, 270), -boxX, upperY).Scaled(scale)))
            Sprite("icon", GiftArt.Icon(wanted.Shape), 0, 22);
        GiftFigure packed;
        using (Inside(Part<Widget>("box", boxX, upperY - 30).Scaled(scale)))
        {
            Sprite("inside", ShopArt.BoxBack(Tint.Pink));
            (packed = Figure(0, GiftBox.GiftY).Scaled(scale).Hidden()).Show(wanted);
            Sprite("front", ShopArt.BoxFront(Tint.Pink));
        }
        Gift[] gifts = [new(ShapeType.BROKEN_LINE, FlatShape.Triangle), wanted, new(ShapeType.SQUARE, FlatShape.Square)];
        var row = gifts.Select((_, i) => Figure((i - 1) * pitch, rowY).Scaled(scale)).ToArray();
        foreach (var (figure, gift) in row.Zip(gifts))
            figure.Show(gift);
        return ThenGo(Gesture.Tap(row[1].Object).Hides(row[1].Object).Shows(packed.Object), 0, -240);
    }

    private void RightGifts(P26_GameManager_194_AL game)
    {
        Sprite("cloth", Look.Rounded(860, 450, 56), 0, -75).Tinted(0xFFF0CC);
        using (Inside(Group("wish")))
            game.answerWish = Wish(y: 370, width: 800, letters: 130);
        game.answerMarks = Text("marks", "", 0, 212, Letters.Heading with { Size = 56 }, 880, 90);
        using var _ = Inside(Group("gifts", 0, -40));
        game.answerGifts = [.. Enumerable.Range(0, GiftRules.MostBoxes).Select(_ => Figure().Scaled(1.4f))];
        foreach (var figure in game.answerGifts)
            using (Inside(figure))
                Tick(0, -148, size: 56);
    }
}
