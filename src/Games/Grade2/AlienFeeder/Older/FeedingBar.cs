using Tolvik.Engine;

namespace Tolvik.Games.Grade2.AlienFeeder;

/// <summary>An upright bar that fills with each food, below the guest's face, which says how that feels.</summary>
public sealed class FeedingBar : Behaviour
{
    public const int Height = 380;

    private const float FillTime = 0.3f;

    public Sprite fill, face;

    /// <summary>One for each guest.</summary>
    public Picture[] faces = [];

    public void Fill(int count, int most) => fill.Object.HeightTo(Height / most * count, FillTime, Ease.Out);
}
