using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Shared;

/// <summary>How a child is greeted in the games that play in a kitchen.</summary>
public static class KitchenVoice
{
    private const string Greeting = "It's a busy day in the kitchen!";

    public static IEnumerator<Wait> RunKitchenGreeting(this Narrator narrator, float after = 0.2f) =>
        narrator.RunLines([Greeting], before: 0.5f, after);
}
