using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.ColumnGrid;

/// <summary>A rocket with a digit. It rides by on the belt; a tap sends it straight up, into the first blank that it meets.</summary>
public sealed class Node_P193 : Behaviour
{
    private const float OutOfSight = 2000, FlightTime = 0.5f;

    private enum Way { Away, Riding, Flying }

    public ColumnGame gameManager;
    public Label uiLabel;
    public SceneObject flame;

    private Way way;

    public string Digit => uiLabel.Text;

    /// <summary>It can be tapped.</summary>
    public bool IsRiding => way == Way.Riding;

    public void Load(string digit)
    {
        uiLabel.Text = digit;
        Leave();
    }

    /// <summary>Rides across the stage once.</summary>
    public void Ride(Belt belt, float start)
    {
        way = Way.Riding;
        flame.Hide();
        Object.MoveTo(start, ColumnArt.ShipHeight / 2, 0);
        Object.Show();
        belt.Carry(Object);
    }

    /// <summary>The second half of a double tap sends none after the first.</summary>
    public void Node_MoveUp()
    {
        if (!IsRiding || !gameManager.IsOpen || Pointer.TapsAgain())
            return;
        way = Way.Flying;
        gameManager.conveyor.belt.cargo.Remove(Object);
        flame.Show();
        gameManager.PlaySound("rocket-start");
        Object.MoveTo(Object.X, OutOfSight, FlightTime);
    }

    protected override void Update()
    {
        if (way != Way.Flying)
            return;
        if (gameManager.IsOpen && gameManager.grid.Meet(Object.Position) is { } blank)
        {
            gameManager.Fill(blank, Digit);
            Leave();
        }
        else if (Object.Y >= OutOfSight)
            Leave();
    }

    public void Leave()
    {
        way = Way.Away;
        Object.Hide();
    }
}
