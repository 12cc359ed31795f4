using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade6.BurgerRatios;

/// <summary>The points of the pieces so far. They fly in with each piece, and fade when none follows.</summary>
public sealed class FoodPoints : Behaviour
{
    public Label label;

    public void FlyIn(int points)
    {
        StopAllRoutines();
        label.Text = "+" + Thousands.Write(points);
        StartRoutine(RunFlight());
    }

    private IEnumerator<Wait> RunFlight()
    {
        const float flying = 0.25f, shown = 1.75f, fading = 0.3f;
        const int below = -70;
        label.Object.Show();
        label.Object.FadeTo(1, 0);
        label.Object.MoveTo(0, below, 0);
        label.Object.MoveTo(0, 0, flying, Ease.BackOut);
        yield return flying + shown;
        yield return label.Object.FadeTo(0, fading);
        label.Object.Hide();
    }
}
