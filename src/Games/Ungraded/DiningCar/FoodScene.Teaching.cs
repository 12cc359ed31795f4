using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.DiningCar;

// How the game is explained, and what follows a mistake.
sealed partial class FoodScene
{
    private void Teach(GameManager_DedodiduRuzivu game)
    {
        game.idleHint = IdleHint(game.NextGesture);
        const string howToPlay = "Swipe down to cut a piece for each guest. Then find one guest's share.";
        Instruction(howToPlay, () => Cutting(hasButtons: false));
        Instruction(howToPlay, () => Cutting(hasButtons: true), GameManager_DedodiduRuzivu.FirstLevelWithButtons);
        using (AnswerPictures())
            game.correctBoard = Solved();
    }

    /// <summary>
    /// Two cuts and GO for three guests, then one share is marked, or set by a button, and GO again. Where buttons set it, the food's own
    /// parts don't tell it.
    /// </summary>
    private Gesture Cutting(bool hasButtons)
    {
        const float size = 0.76f, boardY = 10;
        const int sumX = -210, goX = 240, below = -240;
        var share = new FoodShare(hasButtons ? new(1, 2) : new(3, 4), 3);
        foreach (var (i, who) in FoodArt.Guests.Take(share.Guests).Index())
            Sprite("guest", who.Feeling(Mood.Happy, 190), i * 200 - 200, 215);
        var boards = Enumerable.Range(0, 4).Select(step =>
        {
            var board = Board($"step {step}", 0, boardY).Scaled(size);
            board.Lay(share, kind: 0);
            board.Cut(Math.Min(step, 2));
            board.Mark(step == 3 ? 1 : 0);
            return board.Object;
        }).ToArray();
        var (sum, nearly, solved) = (Line(), Line(), Line());
        nearly.ShowSum(share.Question, hasButtons ? "1/5" : "?");
        solved.ShowSum(share.Question, $"{share.Share}");
        foreach (var later in (SceneObject[])[.. boards[1..], nearly.Object, solved.Object])
            later.Hide();
        var (first, second) = (Knife(-170), Knife(0));
        second.Hide();
        var chosen = hasButtons
            ? Sprite("more", Look.Round(Icon.Plus, Tint.Orange).Up(100, 100), 30, below).Hidden().Object
            : Group("piece", -230, boardY);
        var cuts = Gesture.Flick(first, 0, -170).Shows(boards[1], second).Hides(boards[0], first)
            .Then(Gesture.Flick(second, 0, -170)).Shows(boards[2]).Hides(boards[1], second);
        return ThenGo(ThenGo(cuts, goX, below).Hides(sum.Object).Shows(nearly.Object, chosen).Then(Gesture.Tap(chosen))
            .Hides(nearly.Object, boards[2]).Shows(boards[3], solved.Object), goX, below);

        SceneObject Knife(float x) => Image("knife", "kitchen-knife", x, 90, 150).Deep(5).Object;

        Label Line() => Sum("sum", share.Question, sumX, below, Letters.Heading with { Size = 74 }, 420, 150);
    }

    private SolvedFood Solved()
    {
        const int sumY = -242;
        var solved = Part<SolvedFood>("solved");
        using var _ = Inside(solved);
        solved.guests = [.. FoodArt.Guests
            .Select(who => Sprite(who.Name, who.Feeling(Mood.Happy, SolvedFood.GuestHeight)).Hidden().Object)];
        solved.board = Board("board", 0, 32).Scaled(0.82f);
        solved.sum = Sum("sum", "", -50, sumY, Large, 600, 170);
        solved.tick = Tick(320, sumY).Object;
        return solved;
    }
}
