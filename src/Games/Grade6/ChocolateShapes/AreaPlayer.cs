using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.ChocolateShapes;

/// <summary>Watches the amount while it turns the valve. By mistake it pours one square centimetre too much.</summary>
sealed class AreaPlayer : GamePlayer<GameManager_P330_AL>
{
    protected override void Answer(GameManager_P330_AL game, IHand hand, bool rightly)
    {
        var area = int.Parse(game.Question.answer!);
        hand.Set(game.gameUI.valveController, rightly ? area : area + 1).Moment("set").Pull(game.gameUI.submitButton);
    }
}

public static class AreaMoves
{
    private const int MostTurns = 40;

    /// <summary>Turns the valve on and back until it shows this amount.</summary>
    public static IHand Set(this IHand hand, P330_Valve valve, int amount)
    {
        for (var turns = 0; turns < MostTurns && valve.curFillValue != amount; turns++)
            hand.Wind(valve, (amount - valve.curFillValue) * (P330_Valve.Step + 0.5f));
        return hand;
    }

    /// <summary>Waits until the handle is up, and pulls it down.</summary>
    public static IHand Pull(this IHand hand, P330_SubmitButton handle) => hand
        .Until(() => handle.interactable && !handle.IsLocked, "the handle to be up").Seconds(0.3f)
        .Drag(handle.buttonSurface.OnStage(default), handle.Object.OnStage(new(0, -P330_SubmitButton.Pull / 2f - 20)));
}
