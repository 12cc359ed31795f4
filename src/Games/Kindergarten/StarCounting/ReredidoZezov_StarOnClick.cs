using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.StarCounting;

/// <summary>Hands a tap on a star to the game, unless the star still sparkles from the last one.</summary>
public sealed class ReredidoZezov_StarOnClick : Behaviour, IClicked
{
    public StarCountingGame gameManager;
    public SkyStar star;

    private bool isAnimating;

    public void OnClick()
    {
        if (!isAnimating && gameManager.IsOpen && GameClock.Scale > 0)
            StartRoutine(OnClickIEnum());
    }

    protected override void OnEnabled() => isAnimating = false;

    private IEnumerator<Wait> OnClickIEnum()
    {
        isAnimating = true;
        gameManager.CountStar(star);
        star.Sparkle();
        yield return SkyStar.SparkleTime;
        isAnimating = false;
    }
}
