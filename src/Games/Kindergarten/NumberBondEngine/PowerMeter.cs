using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.NumberBondEngine;

/// <summary>
/// A tube with room for just the total, and two parts that fill it dot by dot in their cells' colours. Too little leaves holes,
/// too much runs over its end.
/// </summary>
public sealed class PowerMeter : Behaviour
{
    public const int DotSize = 80, MostDots = Bond.Highest * 2;
    private const float Width = 840, Pitch = 88, Rim = 16, FillTime = 1.1f;

    public Sprite tube;
    public Sprite[] holes, dots;

    private int sum;

    /// <summary>Shows the tube empty.</summary>
    public void Prepare(int total, int left, int right)
    {
        sum = Math.Min(left + right, MostDots);
        var length = Math.Max(total, sum);
        Object.LocalScale = new(Math.Min(1, Width / (length * Pitch + Rim * 2)));
        tube.Picture = EngineArt.Tube(total * Pitch + Rim * 2);
        tube.UseNaturalSize();
        tube.At((total - length) * Pitch / 2, 0);
        for (var i = 0; i < MostDots; i++)
        {
            var x = (i - (length - 1) / 2f) * Pitch;
            holes[i].At(x, 0).Object.Active = i < total;
            dots[i].At(x + (i < total ? 0 : Rim), 0).Object.Hide();
            dots[i].Picture = EngineArt.Dot(i < left ? left : right);
        }
    }

    public void Fill() => StartRoutine(RunFilling());

    private IEnumerator<Wait> RunFilling()
    {
        foreach (var dot in dots[..sum])
        {
            yield return FillTime / sum;
            dot.Object.Show();
            dot.Object.Pop(1.3f);
            Feel.Hear(Resources.Sound("collect"));
        }
    }
}
