using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.RatioConverter;

/// <summary>A ratio with its units. Each half has the colour of the card whose unit it counts.</summary>
public sealed class RatioTile : Behaviour
{
    public Label left, right;

    public void Show(Conversion asked, string ratio) =>
        (left.Text, right.Text) = (Stacked(asked.LeftOf(ratio)), Stacked(asked.RightOf(ratio)));

    /// <summary>The unit stands below its number, so both stay large.</summary>
    public static string Stacked(string amount) => Quantity.Shown(amount).Replace(' ', '\n');
}
