using Tolvik.Engine;

namespace Tolvik.Games.Grade5.VirusGrid;

/// <summary>All charges side by side, up to one whole. It has no marks but 0 and 1: it helps to guess, not to read the answer off.</summary>
public sealed class ChargeGauge : Behaviour
{
    public Sprite filling;

    public void Fill(int divisor, int charges) =>
        filling.Picture = VirusArt.Charges(divisor, charges, filling.Width, filling.Height);
}
