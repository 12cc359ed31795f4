using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.NumberBondEngine;

/// <summary>
/// A tube with room for just the total. Whenever it is shown, two parts fill it dot by dot in their cells' colours. Too little
/// leaves holes, too much runs over its end.
/// </summary>
public sealed class PowerMeter : Behaviour
{
    public const int DotSize = 80, MostDots = Bond.Highest * 2;
    public const float FillTime = 0.8f;
    private const float Width = 840, Pitch = 88, Rim = 16, BandEnds = 44;

    public Sprite tube;
    public Sprite[] holes, dots, bands;

    private int first, sum;

    /// <summary>Empties the tube, before it is shown.</summary>
    public void Prepare(int total, int left, int right)
    {
        (first, sum) = (Math.Min(left, MostDots), Math.Min(left + right, MostDots));
        var length = Math.Max(total, sum);
        Object.LocalScale = new(Math.Min(1, Width / (length * Pitch + Rim * 2)));
        tube.Become(EngineArt.Tube(total * Pitch + Rim * 2));
        tube.At((total - length) * Pitch / 2, 0);
        for (var i = 0; i < MostDots; i++)
        {
            holes[i].At(Place(i), 0).Object.Active = i < total;
            dots[i].At(Place(i), 0).Object.Hide();
            dots[i].Picture = EngineArt.Dot(i < left ? left : right);
        }
        Join(bands[0], left, 0, first - 1);
        Join(bands[1], right, first, sum - 1);

        float Place(int dot) => (dot - (length - 1) / 2f) * Pitch + (dot < total ? 0 : Rim * 2);

        void Join(Sprite band, int number, int from, int to)
        {
            band.Become(EngineArt.Band(number, Math.Max(0, Place(to) - Place(from)) + BandEnds));
            band.At((Place(from) + Place(to)) / 2, 0).Object.Hide();
        }
    }

    protected override void OnEnabled() => StartRoutine(RunFilling());

    private IEnumerator<Wait> RunFilling()
    {
        for (var count = 1; count <= sum; count++)
        {
            yield return FillTime / sum;
            dots[count - 1].Object.Show();
            dots[count - 1].Object.Pop(1.3f);
            (bands[0].Object.Active, bands[1].Object.Active) = (count >= first, count == sum);
            Feel.Hear("collect");
        }
    }
}
