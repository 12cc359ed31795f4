using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.Fishing;

/// <summary>A fish with a number. It swims to and fro in its lane until it takes the hook. Its object stands at its mouth.</summary>
public sealed class Fish : Behaviour
{
    public const float Edge = 1250, BiteWidth = 190, BiteHeight = 130;
    public const string Swimming = "Swim", Wriggling = "Wriggle";

    /// <summary>How much of its length is its body, without the tail.</summary>
    private const float Body = 0.8f;

    /// <summary>Its pace below the boat, as a part of its mean pace: it lingers where its number can be read.</summary>
    private const float Linger = 0.42f;

    public int lane;
    public float depth;
    public Animator figure;
    public FishPicture picture;
    public BoxCollider touch;
    public SceneObject bubble;

    private float crossed, crossingTime;
    private FishSize size = FishSize.Of(1, 0);

    [NotCopied] public int Number { get; private set; }

    /// <summary>1 to the right, −1 to the left.</summary>
    [NotCopied] public int Heading { get; private set; }

    public Vector2 Bite => new(Object.X - Heading * size.Bite, depth);

    private bool IsRound => lane % 2 == 1;

    /// <summary>It waits out of sight, at the start of its lane.</summary>
    public void Show(int number, SceneObject water)
    {
        (Number, size) = (number, FishSize.Of(number, lane));
        Object.SetParent(water, Keep.Local);
        Object.Show();
        bubble.Show();
        figure.Play(Swimming);
        picture.Show(number, lane);
        picture.Raise(isCaught: false);
        touch.Size = new(Math.Max(size.Width, 260), Math.Max(size.Height, 240));
        this.Turned(0).Scaled(1);
        picture.label.Turned(0);
        SetOff(IsRound ? 1 : -1);
    }

    public void Swim(float seconds)
    {
        crossed += seconds / crossingTime;
        if (crossed >= 1)
            SetOff(-Heading);
        var way = crossed * 2 - 1;
        this.At(Heading * Edge * float.Lerp(MathF.Pow(way, 5), way, Linger), depth);
    }

    /// <param name="isMeant">The hook was let go right here, so the whole body takes it and not only the mouth.</param>
    public bool Touches(Vector2 tip, bool isMeant = false)
    {
        var fromBite = (Bite.X - tip.X) * Heading;
        return fromBite >= -BiteWidth / 2 && fromBite <= (isMeant ? size.Width * Body - size.Bite : BiteWidth / 2)
            && MathF.Abs(tip.Y - depth) <= BiteHeight / 2;
    }

    public void HangOn(SceneObject hook)
    {
        Object.SetParent(hook, Keep.Local);
        bubble.Hide();
        picture.Raise(isCaught: true);
        Face(IsRound ? 1 : -1);
        this.At(IsRound ? -18 : 10, IsRound ? -239 : -263).Turned(Heading * 90);
        picture.label.Turned(-Heading * 90);
        figure.Play(Wriggling);
    }

    /// <summary>Drops off the hook and back into the water, in this many seconds.</summary>
    public void Dive(SceneObject water, float seconds)
    {
        Object.SetParent(water, Keep.World);
        picture.Raise(isCaught: false);
        Object.MoveTo(Heading * 200, -760, seconds, Ease.BackIn);
        Object.SwingTo(0, seconds);
        picture.label.Object.SwingTo(0, seconds);
        figure.Play(Swimming);
    }

    public void Flee(float seconds) => Object.MoveTo(Heading * Edge, -900, seconds, Ease.In);

    private void SetOff(int heading)
    {
        (crossed, crossingTime) = (0, GameRandom.Range(5, 8));
        Face(heading);
        this.At(-heading * Edge, depth);
    }

    private void Face(int heading)
    {
        Heading = heading;
        picture.Face(heading);
        picture.At(-heading * size.LabelX, 0);
    }
}
