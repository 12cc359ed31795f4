using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.CountingSnake;

/// <summary>The snake as it is seen. A game places its joints; the skin stretches between them, and the numbers stay upright.</summary>
public sealed class SnakeFigure : Behaviour
{
    public const string Normal = "Snake_Normal", Dizzy = "Snake_Dizzy", Lose = "Snake_Lose", Bouncing = "ShowCorrectAnswerBouncing";

    /// <summary>The head first. It looks down when its angle is 0.</summary>
    public SceneObject[] joints;

    /// <summary>The numbers that it holds, from the front.</summary>
    public Label[] labels;
    public SnakeSkin skin;
    public Sprite face;
    public SceneObject tongue, stars;

    public SceneObject Head => joints[0];

    public Vector2 this[int joint]
    {
        get => new(joints[joint].X, joints[joint].Y);
        set => joints[joint].LocalPosition = new(value, 0);
    }

    /// <summary>Where a joint lies when the snake shows its numbers, to be read from the left.</summary>
    public static Vector2 InLine(int joint) => joint == 0 ? new(-260, 0) : new(joint * 112 - 220, 55 + 45 * MathF.Sin(joint * 1.4f - 0.4f));

    public void Face(Vector2 way) => Head.Angle = Kit.AngleOf(way) + 90;

    public void Feel(Mood mood, string motion = Normal)
    {
        face.Picture = SnakeArt.Head(mood);
        tongue.Active = mood == Mood.Happy;
        stars.Active = motion == Dizzy;
        Object.Get<Animator>().Play(motion);
    }

    public void Clear()
    {
        Feel(Mood.Happy);
        Tint(Color.White);
        foreach (var label in labels)
            (label.Text, Spot(label).Color) = ("", Color.White);
    }

    /// <summary>Tints it from head to tail.</summary>
    public void Tint(Color tint)
    {
        face.Color = tint;
        foreach (var (discs, coat) in skin.coats.Zip(SnakeArt.Coats))
            foreach (var disc in discs)
                disc.Get<Sprite>().Color = coat.Color * tint;
    }

    public Tween Write(int index, int number, float seconds = 0.3f)
    {
        labels[index].Text = $"{number}";
        return labels[index].Scaled(0).Object.ScaleTo(1, seconds, Ease.BackOut);
    }

    /// <summary>The number that doesn't belong there flashes, and stays marked.</summary>
    public IEnumerator<Wait> RunFlashing(int index)
    {
        for (var flash = 0; flash < 5; flash++)
        {
            Spot(labels[index]).Color = flash % 2 == 0 ? 0xFF9C8A : Color.White;
            yield return 0.2f;
        }
    }

    protected override void LateUpdate()
    {
        foreach (var label in labels)
            label.Object.Parent!.WorldAngle = 0;
        skin.Stretch(this);
    }

    private static Sprite Spot(Label label) => label.Object.Parent!.Get<Sprite>();
}
