using Tolvik.Engine;

namespace Tolvik.Games.Grade3.Packing;

/// <summary>Pours for as long as its button is held.</summary>
public sealed class JuiceTap : Source
{
    private const float Opening = 0.3f, Closing = 0.2f;
    private const int LiquidMinHeight = 2, LiquidMaxHeight = 764;

    /// <summary>Falls from the tap. It grows from its top, and runs out towards its bottom.</summary>
    public Sprite liquid;

    /// <summary>They spray from the tap while it pours. Only the adaptive build has them.</summary>
    public ParticleSystem? drops;

    /// <summary>Where the stream begins.</summary>
    public float mouthY;

    [NotCopied] public bool IsPressing { get; set; }

    /// <summary>Counts the pours, so that an earlier one doesn't end the stream of a later one.</summary>
    [NotCopied] public int Pour { get; set; }

    public void Open()
    {
        Hang(1, mouthY);
        liquid.Object.Show();
        liquid.Object.HeightTo(LiquidMaxHeight, Opening);
        drops?.Play();
    }

    public void Close()
    {
        IsPressing = false;
        drops?.Stop();
        if (!liquid.Object.Active)
            return;
        Hang(0, mouthY - LiquidMaxHeight);
        liquid.Object.HeightTo(LiquidMinHeight, Closing);
        After(Closing, () =>
        {
            if (!IsPressing)
                liquid.Object.Hide();
        });
    }

    public void Shut()
    {
        IsPressing = false;
        liquid.Height = LiquidMinHeight;
        liquid.Object.Hide();
    }

    private void Hang(float pivot, float y)
    {
        liquid.Pivot = new(0.5f, pivot);
        liquid.Object.LocalPosition = new(0, y, 0);
    }
}
