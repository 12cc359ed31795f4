using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.RailFixer;

/// <summary>What the child has built, as sums side by side. They can be read while the train hides the planks.</summary>
public sealed class SumSigns : Behaviour
{
    public const int Row = 1020;

    private const int Widest = 600, Space = 16, Margin = 22;

    /// <summary>Each stands on a card.</summary>
    public List<Label> sums = [];

    public void Show(Crossing crossing)
    {
        var count = crossing.Pairs.Count;
        var pitch = Math.Min(Widest, Row / count);
        foreach (var (i, sum) in sums.Index())
        {
            var card = sum.Object.Parent!.Get<Sprite>();
            card.At((i - (count - 1) / 2f) * pitch, 0).Object.Active = i < count;
            card.Picture = Look.Card(pitch - Space, card.Height);
            (card.Width, sum.Width) = (pitch - Space, pitch - Space - 2 * Margin);
        }
        foreach (var (sum, pair) in sums.Zip(crossing.Pairs))
            sum.ShowSum(pair.Sum, $"{pair.Missing}");
        Object.Show();
    }
}
