using Tolvik.Engine;

namespace Tolvik.Games.Grade6.SphinxStatistics;

/// <summary>One number of the set, on a tile as wide as the row allows.</summary>
public sealed class P325_DataSlot : Behaviour
{
    private const int Gap = 12, Height = 124;

    public Sprite face;
    public Label label;

    public void SetData(string number, int room, Tint? tint = null)
    {
        face.Become(Look.Card(room - Gap, Height, tint ?? Tint.Cream));
        label.Width = room - Gap - 16;
        label.Text = number;
    }
}
