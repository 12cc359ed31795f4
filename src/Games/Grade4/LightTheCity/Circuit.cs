using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.LightTheCity;

/// <summary>One grid of pins, and the lines that are drawn between them. Pins go by their place in the grid's list.</summary>
public sealed class Circuit : Behaviour
{
    public PinGrid grid = new(FigureTask.Small);
    public DotLines lines;
    public P53_TriggerScript_303[] pins = [];

    /// <summary>They count the end points of what was drawn.</summary>
    public CountBadge[] ends = [];

    /// <summary>The size of an angle that was drawn.</summary>
    public Label degrees;

    public Drawing Drawing => new(grid, Joined);

    private IEnumerable<(Cell From, Cell To)> Joined => lines.Lines.Select(line => (grid.Pins[line.From], grid.Pins[line.To]));

    private IEnumerable<P53_TriggerScript_303> Drawn =>
        lines.Lines.SelectMany(line => new[] { line.From, line.To }).Distinct().Select(pin => pins[pin]);

    /// <summary>The pins of a stroke, as <see cref="lines"/> counts them.</summary>
    public IEnumerable<int> Along(Stroke stroke)
    {
        var places = grid.Pins.Index().ToDictionary(pin => pin.Item, pin => pin.Index);
        return stroke.Pins.Select(pin => places[pin]);
    }

    /// <summary>The lines of some strokes, each from pin to pin.</summary>
    public (int From, int To)[] LinesOf(IEnumerable<Stroke> strokes) =>
        [.. strokes.Select(Along).SelectMany(stroke => stroke.Zip(stroke.Skip(1)))];

    /// <summary>A hand draws them without letting go.</summary>
    public Gesture Tracing(IEnumerable<Stroke> strokes) =>
        Gesture.Trace(strokes.SelectMany(Along).Distinct().Select(pin => pins[pin].Object));

    /// <summary>The line that makes the drawing the figure, wherever the child began. Null where one line isn't enough.</summary>
    public (int From, int To)? MissingLine(Figure figure)
    {
        var missing = from one in grid.Pins.Index()
                      from other in grid.Pins.Index()
                      where grid.MayJoin(one.Item, other.Item) && new Drawing(grid, Joined.Append((one.Item, other.Item))).Is(figure)
                      select ((int, int)?)(one.Index, other.Index);
        return missing.FirstOrDefault();
    }

    public void SetUp(bool hasArrows)
    {
        Clear();
        foreach (var (pin, place) in pins.Zip(grid.Pins))
            pin.Object.Active = hasArrows || !grid.IsArrow(place);
    }

    public void Clear()
    {
        lines.Clear();
        degrees.Text = "";
        foreach (var end in ends)
            end.Number = 0;
        foreach (var pin in pins)
            pin.ResetTrigger();
    }

    public void Blink(bool isOn)
    {
        foreach (var pin in Drawn)
            pin.OnOffNodeBlinkAnimation(isOn);
    }

    /// <summary>What makes the drawing the figure that it is: the size of its angle, or its end points.</summary>
    public void Explain()
    {
        const float intoAngle = 0.62f;
        var drawing = Drawing;
        if (drawing.Angle is var (corner, within, size))
        {
            var (first, next, place) = (pins[0].Object.LocalPosition, pins[1].Object.LocalPosition, corner + within * intoAngle);
            var pitch = next.X - first.X;
            degrees.At(first.X + place.X * pitch, first.Y - place.Y * pitch).Text = $"{size}°";
            degrees.Object.Pop();
            return;
        }
        Cell[] points = [.. drawing.EndPoints];
        if (points.Length > ends.Length)
            return;
        foreach (var (i, (end, point)) in ends.Zip(points).Index())
        {
            end.Object.LocalPosition = pins[grid.Pins.Index().First(pin => pin.Item == point).Index].Object.LocalPosition;
            end.Number = i + 1;
        }
    }

    /// <summary>Draws a solution line by line.</summary>
    public IEnumerator<Wait> Solve(IEnumerable<Stroke> strokes, float seconds)
    {
        var steps = LinesOf(strokes);
        foreach (var (from, to) in steps)
        {
            lines.Join(from, to);
            Feel.Hear("tick");
            yield return seconds / steps.Length;
        }
    }

    protected override void Update()
    {
        var lit = Drawn.ToHashSet();
        if (lines.IsHeld && lines.Path is [.., var last])
            lit.Add(pins[last]);
        foreach (var pin in pins)
            pin.OnLight(lit.Contains(pin));
    }
}
