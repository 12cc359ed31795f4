using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.PowerTrain;

/// <summary>
/// Carries a base and its exponent. A wooden box breaks at a tap into the base so many times; one of metal, which would give away a missing
/// exponent, only rings.
/// </summary>
public sealed class CargoBox_ZezoVovaDuvazuvu : GameControl, IClicked
{
    public const string Whole = "Reset", Breaking = "Break", Ringing = "Ring";

    private const float UntilFactors = 0.25f, EachFactor = 0.25f, EachOnItsOwn = 0.1f;

    /// <summary>Seconds in which the child sees the answer in the box before it opens on its own.</summary>
    private const float UntilOpen = 0.3f;

    /// <summary>
    /// Seconds for which a long train's factors, or its closed box, can be read before what they come to takes their place. Wrong factors
    /// give way sooner, as the panel comes soon.
    /// </summary>
    private const float UntilProduct = 1, UntilWrongProduct = 0.4f;

    /// <summary>Of the wagon on both sides of all factors, their room beside a product, and how much few of them grow to fill it.</summary>
    private const float Margin = 10, RoomBesideProduct = 290, Largest = 1.9f;

    /// <summary>In two rows they are no higher on the stage than the platform behind them.</summary>
    private const float LargestStacked = 1.28f;

    public NumberObject_ZezoVovaDuvazuvu wholeNumber, exponent;
    public Sprite box, bed;
    public SceneObject[] wheels = [];
    public Animator cargoAnimator;
    public SceneObject splinters;

    /// <summary>What it breaks into, and the signs between.</summary>
    public SceneObject cargoGroup;
    public NumberObject_ZezoVovaDuvazuvu[] boxList = [];
    public SceneObject[] multiplyList = [];

    /// <summary>What the factors come to, where that isn't what the engine carries.</summary>
    public Sprite product;

    /// <summary>Where the product stands beside its factors.</summary>
    public SceneObject equalsSign;
    public Label productLabel;

    private int factors;
    private Missing missing;
    private bool hasProduct, isLong;

    /// <summary>Hears the factors of a broken box.</summary>
    [NotCopied] public Action<IReadOnlyList<NumberObject_ZezoVovaDuvazuvu>>? Opened { get; set; }

    [NotCopied] public bool IsBroken { get; private set; }

    public void ResetObject(PowerSum sum, Missing missing)
    {
        StopAllRoutines();
        (IsBroken, hasProduct, isLong, this.missing, factors) = (false, false, sum.HasNumber, missing, sum.Exponent);
        product.Object.Hide();
        cargoGroup.Show();
        var (wagonWidth, boxWidth) = Train_ZezoVovaDuvazuvu.PowerWidths(isLong);
        box.Become(IsWooden ? PowerArt.WoodenBox(boxWidth) : PowerArt.MetalBox(boxWidth));
        bed.Become(PowerArt.Bed(wagonWidth));
        foreach (var (wheel, side) in wheels.Zip([-1, 1]))
            wheel.X = side * (wagonWidth / 2f - Train_ZezoVovaDuvazuvu.WheelInset);
        wholeNumber.Show(missing == Missing.Base ? "?" : $"{sum.Base}");
        exponent.Show(missing == Missing.Exponent ? "?" : $"{sum.Exponent}");
        CloseUp();
        cargoAnimator.Object.Show();
        cargoAnimator.Play(Whole);
        foreach (var factor in boxList)
        {
            factor.Object.Hide();
            factor.highlight.Hide();
            factor.Show(missing == Missing.Base ? "?" : $"{sum.Base}");
        }
        foreach (var sign in multiplyList)
            sign.Hide();
        Arrange(sum, 0);
    }

    /// <summary>
    /// After the answer the box opens on its own, without splinters that would fly over the numbers. Beside the factors of a wrong power
    /// stands what they come to. On a long train it takes their place, so that the rest of the sum can be read there.
    /// The box doesn't open where a wrong exponent asks for more factors than there is room for.
    /// </summary>
    public void Prove(PowerSum built, bool isRight) => StartRoutine(RunProof(built, isRight));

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
        if (!Listens)
            return;
        if (IsBroken)
            RandomTScaleScript.ShowHandNow();
        else if (IsWooden)
        {
            splinters.Replay();
            StartRoutine(RunCargoAnimation(EachFactor));
        }
        else
        {
            Feel.Hear("power-train-metal");
            cargoAnimator.Play(Ringing, 0);
        }
    }

    private bool IsWooden => missing != Missing.Exponent;

    private int Rows => factors > (hasProduct ? 2 : 3) ? 2 : 1;

    private int InRow => (factors + Rows - 1) / Rows;

    /// <summary>They are read like lines, from the upper row on.</summary>
    private Vector3 PlaceOf(int factor)
    {
        var row = factor / InRow;
        var beside = Math.Min(InRow, factors - row * InRow);
        return new((factor % InRow - (beside - 1) / 2f) * PowerArt.FactorPitch, PowerArt.FactorSize / 2 + (Rows - 1 - row) * PowerArt.FactorSize, 0);
    }

    private void Arrange(PowerSum sum, float seconds)
    {
        var width = Train_ZezoVovaDuvazuvu.PowerWidths(isLong).Wagon;
        var (room, x) = hasProduct ? (RoomBesideProduct, (RoomBesideProduct - width) / 2) : (width - 2 * Margin, 0);
        var largest = Rows > 1 ? LargestStacked / Train_ZezoVovaDuvazuvu.ScaleOf(sum) : Largest;
        cargoGroup.ScaleTo(Math.Min(largest, room / ((InRow - 1) * PowerArt.FactorPitch + PowerArt.FactorSize)), seconds);
        cargoGroup.MoveTo(x, cargoGroup.Y, seconds);
        foreach (var (i, factor) in boxList.Index())
            Move(factor.Object, PlaceOf(i));
        foreach (var (i, sign) in multiplyList.Index())
            Move(sign, (PlaceOf(i) + PlaceOf(i + 1)) / 2);

        void Move(SceneObject thing, Vector3 place) => thing.MoveTo(place.X, place.Y, seconds);
    }

    private IEnumerator<Wait> RunProof(PowerSum built, bool isRight)
    {
        yield return UntilOpen;
        hasProduct = !isRight && !isLong;
        var hasRoom = built.Exponent <= boxList.Length;
        if (hasRoom)
            yield return Wait.For(RunFactors(built));
        if (isLong)
        {
            yield return isRight || !hasRoom ? UntilProduct : UntilWrongProduct;
            cargoGroup.Hide();
            cargoAnimator.Object.Hide();
        }
        else if (isRight || !hasRoom)
            yield break;
        var (wagonWidth, boxWidth) = Train_ZezoVovaDuvazuvu.PowerWidths(isLong);
        var width = isLong ? boxWidth : PowerArt.NumberBoxWidth;
        product.Become(PowerArt.MetalBox(width));
        product.Object.X = isLong ? 0 : (wagonWidth - width) / 2f;
        productLabel.Width = width - 76;
        productLabel.Text = Sums.Write($"{built.Product}");
        equalsSign.Active = !isLong;
        product.Object.Show();
        product.Object.Pop();
    }

    private IEnumerator<Wait> RunFactors(PowerSum built)
    {
        factors = built.Exponent;
        Arrange(built, IsBroken ? UntilFactors : 0);
        if (IsBroken)
            yield break;
        foreach (var factor in boxList)
            factor.Show($"{built.Base}", isAnswer: missing == Missing.Base);
        yield return Wait.For(RunCargoAnimation(EachOnItsOwn));
    }

    private IEnumerator<Wait> RunCargoAnimation(float eachFactor)
    {
        IsBroken = true;
        Feel.Hear("crack");
        cargoAnimator.Play(Breaking, 0);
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
            yield return eachFactor;
        }
    }
}
