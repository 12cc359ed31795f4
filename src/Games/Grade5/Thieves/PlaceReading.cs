using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.Thieves;

/// <summary>Shows how a place is read: from the window down to the number of its column, and across to that of its row.</summary>
public sealed class PlaceReading : Behaviour
{
    public GridPath path;

    /// <summary>Both numbers, each on its disc.</summary>
    public Sprite column, row;
    public Label columnLabel, rowLabel;

    public void Show(Cell place, Tint tint)
    {
        path.Show(place with { Row = Grounds.Corner.Row }, place, place with { Column = Grounds.Corner.Column });
        var at = path.grid.Layout.PlaceOf(place);
        (column.Object.X, row.Object.Y) = (at.X, at.Y);
        (column.Color, row.Color) = (tint.Lip, tint.Lip);
        (columnLabel.Text, rowLabel.Text) = ($"{place.Column}", $"{place.Row}");
        Object.Replay();
    }

    public void Clear()
    {
        path.Clear();
        Object.Hide();
    }
}
