using Tolvik.Engine;

namespace Tolvik.Games.Ungraded.SushiMultiplication;

/// <summary>Waits for the meal. Each row that is served wrong costs patience.</summary>
public sealed class Customer : Behaviour
{
    public const string Grumbling = "Grumble", Enjoying = "Enjoy";

    public const int MostPatience = 3;

    private const float BarTime = 0.4f;

    /// <summary>Of the bar, for each patience from none on.</summary>
    private static readonly int[] BarHeights = [0, 48, 157, 254];

    public Sprite face, bar;
    public Animator motion;

    /// <summary>For each patience from none on.</summary>
    public Picture[] faces = [];
    public Picture delighted;

    [NotCopied]
    public int Patience
    {
        get;
        set
        {
            field = value;
            face.Picture = faces[value];
            bar.Object.HeightTo(BarHeights[value], BarTime);
        }
    }

    public void Grumble()
    {
        Patience--;
        motion.Play(Grumbling, 0);
    }

    public void Enjoy()
    {
        face.Picture = delighted;
        motion.Play(Enjoying);
    }
}
