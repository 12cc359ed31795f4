using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.VolumeCube;

/// <summary>What is left of a solid after a wrong answer: small cubes that fly apart, fall and melt away.</summary>
public sealed class CubeShatter : Behaviour
{
    /// <summary>Of a cube.</summary>
    private const float Size = 0.5f;

    /// <summary>Units a second, and units a second each second.</summary>
    private const float Force = 420, Gravity = 500;

    private const float MeltingTime = 2, SpinsPerSecond = 0.5f;

    public SolidView template;

    /// <summary>Lights up for a moment.</summary>
    public Sprite screenFlash;

    private readonly List<(SceneObject Cube, Vector3 Speed)> pieces = [];
    private float left;

    public void Burst(CubePile pile)
    {
        const float flash = 0.5f, flashTime = 0.4f;
        Clear();
        var shape = SolidShape.Cube(pile.Unit * Size);
        foreach (var cube in pile.Cubes.Values)
        {
            var piece = template.Object.Copy();
            var view = piece.Get<SolidView>();
            (view.Shape, view.Color) = (shape, cube.Color);
            piece.LocalPosition = Vector3.Transform(cube.Object.LocalPosition, pile.pivot.WorldTurn);
            piece.LocalAngles = new(AnyAngle, AnyAngle, AnyAngle);
            piece.Show();
            pieces.Add((piece, AnyWay * Force));
        }
        left = 1;
        screenFlash.Alpha = flash;
        screenFlash.Object.FadeTo(0, flashTime);
    }

    protected override void Update()
    {
        if (left <= 0)
            return;
        var seconds = GameClock.FrameTime;
        left -= seconds / MeltingTime;
        if (left <= 0)
        {
            Clear();
            return;
        }
        for (var i = 0; i < pieces.Count; i++)
        {
            var (cube, speed) = pieces[i];
            cube.LocalPosition += speed * seconds;
            cube.LocalScale = new(left);
            cube.TurnBy(speed, 360 * SpinsPerSecond * seconds);
            pieces[i] = (cube, speed - new Vector3(0, Gravity * seconds, 0));
        }
    }

    private static float AnyAngle => GameRandom.Range(0f, 360f);

    /// <summary>A place in a ball of radius 1, never quite its middle.</summary>
    private static Vector3 AnyWay
    {
        get
        {
            while (true)
                if (new Vector3(Any, Any, Any) is var way && way.Length() is > 0.1f and <= 1)
                    return way;
        }
    }

    private static float Any => GameRandom.Range(-1f, 1f);

    private void Clear()
    {
        foreach (var (cube, _) in pieces)
            cube.Destroy();
        pieces.Clear();
        left = 0;
    }
}
