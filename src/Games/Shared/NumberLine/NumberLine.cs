using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>A line with ticks and numbers, which knows where each value lies. Its object stands at the middle of the line.</summary>
public sealed class NumberLine : Behaviour
{
    /// <summary>From the first mark to the last.</summary>
    public float length;

    /// <summary>A wider one at an end would reach past the ruler.</summary>
    public float widestNumber = 124;

    /// <summary>Hidden; each mark is a copy of the two.</summary>
    public Sprite tick;
    public Label number;

    /// <summary>Reaches as far as <see cref="Trace"/> was told. A line that nobody traces needs none.</summary>
    public Sprite? trail;

    private const float ShortTick = 0.6f;

    [Copied] private readonly List<(Sprite Tick, Label Number)> marks = [];

    [Copied]
    public LineScale Scale { get; private set; } = new(0, 10);

    /// <summary>It shows another scale.</summary>
    public Handlers Changed { get; } = new();

    /// <param name="numberEvery">Every so many marks bear a number, and both ends; 0 for the ends alone.</param>
    /// <param name="write">The plain sum for a value, such as its decimals; null writes whole numbers and stacked fractions.</param>
    public void Show(LineScale scale, int numberEvery = 1, Func<Fraction, string>? write = null)
    {
        Scale = scale;
        var every = numberEvery > 0 ? numberEvery : scale.Steps;
        while (marks.Count <= scale.Steps)
            marks.Add((tick.Object.Copy().Get<Sprite>(), number.Object.Copy().Get<Label>()));
        foreach (var (mark, (line, label)) in marks.Index())
        {
            var isNumbered = mark % every == 0 || mark == scale.Steps;
            (line.Object.Active, label.Object.Active) = (mark <= scale.Steps, mark <= scale.Steps && isNumbered);
            line.At(XOf(mark), 0).Height = (int)(tick.Height * (isNumbered ? 1 : ShortTick));
            label.At(XOf(mark), number.Object.Y).Text = "";
            if (!label.Object.Active)
                continue;
            var value = scale.ValueAt(mark);
            label.ShowSum(write?.Invoke(value) ?? (value.IsWhole ? value.Reduced : value).ToString());
        }
        // The last number may stand nearer to its neighbour than the others do.
        SizeNumbersAlike(length / scale.Steps * (scale.Steps % every is > 0 and var rest ? rest : every));
        Trace(0);
        Changed.Call();
    }

    /// <summary>Colours the way from the first mark to this one.</summary>
    public void Trace(int mark)
    {
        trail?.Object.Active = mark > 0;
        trail?.At(XOf(0), 0).Width = (int)(XOf(mark) - XOf(0));
    }

    /// <summary>Where a mark lies, in the line's own units.</summary>
    public float XOf(int mark) => (mark / (float)Scale.Steps - 0.5f) * length;

    /// <summary>Where any value lies, in the world.</summary>
    public Vector3 PlaceOf(Fraction value) => Object.ToWorld(new((Scale.ShareOf(value) - 0.5f) * length, 0, 0));

    /// <summary>The mark nearest to a place in the world.</summary>
    public int MarkAt(Vector3 place) => Scale.NearestMark(Object.ToLocal(place).X / length + 0.5f);

    /// <summary>To point at a mark.</summary>
    public Sprite TickAt(int mark) => marks[mark].Tick;

    /// <summary>To hide a mark's number, or to write "?" in its place.</summary>
    public Label NumberAt(int mark) => marks[mark].Number;

    /// <summary>All are as large as the one that must shrink most.</summary>
    private void SizeNumbersAlike(float gap)
    {
        var labels = marks.Select(mark => mark.Number).ToList();
        foreach (var label in labels)
            (label.FontSize, label.Width) = (number.FontSize, (int)Math.Min(gap * 0.84f, widestNumber));
        var size = labels.Min(label => label.ShownFontSize);
        foreach (var label in labels)
            label.FontSize = size;
    }
}
