using Tolvik.Engine;

namespace Tolvik.Games.Grade1.Clocks;

sealed class TappingPlayer : ClockPlayer<TapClockGame, ResponseQuestion_P145>
{
    protected override void Choose(TapClockGame game, IHand hand, int place) => hand.Tap(game.clocksArr[place].Object);
}

sealed class TimesUpPlayer : ClockPlayer<TimesUpGame, ResponseQuestion_P235>
{
    protected override void Choose(TimesUpGame game, IHand hand, int place)
    {
        const float gliding = 0.6f;
        hand.Seconds(gliding);
        if (game.Choice != place)
            hand.Tap(game.listObjectClock[place].Object.Find($"tap {place}")!);
        hand.Seconds(gliding).Moment("chosen").Tap(game.objectButtonSubmit);
    }
}
