using System.Globalization;

namespace Tolvik.Games.Kindergarten.CountingSnake;

/// <summary>The numbers that the snake holds: the one it starts with, and then each that it has eaten.</summary>
public sealed class CountingOn(int start)
{
    public const int ToEat = 4;

    private readonly List<int> held = [start];

    public int Start => start;

    public IReadOnlyList<int> Held => held;

    /// <summary>The start and the numbers to eat, in counting order.</summary>
    public int[] Sequence => [.. Enumerable.Range(start, ToEat + 1)];

    public int Eaten => held.Count - 1;

    public bool IsInOrder => held.SequenceEqual(Sequence.Take(held.Count));

    public bool IsRight => IsInOrder && Eaten == ToEat;

    public bool IsOver => !IsInOrder || Eaten == ToEat;

    /// <exception cref="FormatException">The question is no whole number.</exception>
    public static CountingOn Read(ResponseQuestion_P300 record) => new(int.Parse(record.question ?? "", CultureInfo.InvariantCulture));

    public void Eat(int number) => held.Add(number);
}
