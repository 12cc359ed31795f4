using Tolvik.Engine;

namespace Tolvik.Games.Grade5.VirusGrid;

/// <summary>Fills with all charges together, up to one whole. It has no marks but 0 and 1: it helps to guess, not to read the answer off.</summary>
public sealed class ChargeGauge : Behaviour
{
    public Sprite filling;

    /// <summary>Of a full gauge.</summary>
    public int length;

    public void Fill(float share)
    {
        filling.Width = (int)(length * MathF.Min(1, share));
        filling.Object.X = (filling.Width - length) / 2f;
    }
}
