using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.CountingSnake;

/// <summary>The snake that glides after a finger: it bumps, gets dizzy, and swallows what it touches.</summary>
public sealed class CountingSnake_Snake : Behaviour
{
    public const float Neck = 162, Link = 108;

    private const float GulpTime = 0.25f, Rebound = 16, SharpestBend = 42, Swing = 4;

    public GameManager_CountingSnake_AL manager;
    public SnakeFigure figure;

    /// <summary>Travels down the body in a swallow.</summary>
    public Sprite snake_Fruit;

    /// <summary>Shakes at a bump.</summary>
    public Animator camera_Animator;

    /// <summary>One at a time, so that the numbers arrive as they were bitten.</summary>
    private readonly Queue<CountingSnake_Fruit> swallowing = [];

    [NotCopied] public bool isDizzy { get; private set; }

    public void Rest()
    {
        StopAllRoutines();
        swallowing.Clear();
        isDizzy = false;
        snake_Fruit.Object.Hide();
    }

    /// <summary>Lays the snake in a wave down the lawn, with its head this far above the starting place.</summary>
    public void Wind(float before)
    {
        static Vector2 At(float along) => Lawn.Start + new Vector2(70 * MathF.Sin(along / 95), along * 0.88f);
        for (var i = 0; i < figure.joints.Length; i++)
            figure[i] = At(before + (i == 0 ? 0 : Neck + (i - 1) * Link));
        figure.Face(figure[0] - figure[1]);
    }

    public void GlideTo(Vector2 place)
    {
        var level = manager.CurrentLevel;
        var isBump = Lawn.Free(place, level, Lawn.Bump) != place;
        figure[0] = isBump ? Lawn.Free(place, level, Lawn.Bump + Rebound) : place;
        DrawBodyAlong(level);
        if (isBump)
            StartRoutine(Snake_Dizzy());
        foreach (var fruit in manager.list_Fruits)
            if (fruit.Object.Active && Vector3.Distance(fruit.Object.LocalPosition, figure.Head.LocalPosition) < Lawn.Bite)
                Bite(fruit);
    }

    /// <summary>The neck swings round behind the head, and no joint bends so far that one number would lie on another.</summary>
    private void DrawBodyAlong(int level)
    {
        var ahead = figure.Head.Angle + 90;
        for (var i = 1; i < figure.joints.Length; i++)
        {
            var angle = Kit.AngleOf(figure[i] - figure[i - 1]);
            var bend = Kit.DeltaAngle(ahead, angle);
            ahead += Kit.MoveTowards(bend, Math.Clamp(bend, -SharpestBend, SharpestBend), i == 1 ? Swing : 180);
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(ahead));
            figure[i] = Lawn.Free(figure[i - 1] + new Vector2(cos, sin) * (i == 1 ? Neck : Link), level, Lawn.Bump);
        }
    }

    private void Bite(CountingSnake_Fruit fruit)
    {
        fruit.Object.Hide();
        swallowing.Enqueue(fruit);
        if (swallowing.Count == 1)
            StartRoutine(RunSwallowing());
    }

    private IEnumerator<Wait> Snake_Dizzy()
    {
        isDizzy = true;
        manager.EndSnakeMove();
        camera_Animator.Play(SnakeFigure.Dizzy, 0);
        manager.PlaySound("snake-thump");
        manager.PlaySound("snake-dizzy");
        figure.Feel(Mood.Surprised, SnakeFigure.Dizzy);
        yield return 0.65f;
        figure.Feel(Mood.Happy);
        isDizzy = false;
    }

    private IEnumerator<Wait> RunSwallowing()
    {
        while (swallowing.TryPeek(out var fruit))
        {
            yield return Wait.For(Anim_Eat(fruit));
            // A number would break off the help, and the last one would be judged below it.
            while (manager.IsHintShown)
                yield return Wait.Frame;
            swallowing.Dequeue();
            manager.Submit(fruit.Number);
        }
    }

    private IEnumerator<Wait> Anim_Eat(CountingSnake_Fruit fruit)
    {
        var (held, morsel) = (manager.Count.Held.Count, snake_Fruit.Object);
        figure.tongue.Hide();
        manager.PlaySound("bite");
        snake_Fruit.Picture = fruit.picture.Picture;
        morsel.SetParent(figure.Head, Keep.Local);
        snake_Fruit.At(0, -110).Scaled(1.4f).Object.Show();
        morsel.ScaleTo(0.4f, GulpTime);
        yield return figure.face.Object.ScaleTo(new Vector3(1.25f, 1, 1), GulpTime, Ease.Out);
        figure.face.Object.ScaleTo(1, GulpTime);
        yield return Wait.Frame;
        for (var i = 0; i <= held; i++)
        {
            morsel.SetParent(figure.joints[i], Keep.Local);
            snake_Fruit.At(0, 0).Scaled(1);
            manager.PlaySound(i < held ? "snake-gulp" : "snake-ding");
            yield return GulpTime / (held + 1);
        }
        morsel.Hide();
        figure.tongue.Show();
    }
}
