using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.IceBlocks;

/// <summary>A robot who sinks with the ice, a drone that melts it, and the treasure below.</summary>
public sealed class P337_StageAnimator : Behaviour
{
    public const float FirstRow = 122, RowHeight = 148;

    public Hero hero;
    public SceneObject drone, spark;
    public P337_TreasureBlock treasure;

    /// <summary>The upper edge of a row; after the last one, the floor.</summary>
    public static float TopOf(int row) => FirstRow + (0.5f - row) * RowHeight;

    /// <summary>The middle of what is shown right below a row.</summary>
    public static float BelowRow(int row) => TopOf(row + 1) - 170;

    public IEnumerator<Wait> PlayIntro()
    {
        const float time = 0.6f;
        treasure.Freeze();
        var place = hero.Object.LocalPosition;
        Feel.Hear("whoosh");
        yield return hero.Object.MoveTo(place.X, TopOf(0), time, Ease.Out);
    }

    /// <summary>The robot falls to the top of this row when the ice below him is gone.</summary>
    public void StandOn(int row, float seconds)
    {
        const float fall = 0.5f;
        After(MathF.Max(0, seconds - fall), () => hero.Object.MoveTo(hero.Object.X, TopOf(row), fall, Ease.BounceOut));
    }

    /// <summary>Melts a hole where the operation stood.</summary>
    public IEnumerator<Wait> PlayShoot(SceneObject target)
    {
        const float aiming = 0.25f, flight = 0.35f;
        drone.Pop();
        yield return aiming;
        Feel.Hear("laser");
        spark.Position = drone.Position;
        spark.Show();
        var place = spark.Parent!.ToLocal(target.Position);
        yield return spark.MoveTo(place.X, place.Y, flight, Ease.In);
        spark.Hide();
    }

    public IEnumerator<Wait> PlayCorrectOver()
    {
        const float seen = 1.8f;
        Feel.Hear("cheer");
        treasure.BreakFree();
        hero.Answer(true);
        yield return seen;
    }

    public IEnumerator<Wait> PlayGameOver()
    {
        const float falling = 0.9f, seen = 1.2f;
        yield return falling;
        Feel.Hear("power-down");
        treasure.Sink();
        hero.Answer(false);
        yield return seen;
    }
}

/// <summary>Something precious in a block of ice, another thing for each question.</summary>
public sealed class P337_TreasureBlock : Behaviour
{
    private const float Time = 0.7f;

    public Sprite spriteUI, ice;
    public SceneObject stars;

    public Picture[] treasureSprites = [];

    public void RandomizeTreasure() => spriteUI.Picture = GameRandom.Pick(treasureSprites);

    public void Freeze()
    {
        stars.Hide();
        ice.Object.ScaleTo(1, 0);
        spriteUI.Object.MoveTo(0, 0, 0);
        spriteUI.Object.ScaleTo(1, 0);
        Object.MoveTo(Object.X, IceArt.TreasureY, 0);
    }

    /// <summary>The ice melts, and the treasure lands beside what was worked out.</summary>
    public void BreakFree()
    {
        const float aside = 350, height = 345, large = 1.5f;
        ice.Object.ScaleTo(new Vector3(1, 0, 1), 0.2f);
        stars.Replay();
        spriteUI.Object.MoveTo(aside, height, Time, Ease.BackOut);
        spriteUI.Object.ScaleTo(large, Time, Ease.BackOut);
    }

    /// <summary>After a lost question the treasure sinks back into the depth.</summary>
    public void Sink() => Object.MoveTo(Object.X, IceArt.TreasureY - IceArt.PitDepth, Time, Ease.In);
}
