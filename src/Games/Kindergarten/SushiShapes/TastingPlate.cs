using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.SushiShapes;

/// <summary>What was in the bowl, counted out for the guest. What wasn't ordered wobbles, and what is missing shows as a gap.</summary>
public sealed class TastingPlate : Behaviour
{
    public const int MostPieces = 12;
    public const string Lying = "Lie", Wobbling = "Wobble";

    private const int Width = 410, Height = 310;
    private const float CountTime = 1;

    public Sprite[] places = [];

    /// <param name="left">What still lies on the board. A gap has the form of such a piece.</param>
    public void Show(SushiOrder order, IReadOnlyList<Sushi> served, IEnumerable<Sushi> left)
    {
        var missing = order.WantedPieces.ToList();
        var pieces = served.Select(sushi => (Picture: SushiArt.Marked(sushi), IsOrdered: missing.Remove(sushi.Shape))).ToList();
        pieces.AddRange(left.Where(sushi => missing.Remove(sushi.Shape)).Select(sushi => (SushiArt.Gap(sushi), true)));
        var inRow = pieces.Count switch { <= 4 => 2, <= 6 => 3, _ => 4 };
        var rows = pieces.Take(places.Length).Chunk(inRow).ToArray();
        var pitch = Math.Min(Width / inRow, Height / Math.Max(1, rows.Length));
        foreach (var place in places)
            place.Object.Hide();
        Object.Show();
        var laid = rows.SelectMany((row, y) => row.Select((piece, x) =>
            (piece, At: new Vector2(x - (row.Length - 1) / 2f, (rows.Length - 1) / 2f - y) * pitch))).Zip(places);
        this.OneByOne(laid, CountTime, each =>
        {
            var (((picture, isOrdered), at), place) = each;
            place.At(at.X, at.Y).Picture = picture;
            (place.Width, place.Height) = (pitch, pitch);
            place.Object.Show();
            place.Object.Get<Animator>().Play(isOrdered ? Lying : Wobbling);
            Feel.Hear("pop");
        });
    }
}
