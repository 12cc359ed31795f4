using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.RefuelTheRobot;

/// <summary>Fills the cells, and adds up. Its mistake is one too many.</summary>
sealed class TwoPanelPlayer : GamePlayer<TwoPanelGame>
{
    protected override void Answer(TwoPanelGame game, IHand hand, bool rightly)
    {
        foreach (var slot in game.slotScriptArray)
            while (!slot.IsComplete)
            {
                hand.Drag(game.optionButtonObjectArray.First(button => button.Value == slot.Wanted[0]).Object, slot.Object).Seconds(0.3f);
                if (game.slotScriptArray.Count(each => each.IsComplete) == 2)
                    hand.Moment("half full");
            }
        hand.Until(() => game is { IsOpen: true, IsAdding: true }, "the second hatch");
        var total = game.Model.Total + (rightly ? 0 : 1);
        foreach (var dial in game.dials)
        {
            for (; dial.Digit != total % 10; hand.Seconds(0.05f))
                hand.Tap((total % 10 > 5 ? dial.down : dial.up).Object);
            total /= 10;
        }
        hand.Moment("added").Tap(Finder.First<GoButton>()!.Object);
    }
}

/// <summary>Puts the products into their cells. Its mistake is one that belongs nowhere.</summary>
sealed class OnePanelPlayer : GamePlayer<P53_GameManager_259>
{
    protected override void Answer(P53_GameManager_259 game, IHand hand, bool rightly)
    {
        for (var cell = 0; cell < AreaGrid.Cells; cell++)
        {
            if (cell == AreaGrid.Cells - 1)
                hand.Moment("nearly full");
            hand.Put(game.optionObjectArray[rightly || cell > 0 ? cell : AreaGrid.Cells], game.slots[cell]);
        }
    }
}
