using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.SushiShapes;

// What explains the game, and what shows the right pieces.
sealed partial class SushiScene
{
    private const int StepY = 430;

    private void Tutorial(SushiGame game)
    {
        game.go.Object.Get<Button>().Caption!.Get<Label>().ShowTerm("Submit");
        game.tutorialSteps = TutorialSteps(
            TutorialStep("Drag the right sushi into the bowl based on the question above.", StepY, next: () => game.tutorialSteps!.Done(0)),
            TutorialStep("Tap 'Submit' to submit your answer.", StepY));
        game.tutorialSteps.retryStep = TutorialStep("That's not right. Try again.", StepY);
        game.closingCards = [WaitingCard("Well done, good luck to you in the upcoming challenges.")];
        if (game is DuplicateSushi502)
            return;
        var story = game is CollectGame
            ? "Hey there Zivorero. Let’s serve sushi to the customers!"
            : "Zivorero! Some of the staff have fallen sick, you need to help prepare the sushi!";
        game.openingCards = [WaitingCard(story, "OK", () => Sprite("chef", SushiBar.Chef(1).Feeling(Mood.Happy, 380)))];
    }

    private void Coaching(SushiGame game)
    {
        game.idleHint = IdleHint(() => game.bowl.Served.Count < game.Order.WantedPieces.Count()
            ? Gesture.Drag(game.board.Lying.Select(piece => piece.Object), [game.bowl.mouth])
            : Gesture.Tap(game.go.Object));
        if (game is CollectGame)
        {
            game.idleHint.countdown = 0.2f;
            Instruction("Drag every sushi of this shape into the bowl. Then tap GO!", () => Serving(FlatShape.Circle, "Circles"));
            return;
        }
        Instruction("Drag the sushi that the guest orders into the bowl. Then tap GO!", () => Serving(FlatShape.Pentagon, "2 Pentagons"));
        Hint("A triangle has 3 angles, a quadrilateral 4, a pentagon 5 and a hexagon 6.", AnglesOfEach);
    }

    private Gesture Serving(FlatShape wanted, string words)
    {
        const int rowY = -190, bowlY = 40;
        using (Inside(Sprite("order", Look.Bubble(ShowsIcon ? 260 : 460, 190, tail: 0.5f), 0, 220)))
            if (ShowsIcon)
                Sprite("shape", SushiArt.Icon(wanted), 0, 22, width: 120);
            else
                Text("words", words, 0, 22, Letters.Heading, 400, 110);
        Sprite("bowl", SushiArt.Bowl(Bar.Glaze), 0, bowlY - 22, width: 380);
        var pieces = new[] { wanted, FlatShape.Triangle, wanted }.Select((shape, i) =>
            Sprite($"sushi {i}", SushiArt.Piece(new(shape, i)), -310 + i * 160, rowY, width: 165).Object).ToArray();
        var serving = Gesture.Drag(pieces[0], Group("left", -72, bowlY)).Then(Gesture.Drag(pieces[2], Group("right", 72, bowlY)));
        return ThenGo(serving, 250, rowY);
    }

    private Gesture AnglesOfEach() => Gesture.Choose([.. AngleOrders.Shapes.Select((shape, i) =>
    {
        using var _ = Inside(Sprite(shape.Name(), SushiArt.Marked(new(shape, i)), i % 2 * 400 - 240, 190 - i / 2 * 310, width: 220));
        Sum("angles", $"{shape.Corners()}", 170, 0, Letters.Heading with { Size = 110, Color = Tint.Orange.Lower }, 100, 130);
        Text("name", shape.Name(), 40, -135, Letters.Heading with { Size = 52 }, 380, 64);
        return Here;
    })]);

    private void Solved(SushiGame game)
    {
        const int rowY = 135, markX = 430;
        if (game is CollectGame { icons: [var inBubble] } pictured)
            pictured.icons = [inBubble, Sprite("shape", null, 320, 395, 160, 160)];
        using var _ = Inside(game.solved = Part<SolvedOrder>("solved"));
        (game.solved.upper, game.solved.upperMark) = Row("upper", rowY);
        (game.solved.lower, game.solved.lowerMark) = Row("lower", -rowY);

        (Sprite[], Sprite) Row(string name, float y)
        {
            using var _ = Inside(Group(name, -55, y));
            Sprite("plate", Look.Rounded(880, 256, 56), 55).Tinted(0xFCE9C6);
            return ([.. Enumerable.Range(0, SushiOrder.MostPieces).Select(i => Roll($"piece {i}"))], Tick(markX, 0, size: 100));
        }
    }
}
