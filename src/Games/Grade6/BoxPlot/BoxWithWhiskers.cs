using Tolvik.Engine;

namespace Tolvik.Games.Grade6.BoxPlot;

/// <summary>The box from quartile to quartile, and the whiskers from there to minimum and maximum.</summary>
public sealed class BoxWithWhiskers : Behaviour
{
    public Sprite box, leftWhisker, rightWhisker;

    /// <summary>By pip: the line from its value upwards.</summary>
    public SceneObject[] stems = [];

    /// <param name="cells">Of the five pips.</param>
    public void Draw(IReadOnlyList<int> cells)
    {
        const int rim = 8;
        Span(box, Pip.FirstQuartile, Pip.ThirdQuartile, rim);
        Span(leftWhisker, Pip.Min, Pip.FirstQuartile, 0);
        Span(rightWhisker, Pip.ThirdQuartile, Pip.Max, 0);
        foreach (var (stem, cell) in stems.Zip(cells))
            stem.X = P335_BoxPlotController.XOf(cell);

        void Span(Sprite part, Pip from, Pip to, int rim)
        {
            var (left, right) = (P335_BoxPlotController.XOf(cells[(int)from]), P335_BoxPlotController.XOf(cells[(int)to]));
            part.Object.Active = right > left || rim > 0;
            part.Width = (int)Math.Abs(right - left) + 2 * rim;
            part.Object.X = (left + right) / 2;
        }
    }
}
