using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.SortTheToys;

/// <summary>Sorts, chooses and counts. Its mistakes are a child's: one toy is sent the wrong way, and one isn't counted.</summary>
sealed class ParkPlayer : GamePlayer<ParkGame>
{
    private static void Sort(ParkGame game, IHand hand, bool rightly)
    {
        for (var drops = 0; game.Step == ParkStep.Sort; drops++)
        {
            if (drops == 2)
                hand.Moment("sort");
            var slips = !rightly && drops == 0;
            hand.Tap((game.NextToy.Kind.Is(game.containerL.Takes) != slips ? game.buttonL : game.buttonR).Object);
            hand.Until(() => game.TakesDrop || game.IsOpen && game.Step != ParkStep.Sort, "the toy's landing");
        }
    }

    protected override void Answer(ParkGame game, IHand hand, bool rightly)
    {
        Sort(game, hand, rightly);
        if (game is GameManager_RivudadiThemePark plain)
        {
            hand.Seconds(0.1f);
            foreach (var toy in game.Wagons.SelectMany(wagon => wagon.Toys).Where(toy => !toy.countable.IsCounted))
                hand.Tap(toy.Object);
            hand.Step(plain.inputAnswer, plain.Asked.Answer + (rightly ? 0 : 1));
        }
        else
            ChooseAndCount((GameManager_RivudadiThemePark_Proto1)game, hand, rightly);
        hand.Seconds(1).Moment("count").Tap(game.go.Object);
    }

    private static void ChooseAndCount(GameManager_RivudadiThemePark_Proto1 game, IHand hand, bool rightly)
    {
        var wagon = game.Wagons.First(wagon => game.Asked.IsRight(wagon.Takes));
        if (game.Step == ParkStep.Choose)
            hand.Moment("choose").Tap(wagon.Object).Until(() => game.IsOpen && game.Step == ParkStep.Count, "the close look");
        hand.Seconds(0.1f);
        foreach (var (i, toy) in wagon.Toys.Index())
            if (toy.countable.IsCounted != (rightly || i > 0))
                hand.Tap(toy.Object);
    }
}
