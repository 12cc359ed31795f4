using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.LakeBridge;

/// <summary>Stands below a bridge and says why it holds: the hops of a pattern, or a sum place by place.</summary>
public sealed class Reason : Behaviour
{
    /// <summary>From each number to the next one. Each is the child of its arrow.</summary>
    public Label[] hops = [];
    public Label byPlaces;

    /// <summary>The parts of a sum have the colours of the digits that they come from.</summary>
    public bool colorsPlaces;

    /// <summary>Hundreds, tens, ones.</summary>
    private static readonly string[] PlaceColors = ["blue", "pink", "green"];

    private IEnumerable<SceneObject> Arrows => hops.Select(hop => hop.Object.Parent!);

    public void Show(Bridge bridge, IReadOnlyList<Plank> steps)
    {
        foreach (var (i, hop) in hops.Index())
        {
            var arrow = hop.Object.Parent!;
            arrow.Active = !bridge.IsSum && i + 1 < bridge.Steps.Count;
            if (!arrow.Active)
                continue;
            var middle = (steps[i].Object.X + steps[i + 1].Object.X) / 2;
            arrow.X = middle;
            hop.Text = $"{bridge[i + 1] - bridge[i]:+0;−0}";
        }
        byPlaces.Text = bridge.IsSum ? ByPlaces(bridge[0], bridge[2]) : "";
        if (bridge.IsSum && colorsPlaces)
            foreach (var step in (int[])[0, 2])
                steps[step].number.Text = string.Concat(bridge.Steps[step].Select((digit, i) => Colored($"{digit}", bridge.Steps[step].Length - i)));
    }

    /// <summary>The hops come one after the other, while somebody crosses.</summary>
    public void Tell(Bridge bridge, IReadOnlyList<Plank> steps, float seconds)
    {
        Show(bridge, steps);
        byPlaces.Object.Pop();
        var arrows = Arrows.Where(arrow => arrow.Active).ToArray();
        foreach (var arrow in arrows)
            arrow.Hide();
        this.OneByOne(arrows, seconds, arrow => arrow.Show());
    }

    public void Clear()
    {
        foreach (var arrow in Arrows)
            arrow.Hide();
        byPlaces.Text = "";
    }

    /// <summary>Adds place by place: 345 + 278 is 500 + 110 + 13.</summary>
    private string ByPlaces(int first, int second)
    {
        int[] parts = [first / 100 * 100 + second / 100 * 100, (first / 10 % 10 + second / 10 % 10) * 10, first % 10 + second % 10];
        var written = parts.Index().Where(part => part.Item > 0)
            .Select(part => Colored(Sums.Write($"{part.Item}"), parts.Length - part.Index)).ToArray();
        return written.Length > 1 ? $"{string.Join(" + ", written)} = {Sums.Write($"{first + second}")}".Replace(' ', '\u00A0') : "";
    }

    /// <param name="place">1 for ones, 2 for tens. All above are hundreds.</param>
    private string Colored(string number, int place) =>
        colorsPlaces ? $"[{PlaceColors[^Math.Min(place, PlaceColors.Length)]}]{number}[-]" : number;
}
