using System.Globalization;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.Thieves;

/// <summary>The building in which the thieves hide: seven across, six up, both counted from 1.</summary>
public static class Grounds
{
    /// <summary>Where every aim begins.</summary>
    public static readonly Cell Corner = new(1, 1);

    public static CellLayout Layout(float pitch) => new(7, 6, pitch) { First = Corner };

    public static bool Has(Cell place) => Layout(1).Has(place);

    /// <summary>So many swipes bring the aims there: each goes on by one window.</summary>
    public static int Swipes(IEnumerable<Cell> places) => places.Sum(place => place.Column - Corner.Column + place.Row - Corner.Row);

    /// <summary>Reads "2, 3". Throws over what no aim can reach; the host then says a kind word and leads back.</summary>
    public static Cell Read(string? text) =>
        Cell.Read(text) is var place && Has(place) ? place : throw new FormatException($"No thief can hide at \"{text}\"");

    /// <summary>The way through these places as moves tell it: across first, then up or down.</summary>
    public static Cell[] Way(params IReadOnlyList<Cell> places) =>
        [.. places.Zip(places.Skip(1)).SelectMany(static move => new[] { move.First, move.Second with { Row = move.First.Row } }), places[^1]];

    public static int? Number(string? text) =>
        int.TryParse(text?.Replace(" ", ""), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number) ? number : null;
}
