using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade6.BoxPlot;

/// <summary>On the panel: the numbers in order, each pip's in its colour, and the values asked for.</summary>
public sealed class SolvedPlot : Behaviour
{
    private const float CardScale = 0.8f, FirstLine = 30, LineApart = 76;

    public NumberCard[] cards = [];
    public Label[] labels = [];

    public void Show(FiveNumbers five)
    {
        NumberCard.ShowSolved(cards, five, CardScale);
        var top = FirstLine - (labels.Length - five.Asked.Length) * LineApart / 2;
        foreach (var label in labels)
            label.Object.Hide();
        foreach (var (i, pip) in five.Asked.Index())
        {
            var label = labels[(int)pip];
            label.Object.Show();
            label.Object.LocalPosition = new(label.Object.X, top - i * LineApart, 0);
            label.Text = Localiser.Translate("{0}: {1}", GameSetting.GetLocalizedString(BoxArt.NameOf(pip)), five.Cells[(int)pip]);
        }
    }
}
