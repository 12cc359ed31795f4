using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Grade6.BalloonValley;

/// <summary>The balloon with its passenger. It stands on the basket's bottom.</summary>
public sealed class BalloonSeat : Behaviour
{
    private const float Above = 1500, Below = -2000;

    private static readonly Vector2 FarAway = new(-1300, 300), Gone = new(1000, 700);

    public Sprite balloon;

    /// <summary>One is drawn for each question.</summary>
    public Picture[] balloonObjectArray = [];
    public SceneObject fireSpriteObject;
    public Sprite face;
    public Picture idle, happy, shocked;

    /// <summary>Where the balloon waits for its fuel; above the far side of the valley.</summary>
    public Vector2 balloonInitialPosition, target;

    public void Reset()
    {
        balloon.Picture = GameRandom.Pick(balloonObjectArray);
        face.Picture = idle;
        fireSpriteObject.Hide();
        Go(FarAway, 0);
    }

    public Tween Arrive() => Go(balloonInitialPosition, 1, Ease.In);

    public Tween Rise() => Go(target with { X = balloonInitialPosition.X + 200 }, 1, Ease.InOut);

    public void Cross() => Go(target, 3, Ease.In);

    public void FlyOn() => Go(Gone, 1);

    public void ShootUp() => Go(target with { Y = Above }, 0.6f, Ease.In);

    public void PassThroughSpace()
    {
        Go(new(0, -Above), 0);
        Go(new(0, Above), 3, Ease.Out);
    }

    public void Fall() => Go(new(300, Below), 4, Ease.In);

    private Tween Go(Vector2 place, float seconds, Func<float, float>? ease = null) => Object.MoveTo(place.X, place.Y, seconds, ease);
}
