using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.LightTheCity;

/// <summary>One grid of pins, and the lines that are drawn between them. Pins go by their place in the grid's list.</summary>
public sealed class Circuit : Behaviour
{
    public PinGrid grid = new(FigureTask.Small);
    public DotLines lines;
    public P53_TriggerScript_303[] pins = [];

    public Drawing Drawing => new(grid, lines.Lines.Select(line => (grid.Pins[line.From], grid.Pins[line.To])));

    private IEnumerable<P53_TriggerScript_303> Drawn =>
        lines.Lines.SelectMany(line => new[] { line.From, line.To }).Distinct().Select(pin => pins[pin]);

    /// <summary>The pins of a stroke, as <see cref="lines"/> counts them.</summary>
    public IEnumerable<int> Along(Stroke stroke)
    {
        var places = grid.Pins.Index().ToDictionary(pin => pin.Item, pin => pin.Index);
        return stroke.Pins.Select(pin => places[pin]);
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
        foreach (var pin in pins)
            pin.ResetTrigger();
    }

    public void Blink(bool isOn)
    {
        foreach (var pin in Drawn)
            pin.OnOffNodeBlinkAnimation(isOn);
    }

    /// <summary>Draws a solution line by line.</summary>
    public IEnumerator<Wait> Solve(IEnumerable<Stroke> strokes, float seconds)
    {
        var steps = strokes.Select(Along).SelectMany(stroke => stroke.Zip(stroke.Skip(1))).ToArray();
        foreach (var (from, to) in steps)
        {
            lines.Join(from, to);
            Feel.Hear(Resources.Sound("tick"));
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
