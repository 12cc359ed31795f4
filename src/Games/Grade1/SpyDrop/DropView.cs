using Tolvik.Engine;

namespace Tolvik.Games.Grade1.SpyDrop;

/// <summary>Holds the agent and all that is measured. The shorter a drop is, the nearer it is seen.</summary>
public sealed class DropView : Behaviour
{
    /// <summary>On the stage: the agent's hat, the floor, the wall with the shelf, and how far a case may be left.</summary>
    private const float HatY = 760, FloorY = -675, ShelfX = -401, LowestCase = -560, OutermostCase = 480;

    private const float Farthest = 1.2f, Nearest = 1.7f, Room = 1420;

    /// <summary>The hat's height in the view, and the height of agent and plans without the drop between them.</summary>
    public float hat, agentAndPlans;

    /// <summary>Where the case waits.</summary>
    public SceneObject shelf;

    /// <summary>How far from the middle a case may be left, and how low.</summary>
    [NotCopied] public float CaseReachX { get; private set; }

    [NotCopied] public float LowestCaseY { get; private set; }

    /// <returns>The height of the floor in the view.</returns>
    public float Show(int cases)
    {
        var scale = Math.Clamp(Room / (agentAndPlans + cases * SpyDropArt.CaseLength), Farthest, Nearest);
        var middle = HatY - hat * scale;
        (Object.LocalScale, Object.LocalPosition) = (new(scale), new(0, middle, 0));
        (CaseReachX, LowestCaseY) = (OutermostCase / scale, (LowestCase - middle) / scale);
        shelf.X = ShelfX / scale;
        return (FloorY - middle) / scale;
    }
}
