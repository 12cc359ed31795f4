using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.AlienSplash;

/// <summary>What both sides come to, as two bars of one scale that begin at one line. Each has the colour of its side.</summary>
public sealed class DuelBars : Behaviour
{
    public static readonly Tint LeftTint = Tint.Blue, RightTint = Tint.Orange;
    public static readonly Tint[] Tints = [LeftTint, RightTint];

    /// <summary>For the longer bar. The shorter one is whole sooner.</summary>
    private const float GrowingTime = 0.7f;

    public Sprite left, right;

    /// <summary>What they come to, beside the bars. Bars below their numbers lack them.</summary>
    public Label? leftValue, rightValue;

    /// <summary>Of the longer bar.</summary>
    public int width, height;

    public void Show(Duel duel)
    {
        Object.Active = duel.Measure() is not null;
        if (duel.Measure() is not var (one, other, part))
            return;
        var unit = width / Math.Max((float)one, (float)other);
        Grow(left, one, LeftTint);
        Grow(right, other, RightTint);
        var values = duel.Solve();
        leftValue?.ShowSum(values?.Left ?? "");
        rightValue?.ShowSum(values?.Right ?? "");

        void Grow(Sprite bar, Fraction value, Tint tint)
        {
            var length = (float)value * unit;
            bar.Become(MonsterArt.Bar((int)length, height, (float)part * unit, tint));
            bar.Object.FillTo(0, 0);
            bar.Object.FillTo(1, GrowingTime * length / width);
        }
    }
}
