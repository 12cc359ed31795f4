using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Grade6.CargoColumns;

/// <summary>A container with its number.</summary>
public sealed class P334_GameBlock : Behaviour
{
    private const float AppearTime = 0.125f, InitialTime = 0.333f, WrongTime = 0.25f, Shrunk = 0.8f;

    public Label label;
    public Sprite block, redHighlight;
    public int width, height;

    [NotCopied] public int StoredValue { get; private set; }

    [NotCopied] public Tint BlockColor { get; private set; } = Tint.Blue;

    public void SetData(int value, Tint color)
    {
        (StoredValue, BlockColor) = (value, color);
        block.Become(HarborArt.Container(color, width, height));
        (label.Height, label.Style) = (height - 4, Look.Tile(color).Letters(height * 0.8f));
        label.Text = $"{value}";
        redHighlight.Object.Hide();
        Object.ScaleTo(1, 0); // It may have been hidden in mid-pulse, which would go on.
    }

    public void Show()
    {
        Object.Show();
        Appear(AppearTime);
    }

    /// <summary>Prepares the entrance: the block is in its place, but has no size yet.</summary>
    public void PrepareForInitialShow()
    {
        Object.Show();
        Object.LocalScale = Vector3.Zero;
    }

    public void ShowInitial() => Appear(InitialTime);

    /// <summary>Marks a block in the wrong column.</summary>
    public void ShowWrong()
    {
        redHighlight.Object.Show();
        StartRoutine(RunPulse());
    }

    private void Appear(float seconds)
    {
        Object.LocalScale = Vector3.Zero;
        Object.ScaleTo(1, seconds, Ease.BackOut);
    }

    /// <summary>Pulses until the block is hidden.</summary>
    private IEnumerator<Wait> RunPulse()
    {
        while (true)
        {
            yield return Object.ScaleTo(Shrunk, WrongTime, Ease.InOut);
            yield return Object.ScaleTo(1, WrongTime, Ease.InOut);
        }
    }
}
