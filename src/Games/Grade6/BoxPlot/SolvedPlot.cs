using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade6.BoxPlot;

/// <summary>On the panel: the numbers in order, each pip's in its colour, and the values asked for.</summary>
public sealed class SolvedPlot : Behaviour
{
    private const float CardScale = 0.8f, HalvesApart = 18, FirstLine = 30, LineApart = 76;

    public NumberCard[] cards = [];
    public Label[] labels = [];

    /// <summary>The two halves stand apart.</summary>
    public void Show(FiveNumbers five)
    {
        NumberCard.ShowRow(cards, five.Sorted, CardScale);
        foreach (var (i, card) in cards.Index())
        {
            var side = Math.Sign(2 * i + 1 - five.Numbers.Count);
            card.Object.LocalPosition += new Vector3(side * HalvesApart, 0, 0);
            card.Mark(five.Asked.Where(pip => five.PlacesOf(pip).Contains(i)).Select(pip => (Pip?)pip).FirstOrDefault());
        }
        var top = FirstLine - (labels.Length - five.Asked.Length) * LineApart / 2;
        foreach (var label in labels)
            label.Object.Hide();
        foreach (var (i, pip) in five.Asked.Index())
        {
            var label = labels[(int)pip];
            label.Object.Show();
            label.Object.LocalPosition = new(label.Object.LocalPosition.X, top - i * LineApart, 0);
            label.Text = $"{GameSetting.GetLocalizedString(BoxArt.NameOf(pip))}: {five.Cells[(int)pip]}";
        }
    }
}
