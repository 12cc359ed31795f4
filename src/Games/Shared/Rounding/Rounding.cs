namespace Tolvik.Games.Shared;

/// <summary>A number between two neighbours, such as two tens or two tenths, and the one of them to which it is rounded.</summary>
public readonly record struct Rounding(Fraction Number, Fraction Answer, Fraction Place, Fraction Lower)
{
    public Fraction Upper => Lower + Place;

    public bool IsUp => Answer == Upper;

    public bool IsHalfway => Number - Lower == Upper - Number;

    /// <summary>Wheels that show the number itself answer only where it is round already. Until then their lever rests.</summary>
    public bool MayBeAnswered(Fraction shown) => shown != Number || Number == Answer;

    /// <summary>Reads a question's texts. Throws where the answer isn't a neighbour of the number.</summary>
    /// <param name="place">What it is rounded to: 10, or 1/10.</param>
    /// <param name="roundLiesBelow">A number that is round already is the lower of the two, not the upper.</param>
    public static Rounding Read(string? number, string? answer, Fraction place, bool roundLiesBelow = false)
    {
        if (!Fraction.TryParse(number, out var from) || !Fraction.TryParse(answer, out var to) || from <= 0 || to < 0
            || to != to.RoundedTo(place) || to - from >= place || from - to >= place)
            throw new FormatException($"{number} to the nearest {place} isn't {answer}");
        var isLower = to < from || to == from && roundLiesBelow;
        return new(from, to, place, isLower ? to : to - place);
    }
}
