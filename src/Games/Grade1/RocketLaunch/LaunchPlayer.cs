using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.RocketLaunch;

/// <summary>Takes the shortest way to a ten. A wrong answer is one too few.</summary>
sealed class LaunchPlayer : GamePlayer<LaunchGame>
{
    protected override void Answer(LaunchGame game, IHand hand, bool rightly)
    {
        while (!game.IsTenMade)
        {
            var by = game.Held.ShiftToTen ?? -1;
            if (game.Held.Adds)
                hand.Press(game.slider.Thumb!).MoveTo(PlaceOf(game, game.Held.Left + by)).Release();
            else
                hand.Tap((by > 0 ? game.bothUp : game.bothDown).Object);
            hand.Until(() => game.IsOpen, "the fuel to settle");
        }
        hand.Seconds(0.1f).Step(game.answer, game.Asked.Result - (rightly ? 0 : 1)).Seconds(0.3f);
        if (rightly)
            hand.Moment("ten made");
        hand.Tap(game.button_Submit.Object);
    }

    private static Vector2 PlaceOf(LaunchGame game, int left) =>
        game.slider.Object.MiddleOnStage + new Vector2(LaunchArt.TrackWidth * ((float)left / game.Held.Result - 0.5f), 0);
}
