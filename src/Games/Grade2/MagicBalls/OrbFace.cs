using Tolvik.Engine;

namespace Tolvik.Games.Grade2.MagicBalls;

/// <summary>What is seen of an orb: a coloured ball with a number, or a shape.</summary>
public sealed class OrbFace : Behaviour
{
    /// <summary>Motions of its own, beside the way that it goes.</summary>
    public const string Resting = "Resting", Glad = "Glad", Wrong = "Wrong";

    public Sprite body;
    public Label number;

    /// <summary>Shapes in place of numbers.</summary>
    public bool shape;

    [NotCopied] public Orb Orb { get; private set; }

    public void Show(Orb orb)
    {
        Orb = orb;
        body.Become(shape ? OrbArt.Shape(orb) : OrbArt.Ball(orb.Color));
        number.Text = shape ? "" : orb.Number;
    }

    /// <summary>A shape's number is that of its corners.</summary>
    public void TellCorners() => number.Text = Orb.Number;
}
