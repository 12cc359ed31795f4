using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Grade1.MissingNumberDoors;

/// <summary>One of the five numbers to choose from.</summary>
public abstract class AnswerKey : Behaviour
{
    private const float Lift = 40;

    public DoorGame gameManager;
    public Label label;

    /// <summary>Shown while this key is the chosen one.</summary>
    public SceneObject ring;

    /// <summary>The colour of its number while it isn't marked.</summary>
    public Color ink;

    /// <summary>Stands still until the coach wakes it.</summary>
    public Animator idle;

    /// <summary>The chosen key stands raised and ringed. Only its parts rise, so the finger finds it where it was.</summary>
    /// <param name="mark">The colour of its number; null is its own.</param>
    public virtual void Mark(bool isChosen, Color? mark = null)
    {
        label.Color = mark ?? ink;
        if (ring.Active == isChosen)
            return;
        ring.Active = isChosen;
        foreach (var part in Object.Children)
            part.LocalPosition += new Vector3(0, isChosen ? Lift : -Lift, 0);
    }
}

/// <summary>Shows one character of the first sentence, and is made for one question.</summary>
public sealed class CharacterTile : Behaviour
{
    public Sprite face;
    public Label label;
}

/// <summary>A tile that is made for one question.</summary>
public class AnswerNode_P242 : AnswerKey, IPressed
{
    public Sprite face;

    public void OnPress(bool isPressed) => gameManager.Choose(this);
}

public sealed class AnswerNode_P245_AL : AnswerNode_P242;

/// <summary>A button of the machine. Its pressed face lies below the raised one.</summary>
public class AnswerButton_P242 : AnswerKey
{
    public SceneObject raisedFace;
    public Label pressedLabel;

    public void Button_Pressed() => gameManager.Choose(this);

    public override void Mark(bool isChosen, Color? mark = null)
    {
        base.Mark(isChosen, mark);
        pressedLabel.Color = mark ?? Color.White;
    }
}

public sealed class AnswerButton_P242_AL : AnswerButton_P242;

/// <summary>The sounds of the machine's plate as it comes off.</summary>
public class AnswerButtonAnimEvents_P242 : Behaviour
{
    public MachineDoorGame gameManager;

    public void Audio_Rattle() => gameManager.PlaySound(gameManager.audio_Rattle);

    public void Audio_RemovePanel() => gameManager.PlaySound(gameManager.audio_RemovePanel);
}

public sealed class AnswerButtonAnimEvents_P242_AL : AnswerButtonAnimEvents_P242;
