using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.BatteryTenths;

/// <summary>Stops one hundredth short by mistake, and where the battery is the answer, takes another.</summary>
sealed class TenthsPlayer : GamePlayer<TenthsGame>
{
    protected override void Answer(TenthsGame game, IHand hand, bool rightly)
    {
        var isAnswer = !game.second.IsAskedAt(game.QuestionLevel);
        var takesRight = rightly || !isAnswer;
        var choice = game.batteries.First(battery => battery.battery.Fraction == game.Asked.First == takesRight);
        hand.Put(choice.piece, game.machine1.bay).Seconds(1.5f).Moment("battery");
        if (isAnswer)
            return;
        hand.Until(() => game.isPart2 && game.IsOpen, "the second part");
        if (game.second is SumMachine lamp)
        {
            var sum = game.Asked.Sum.Numerator;
            hand.Wind(lamp.knob, lamp.DegreesTo(rightly ? sum : sum - 1));
        }
        else if (game.second is TestTrack track)
            Drive(track, hand, rightly ? track.PlaceAsked : track.PlaceAsked + (track.PlaceAsked == 1 ? 1 : -1));
        hand.Moment("answered").Tap(game.second.button_Submit.Object);
    }

    private static void Drive(TestTrack track, IHand hand, int place)
    {
        foreach (var (gear, steps) in new[] { (DecimalFactor_Lever.Gear.front2, 10), (DecimalFactor_Lever.Gear.front1, 1) })
        {
            if (place - track.Place < steps)
                continue;
            hand.Tap(track.leverScript.Object.OnStage(new(DecimalFactor_Lever.XOf(gear), 0)))
                .Until(() => place - track.Place < steps, $"the vehicle to come near {place}");
            hand.Tap(track.leverScript.Object.OnStage(default));
        }
    }
}
