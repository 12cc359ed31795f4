using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.ExplorerDigits;

/// <summary>Where the explorer is after the treasure. A chest stands in a doorway, and there is a trapdoor beneath the feet.</summary>
public sealed class TreasureRoom : Behaviour
{
    public const float FloorY = -668;

    private const float HeroX = -350, BelowFloor = FloorY - 120;

    public Hero explorer;
    public TreasureChest chest;

    /// <summary>Over the hole.</summary>
    public SceneObject trapdoor;

    /// <summary>The two halves of the gate before the chest; none where the doorway stands open.</summary>
    public SceneObject[] gate = [];

    /// <summary>All is shut, and the explorer stands on the trapdoor.</summary>
    public void Close()
    {
        chest.Close();
        trapdoor.ScaleTo(1, 0);
        foreach (var half in gate)
            half.ScaleTo(1, 0);
        explorer.Object.MoveTo(HeroX, FloorY, 0);
    }

    /// <summary>Looks out of the hole; <see cref="Climb"/> is the way up.</summary>
    public void Peek()
    {
        trapdoor.ScaleTo(new Vector3(1, 0, 1), 0);
        explorer.Object.MoveTo(HeroX, BelowFloor, 0);
    }

    public void Climb(float seconds)
    {
        explorer.Object.MoveTo(HeroX, FloorY, seconds, Ease.BackOut);
        trapdoor.ScaleTo(1, seconds);
    }

    public void OpenGate(float seconds)
    {
        foreach (var half in gate)
            half.ScaleTo(new Vector3(0.12f, 1, 1), seconds, Ease.InOut);
    }

    public void OpenChest()
    {
        chest.Open();
        chest.Pour();
    }

    public void OpenTrapdoor(float seconds)
    {
        trapdoor.ScaleTo(new Vector3(1, 0, 1), seconds);
        explorer.Answer(isRight: false);
    }

    /// <summary>Into the hole, up to the chest: the face stays in sight.</summary>
    public void Fall(float seconds) => explorer.Object.MoveTo(HeroX, BelowFloor, seconds, Ease.In);
}
