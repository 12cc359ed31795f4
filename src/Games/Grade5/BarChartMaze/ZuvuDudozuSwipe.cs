using System.Numerics;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.BarChartMaze;

/// <summary>The runner in the middle of the crossroads. Dragged far enough towards an answer and let go, he runs there.</summary>
public sealed class ZuvuDudozuSwipe : CarriedPiece
{
    public static readonly Vector3 Home = new(0, -250, 0);

    public GameManager_P511 manager;

    /// <summary>So far a finger can carry him: he stays on the road.</summary>
    private const float Furthest = 240;

    protected override void OnLifted() => Object.SwellTo(new(Feel.SlightlySwollen));

    protected override void OnCarried()
    {
        var way = (Object.LocalPosition - Home).AsVector2();
        if (way.Length() > Furthest)
            Object.LocalPosition = Home + new Vector3(Vector2.Normalize(way) * Furthest, 0);
    }

    protected override void OnLetGo(bool byChild)
    {
        Object.SwellTo(Vector3.One);
        if (byChild && Crossroads.Towards((Object.LocalPosition - Home).AsVector2()) is { } exit && manager.HasAnswerAt(exit))
        {
            manager.Choose(exit);
            return;
        }
        Object.GlideTo(Home);
        if (byChild)
            RandomTScaleScript.ShowHandNow();
    }
}
