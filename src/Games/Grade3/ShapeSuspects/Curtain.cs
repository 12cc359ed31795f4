using Tolvik.Engine;

namespace Tolvik.Games.Grade3.ShapeSuspects;

/// <summary>Hides the row while the next suspects line up. It rolls up and down.</summary>
public sealed class Curtain : Behaviour
{
    private const float OpeningTime = 0.3f;

    public float closingTime = 0.5f;

    public void Shut()
    {
        Object.Show();
        Object.ScaleTo(1, 0);
    }

    public Tween Close()
    {
        if (!Object.Active)
            Object.LocalScale = new(1, 0, 1);
        Object.Show();
        return Object.ScaleTo(1, closingTime);
    }

    public void Open()
    {
        Object.ScaleTo(new System.Numerics.Vector3(1, 0, 1), OpeningTime);
        After(OpeningTime, () => Object.Hide());
    }
}
