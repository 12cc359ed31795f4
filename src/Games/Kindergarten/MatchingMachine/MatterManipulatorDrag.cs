using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.MatchingMachine;

/// <summary>A word that can be carried into the machine. While it is held, a pointer shows where it goes.</summary>
public sealed class MatterManipulatorDrag : Behaviour, IPressed
{
    public const string Pulse = "Pulse";

    public MatterGame manager;
    public Measure measure;
    public SnapPiece piece;
    public SceneObject pointer;
    public Animator face;

    public void OnPress(bool isPressed)
    {
        pointer.Active = isPressed && manager.IsOpen;
        if (pointer.Active)
            manager.playanswervo(measure);
    }

    /// <summary>Its place in this question's row.</summary>
    public void setoripos(float x)
    {
        piece.Home = new(x, WordRow.Y, 0);
        piece.GoHome(atOnce: true);
    }
}
