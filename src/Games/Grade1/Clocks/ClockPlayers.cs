using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.Clocks;

/// <summary>A wrong answer takes the clock after the right one.</summary>
abstract class ClockPlayer<TGame, TRecord> : GamePlayer<TGame>
    where TGame : ClockGame<TRecord> where TRecord : GameManager_Tolvik.ResponseQuestion, new()
{
    protected abstract void Choose(TGame game, IHand hand, int place);

    protected sealed override void Answer(TGame game, IHand hand, bool rightly) =>
        Choose(game, hand, (game.Deal.Right + (rightly ? 0 : 1)) % game.Deal.Times.Count);
}

abstract class MachinePlayer<TRecord> : ClockPlayer<MachineGame<TRecord>, TRecord> where TRecord : GameManager_Tolvik.ResponseQuestion, new()
{
    protected override void Choose(MachineGame<TRecord> game, IHand hand, int place) => hand.Put(game.listDragClock[place], game.slot);
}

sealed class NamedTimePlayer : MachinePlayer<ResponseQuestion_P145>;

sealed class TimesUpMachinePlayer : MachinePlayer<ResponseQuestion_P235>;
