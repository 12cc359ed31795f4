using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>Wheels side by side that make one number, whole or decimal. No wheel carries into the next.</summary>
public sealed class DigitWheels : GameControl
{
    /// <summary>From left to right.</summary>
    public NumberWheel[] wheels;

    /// <summary>So many of the wheels stand behind the point.</summary>
    public int decimals;

    /// <summary>What the wheels show, exactly. A number that they can't show throws.</summary>
    [NotCopied]
    public Fraction Number
    {
        get => new(Value, Parts);
        set => Value = UnitsOf(value);
    }

    /// <summary>The same without the point: 305 for 3.05. Wheels to the left of a short number show 0.</summary>
    [NotCopied]
    public int Value
    {
        get => wheels.Aggregate(0, static (number, wheel) => number * 10 + wheel.Value);
        set
        {
            foreach (var (wheel, digit) in DigitsOf(value))
                wheel.Value = digit;
        }
    }

    private int Parts => (int)Math.Pow(10, decimals);

    /// <summary>A number as <see cref="Value"/> has it.</summary>
    public int UnitsOf(Fraction number) => number.Over(Parts).Numerator;

    /// <inheritdoc cref="Dial.RollTo"/>
    public Wait RollTo(int number)
    {
        foreach (var (wheel, digit) in DigitsOf(number))
            wheel.RollTo(digit);
        return Wait.Until(() => wheels.All(static wheel => wheel.IsAtRest || !wheel.ActiveAndEnabled));
    }

    /// <summary>Each wheel with its digit of a number. Throws where the number doesn't fit.</summary>
    public IEnumerable<(NumberWheel Wheel, int Digit)> DigitsOf(int number)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(number);
        ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual(number, Math.Pow(10, wheels.Length));
        return wheels.Select((wheel, i) => (wheel, number / (int)Math.Pow(10, wheels.Length - 1 - i) % 10));
    }

    protected override void OnLockSet() => Array.ForEach(wheels, wheel => wheel.IsLocked = IsLocked);

    protected override void OnCreated() => Array.ForEach(wheels, wheel => wheel.Changed.Add(Changed.Call));
}

public static class DigitWheelsMoves
{
    /// <summary>Sets a number, wheel by wheel from the left.</summary>
    public static IHand Turn(this IHand hand, DigitWheels row, int number) =>
        row.DigitsOf(number).Aggregate(hand, (_, each) => hand.Turn(each.Wheel, each.Digit));

    /// <inheritdoc cref="Turn(IHand,DigitWheels,int)"/>
    public static IHand Turn(this IHand hand, DigitWheels row, Fraction number) => hand.Turn(row, row.UnitsOf(number));
}
