using Tolvik.Engine;

namespace Tolvik.Games.Grade1.BreakingTens;

/// <summary>Builds the first number, as the game asks, and goes on from there.</summary>
sealed class LingosPlayer : BreakingTensPlayer<GameManager_P218_2>
{
    protected override void Answer(GameManager_P218_2 game, IHand hand, bool rightly)
    {
        if (game.Layout.CompleteAt is { } first)
        {
            Reach(first / 10, game, hand);
            hand.Seconds(0.7f);
        }
        Reach(Pieces(game.Layout.Expected, rightly), game, hand);
        hand.Moment("answer on the tray").Tap(game.submitcollider.Object);
    }

    private static void Reach(int lingos, GameManager_P218_2 game, IHand hand)
    {
        foreach (var lingo in game.OnTray.Skip(lingos).ToArray())
            hand.Drag(lingo.Object, game.outputlingocoll.Object);
        for (var i = game.count; i < lingos; i++)
            hand.Tap(game.pipecollider.Object).Seconds(0.2f);
        hand.Until(() => game.count == lingos, $"{lingos} lingos on the tray").Seconds(0.5f);
    }
}
