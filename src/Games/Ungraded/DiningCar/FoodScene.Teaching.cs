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

    /// <summary>Two thirds for two: one cut and GO, then a third is marked for one of them, or set by a button, and GO again.</summary>
    private Gesture Cutting(bool hasButtons)
    {
        const float size = 0.76f, boardY = 10;
        const int sumX = -210, goX = 240, below = -240;
        var share = new FoodShare(new(2, 3), 2);
        foreach (var (i, who) in FoodArt.Guests.Take(share.Guests).Index())
            Sprite("guest", who.Feeling(Mood.Happy, 190), i * 200 - 100, 215);
        var boards = Enumerable.Range(0, 3).Select(step =>
        {
            var board = Board($"step {step}", 0, boardY).Scaled(size);
            board.Lay(share, kind: 0);
            board.Cut(Math.Min(step, 1));
            board.Mark(step == 2 ? 1 : 0);
            return board.Object;
        }).ToArray();
        var (sum, solved) = (Line(), Line());
        solved.ShowSum(share.Question, $"{share.Share}");
        foreach (var later in new[] { boards[1], boards[2], solved.Object })
            later.Hide();
        var knife = Image("knife", "kitchen-knife", -110, 90, 150).Deep(5).Object;
        var chosen = hasButtons
            ? Sprite("more", Look.Round(Icon.Plus, Tint.Orange).Up(100, 100), 30, below).Hidden().Object
            : Group("piece", -230, boardY);
        var cut = ThenGo(Gesture.Flick(knife, 0, -170).Shows(boards[1]).Hides(boards[0], knife), goX, below).Shows(chosen);
        return ThenGo(cut.Then(Gesture.Tap(chosen)).Hides(sum.Object).Shows(boards[2], solved.Object).Hides(boards[1]), goX, below);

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
