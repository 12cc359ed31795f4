using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.LightTheCity;

/// <summary>A straight run of pins without a gap, along a row, a column or a diagonal.</summary>
public readonly record struct Stroke(Cell From, Cell To)
{
    public (int X, int Y) Way => (Math.Sign(To.Column - From.Column), Math.Sign(To.Row - From.Row));

    /// <summary>All on the way, both ends included.</summary>
    public IEnumerable<Cell> Pins
    {
        get
        {
            var ((x, y), from) = (Way, From);
            return Enumerable.Range(0, Length + 1).Select(step => new Cell(from.Column + step * x, from.Row + step * y));
        }
    }

    private int Length => Math.Max(Math.Abs(To.Column - From.Column), Math.Abs(To.Row - From.Row));

    public bool EndsAt(Cell pin) => pin == From || pin == To;

    /// <summary>The same stroke, beginning at this end.</summary>
    public Stroke Leaving(Cell end) => end == From ? this : new(To, From);

    /// <summary>Above 0 if the two point the same way, 0 if they are at a right angle.</summary>
    public int Towards(Stroke other) => Way.X * other.Way.X + Way.Y * other.Way.Y;

    /// <summary>They have a point in common, be it between the pins.</summary>
    public bool Meets(Stroke other) => AreOnBothSides(other) && other.AreOnBothSides(this);

    private bool AreOnBothSides(Stroke other) => Side(other.From) * Side(other.To) <= 0;

    private int Side(Cell pin) => Math.Sign(Way.X * (pin.Row - From.Row) - Way.Y * (pin.Column - From.Column));
}
