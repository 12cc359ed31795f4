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
        var (inRow, count) = (pieces.Count switch { <= 4 => 2, <= 6 => 3, _ => 4 }, Math.Min(pieces.Count, places.Length));
        var rows = (count + inRow - 1) / inRow;
        var pitch = Math.Min(Width / inRow, Height / Math.Max(1, rows));
        foreach (var place in places)
            place.Object.Hide();
        Object.Show();
        this.OneByOne(places.Take(count), CountTime, place =>
        {
            var i = Array.IndexOf(places, place);
            var (x, y) = (i % inRow, i / inRow);
            var besideIt = Math.Min(inRow, count - y * inRow) - 1;
            place.At((x - besideIt / 2f) * pitch, ((rows - 1) / 2f - y) * pitch).Picture = pieces[i].Picture;
            (place.Width, place.Height) = (pitch, pitch);
            place.Object.Show();
            place.Object.Get<Animator>().Play(pieces[i].IsOrdered ? Lying : Wobbling);
            Feel.Hear("pop");
        });
    }
}
