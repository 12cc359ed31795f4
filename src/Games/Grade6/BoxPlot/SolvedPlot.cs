using Tolvik.Engine;

namespace Tolvik.Games.Grade6.BoxPlot;

/// <summary>On the panel: the sorted numbers, the names and values that were asked for beside them, and the whole box plot.</summary>
public sealed class SolvedPlot : Behaviour
{
    public const float CardScale = 0.8f;

    private const float Outermost = 340;

    public NumberCard[] cards = [];
    public BoxWithWhiskers drawing;

    /// <summary>By pip: such as "Q1 = 8".</summary>
    public Label[] names = [];

    public void Show(FiveNumbers five)
    {
        NumberCard.ShowSolved(cards, five, CardScale);
        drawing.Draw(five.Cells);
        foreach (var pip in Enum.GetValues<Pip>())
        {
            var (name, value) = (names[(int)pip], five.Cells[(int)pip]);
            name.Object.Active = five.Asked.Contains(pip);
            name.Object.X = Math.Clamp(five.PlacesOf(pip).Average(place => cards[place].Object.X), -Outermost, Outermost);
            name.Text = $"{Localiser.Translate(BoxArt.SignOf(pip))} = {value}";
        }
    }
}
