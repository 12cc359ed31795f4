using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.ColumnGrid;

/// <summary>A rocket with a digit. It rides by on the belt; a tap sends it straight up, into the first blank that it meets.</summary>
public sealed class Node_P193 : Behaviour, IClicked
{
    private const float OutOfSight = 2000, FlightTime = 0.5f;

    private enum Way { Away, Riding, Flying }

    public ColumnGame gameManager;
    public Label uiLabel;
    public SceneObject flame;

    private Way way;

    public string Digit => uiLabel.Text;

    /// <summary>With which digit it rides past the next time.</summary>
    [NotCopied] public string Next { get; private set; } = "";

    /// <summary>It can be tapped.</summary>
    public bool IsRiding => way == Way.Riding;

    public bool IsAway => way == Way.Away;

    public void Load(string digit)
    {
        Next = digit;
        Leave();
    }

    public void Exchange(Node_P193 other) => (Next, other.Next) = (other.Next, Next);

    /// <summary>Rides across the stage once.</summary>
    public void Ride(Belt belt, float start)
    {
        way = Way.Riding;
        uiLabel.Text = Next;
        flame.Hide();
        Object.MoveTo(start, ColumnArt.ShipHeight / 2, 0);
        Object.Show();
        belt.Carry(Object);
    }

    public void Node_MoveUp()
    {
        if (!IsRiding || !gameManager.IsOpen)
            return;
        way = Way.Flying;
        gameManager.conveyor.belt.cargo.Remove(Object);
        flame.Show();
        gameManager.PlaySound("rocket-start");
        Object.MoveTo(Object.X, OutOfSight, FlightTime);
    }

    public void OnClick() => Node_MoveUp();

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
        uiLabel.Text = Next;
        Object.Hide();
    }
}
