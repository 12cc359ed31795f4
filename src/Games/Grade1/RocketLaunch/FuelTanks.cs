using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.RocketLaunch;

/// <summary>A glass tank with a cell for each unit, and its number above it.</summary>
public sealed class FuelTank : Behaviour
{
    public Label number;
    public Sprite fuel;

    /// <summary>Shines behind the number while that is ten.</summary>
    public SceneObject shine;

    public void Show(int units, float seconds)
    {
        number.ShowSum($"{units}");
        shine.Active = units == FuelSum.Ten;
        var share = (float)units / FuelSum.Most;
        if (seconds > 0)
            fuel.Object.FillTo(share, seconds, Ease.Out);
        else
            fuel.FillAmount = share;
    }

    public void Drain() => fuel.FillAmount = 0;
}

/// <summary>The two tanks of a sentence, and the sign between them.</summary>
public sealed class FuelTanks : Behaviour
{
    public FuelTank left, right;
    public SceneObject plus, minus;

    public void Show(FuelSum sum, float seconds = 0)
    {
        left.Show(sum.Left, seconds);
        right.Show(sum.Right, seconds);
        (plus.Active, minus.Active) = (sum.Adds, !sum.Adds);
    }

    public void Drain()
    {
        left.Drain();
        right.Drain();
    }
}
