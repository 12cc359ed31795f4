using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.CubeCannon;

/// <summary>Sets how many small cubes lie along one edge, beside the length that is asked for.</summary>
public sealed class EdgeSlider : GameControl
{
    public Slider slider;
    public Label asked, number;

    private int most = Prism.LongestEdge;

    [NotCopied] public int Count { get; private set; } = 1;

    /// <summary>The child has changed it in this question.</summary>
    [NotCopied] public bool WasMoved { get; private set; }

    /// <summary>How far to the right the thumb goes from where it is to so many cubes.</summary>
    public float WayTo(int count) => slider.Object.Get<Widget>().Width * (float)(count - Count) / Prism.LongestEdge;

    /// <param name="length">As it is written for the child.</param>
    /// <param name="most">In the tutorial the slider stops at the answer.</param>
    public void Ask(string length, int most)
    {
        asked.ShowSum(length);
        number.Color = Letters.Heading.Color;
        (this.most, WasMoved) = (most, false);
        Set(1);
    }

    /// <summary>Marks an edge with a wrong count, and points at the length that was asked for.</summary>
    public void ShowMistake()
    {
        number.Color = Tint.Red.Lower;
        asked.Object.Pop();
        number.Object.Pop();
    }

    protected override void OnCreated()
    {
        slider.Changed.Add(Follow);
        slider.DragEnded.Add(() =>
        {
            if (!WasMoved)
                RandomTScaleScript.ShowHandNow();
        });
        Set(1);
    }

    private void Set(int count)
    {
        Count = Math.Clamp(count, 1, most);
        slider.Value = (float)Count / Prism.LongestEdge;
        number.Text = $"{Count}";
    }

    private void Follow()
    {
        var (before, count) = (Count, Listens ? (int)MathF.Round(slider.Value * Prism.LongestEdge) : Count);
        Set(count);
        if (Count == before)
            return;
        WasMoved = true;
        Changed.Call();
    }
}
