using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.PowerTrain;

/// <summary>
/// Carries a base and its exponent. A wooden box breaks at a tap into the base so many times; one of metal, which would give away a missing
/// exponent, only rings.
/// </summary>
public sealed class CargoBox_ZezoVovaDuvazuvu : GameControl, IClicked
{
    public const string Whole = "Reset", Breaking = "Break", Ringing = "Ring";

    private const float UntilFactors = 0.25f, EachFactor = 0.25f;

    /// <summary>For all factors together, and how much few of them grow to fill it.</summary>
    private const float Room = 540, Largest = 1.9f;

    /// <summary>More factors are stacked in two rows, no higher on the stage than the platform behind them.</summary>
    private const int MostInRow = 3;
    private const float LargestStacked = 1.28f;

    public NumberObject_ZezoVovaDuvazuvu wholeNumber, exponent;
    public Sprite box;
    public Picture wood, metal;
    public Animator cargoAnimator;
    public SceneObject splinters;

    /// <summary>What it breaks into, and the signs between.</summary>
    public SceneObject cargoGroup;
    public NumberObject_ZezoVovaDuvazuvu[] boxList = [];
    public SceneObject[] multiplyList = [];

    private int factors;
    private bool isWooden;

    /// <summary>Hears the factors of a broken box.</summary>
    [NotCopied] public Action<IReadOnlyList<NumberObject_ZezoVovaDuvazuvu>>? Opened { get; set; }

    [NotCopied] public bool IsBroken { get; private set; }

    public void ResetObject(PowerSum sum, Missing missing)
    {
        StopAllRoutines();
        (IsBroken, isWooden, factors) = (false, missing != Missing.Exponent, sum.Exponent);
        box.Picture = isWooden ? wood : metal;
        wholeNumber.Show(missing == Missing.Base ? "?" : $"{sum.Base}");
        exponent.Show(missing == Missing.Exponent ? "?" : $"{sum.Exponent}");
        CloseUp();
        cargoAnimator.Object.Show();
        cargoAnimator.Play(Whole);
        cargoGroup.LocalScale = new(Math.Min(Rows > 1 ? LargestStacked / Train_ZezoVovaDuvazuvu.ScaleOf(sum) : Largest, Room / (InRow * PowerArt.FactorPitch)));
        foreach (var (i, factor) in boxList.Index())
        {
            factor.Object.Hide();
            factor.highlight.Hide();
            factor.Show(missing == Missing.Base ? "?" : $"{sum.Base}");
            factor.Object.LocalPosition = PlaceOf(i);
        }
        foreach (var (i, sign) in multiplyList.Index())
        {
            sign.Hide();
            sign.LocalPosition = (PlaceOf(i) + PlaceOf(i + 1)) / 2;
        }
    }

    /// <summary>Sets the exponent close to its base, both in the middle.</summary>
    public void CloseUp()
    {
        const int gap = 4;
        var left = -(wholeNumber.Width + gap + exponent.Width) / 2f;
        wholeNumber.Object.X = left + wholeNumber.Width / 2f;
        exponent.Object.X = -left - exponent.Width / 2f;
    }

    public void OnClick()
    {
        if (!Listens || IsBroken)
            return;
        if (isWooden)
            StartRoutine(RunCargoAnimation());
        else
        {
            Feel.Hear("power-train-metal");
            cargoAnimator.Play(Ringing, 0);
        }
    }

    private int Rows => factors > MostInRow ? 2 : 1;

    private int InRow => (factors + Rows - 1) / Rows;

    /// <summary>They are read like lines, from the upper row on.</summary>
    private Vector3 PlaceOf(int factor)
    {
        var row = factor / InRow;
        var beside = Math.Min(InRow, factors - row * InRow);
        return new((factor % InRow - (beside - 1) / 2f) * PowerArt.FactorPitch, PowerArt.FactorSize / 2 + (Rows - 1 - row) * PowerArt.FactorSize, 0);
    }

    private IEnumerator<Wait> RunCargoAnimation()
    {
        IsBroken = true;
        Feel.Hear("crack");
        cargoAnimator.Play(Breaking, 0);
        splinters.Replay();
        Opened?.Invoke(boxList[..factors]);
        yield return UntilFactors;
        cargoAnimator.Object.Hide();
        for (var i = 0; i < factors; i++)
        {
            if (i > 0)
                multiplyList[i - 1].Show();
            boxList[i].Object.Show();
            boxList[i].Object.Pop();
            Feel.Hear("pop");
            yield return EachFactor;
        }
    }
}
