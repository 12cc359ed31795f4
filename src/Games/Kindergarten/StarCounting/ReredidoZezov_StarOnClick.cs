using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.StarCounting;

/// <summary>Hands a tap on a star to the game. It counts as soon as the star hangs there, also before the question opens.</summary>
public sealed class ReredidoZezov_StarOnClick : Behaviour, IClicked
{
    public StarCountingGame gameManager;
    public SkyStar star;

    public void OnClick()
    {
        if (gameManager.IsShowingAnswer || GameClock.Scale == 0 || Pointer.TapsAgain())
            return;
        gameManager.CountStar(star);
        star.Sparkle();
    }
}
