using Tolvik.Engine;

namespace Tolvik.Games.Grade5.VirusGrid;

/// <summary>All charges side by side, up to one whole. Only 0 and 1 are marked, so it helps to guess the answer, not to read it.</summary>
public sealed class ChargeGauge : Behaviour
{
    public Sprite filling;

    public void Fill(int divisor, int charges) =>
        filling.Picture = VirusArt.Charges(divisor, charges, filling.Width, filling.Height);
}
