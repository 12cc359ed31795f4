using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade6.BoxPlot;

/// <summary>One number of the set.</summary>
public sealed class NumberCard : Behaviour
{
    public const int Width = 90, Height = 116;

    private const int Apart = 98;

    public Sprite face;
    public Label label;

    /// <summary>Side by side around the middle; cards left over are hidden.</summary>
    public static void ShowRow(NumberCard[] cards, IReadOnlyList<int> numbers, float scale = 1)
    {
        foreach (var (i, card) in cards.Index())
        {
            card.Object.Active = i < numbers.Count;
            if (i >= numbers.Count)
                continue;
            card.Object.X = (i - (numbers.Count - 1) / 2f) * Apart * scale;
            card.label.Text = $"{numbers[i]}";
        }
    }

    /// <summary>
    /// The sorted numbers, with a gap between the two halves. A number that makes a pip's value has the pip's colour.
    /// </summary>
    public static void ShowSolved(NumberCard[] cards, FiveNumbers five, float scale = 1)
    {
        const float halvesApart = 10;
        ShowRow(cards, five.Sorted, scale);
        foreach (var (i, card) in cards.Index())
        {
            card.Object.LocalPosition += new Vector3(Math.Sign(2 * i + 1 - five.Numbers.Count) * halvesApart, 0, 0);
            card.Mark(five.Asked.Where(pip => five.PlacesOf(pip).Contains(i)).Select(pip => (Pip?)pip).FirstOrDefault());
        }
    }

    /// <summary>Gives the card the colour of the pip whose value it makes. Null takes the colour away.</summary>
    public void Mark(Pip? pip)
    {
        face.Picture = Look.Card(Width, Height, pip is { } marked ? BoxArt.TintOf(marked) : Tint.Cream);
        label.Style = Letter(pip);
    }

    public static TextStyle Letter(Pip? pip) =>
        pip is { } marked ? Look.Tile(BoxArt.TintOf(marked)).Letters(72) : Letters.Heading with { Size = 72 };
}
