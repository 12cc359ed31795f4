using Tolvik.Engine;

namespace Tolvik.Screens.Hub;

/// <summary>The station's rooms from left to right: three inside, then those outside.</summary>
public enum HubRoom { Ship, Noticeboard, Hangar, Outside, Building1, Shop, Building2, Cinema, Building3, Arena, Building4 }

/// <summary>Names a <see cref="HubWing"/>. Wings are built, and hear the steps of the start, in this order.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class HubWingAttribute(int order) : Attribute
{
    public int Order { get; } = order;
}

/// <summary>What a wing is built onto.</summary>
/// <param name="World">Holds the Zivorero, and whoever else walks through all rooms.</param>
public sealed record Station(Hub_SceneManager Hub, Hub_FastTravel Travel, SceneObject World)
{
    /// <summary>Each lies at its place in its area. Its first child holds what is seen there.</summary>
    public Dictionary<HubRoom, SceneObject> Rooms { get; } = [];

    /// <summary>The controls that a child gets only when the tutorial is over.</summary>
    public List<SceneObject> HiddenInTutorial { get; } = [];
}

/// <summary>
/// One feature's part of the hub's scene: furniture, panels and steps of the start. <c>Here</c> begins as a group that is always
/// shown, which is the place for behaviours: a room is hidden until the child comes near.
/// </summary>
public abstract class HubWing : HubDesign
{
    protected internal Station Station { get; internal set; }

    protected Hub_SceneManager Hub => Station.Hub;

    protected Hub_FastTravel Travel => Station.Travel;

    /// <summary>Places things in a room, counted from its middle.</summary>
    protected Within InRoom(HubRoom room) => Inside(Station.Rooms[room].Child(0));

    /// <summary>Places things beside the counters and the hub's buttons.</summary>
    protected Within InBar() => Inside(Travel.bar);

    /// <summary>A hidden panel over the hub, which stays where it is when the camera moves.</summary>
    protected Panel PopUp(string name, int depth = PopUpDepth)
    {
        using var _ = Inside(Hub.forPopUps);
        return Panel(name, depth).Hidden();
    }

    /// <summary>One more label that shows the balance.</summary>
    protected Label CoinCounter(float x, float y)
    {
        var label = Counter("coins", "", x, y, 290, Resources.Picture("coin"), BarHeight);
        Hub.list_CoinLabels.Add(label);
        return label;
    }
}
