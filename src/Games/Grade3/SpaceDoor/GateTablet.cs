using Tolvik.Engine;

namespace Tolvik.Games.Grade3.SpaceDoor;

/// <summary>One of the numbers to choose from.</summary>
public sealed class GateTablet : Behaviour, IPressed, IHovered
{
    private const float Lift = 14;

    public GateGame gameManager;
    public Label label;

    /// <summary>The picture and its ring. Only they rise: the touch area stays in its place.</summary>
    public SceneObject face, ring;

    /// <summary>A little hop now and then; the adaptive builds wake it.</summary>
    public Animator idle;

    /// <summary>Its number grows under the mouse.</summary>
    public bool swells;

    /// <summary>Its number's colour, and the one it has while it is chosen.</summary>
    public Color ink, chosenInk;

    public void OnPress(bool isPressed)
    {
        if (isPressed)
            gameManager.Choose(this);
    }

    public void OnHover(bool isOver)
    {
        if (swells)
            label.Object.ScaleTo(isOver && gameManager.IsUnanswered ? 1.2f : 1, 0.15f);
    }

    public void Mark(bool isChosen)
    {
        label.Color = isChosen ? chosenInk : ink;
        ring.Active = isChosen;
        face.LocalPosition = new(0, isChosen ? Lift : 0, 0);
    }

    public void Rest()
    {
        idle.Reset();
        idle.Enabled = false;
        OnHover(isOver: false);
    }
}
