using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.AirshipParking;

/// <summary>One airship with its digit.</summary>
public sealed class Airship : Behaviour
{
    public Sprite hull;
    public Label number;

    public void Show(int digit)
    {
        hull.Picture = ParkingArt.Airship(digit);
        number.Text = $"{digit}";
        Object.Show();
    }
}

/// <summary>A group on its raft, at the size of the field. Its object is the middle of the rectangle around it.</summary>
public sealed class Raft : Behaviour
{
    /// <summary>An airship's berth. Airships are long.</summary>
    public const int Width = 200, Height = 152;

    public const int MostShips = 4;

    public Sprite deck;

    /// <summary>As many as the largest group has.</summary>
    public Airship[] ships = [];

    public static CellLayout Layout(int columns, int rows) => new(columns, rows, Height) { PitchAcross = Width, RowsRunDown = true };

    public void Show(AirshipGroup group, Tint tint)
    {
        deck.Become(ParkingArt.Deck(group, tint));
        var layout = Layout(group.Columns, group.Rows);
        foreach (var (i, ship) in ships.Index())
        {
            ship.Object.Active = i < group.Cells.Count;
            if (i >= group.Cells.Count)
                continue;
            ship.Show(group.Digits[i]);
            ship.Object.LocalPosition = new(layout.PlaceOf(group.Cells[i]), 0);
        }
    }
}
