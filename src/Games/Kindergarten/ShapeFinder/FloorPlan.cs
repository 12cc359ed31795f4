using System.Numerics;

namespace Tolvik.Games.Kindergarten.ShapeFinder;

/// <summary>Where a thing lies, seen from a piece of furniture. The easiest come first.</summary>
public enum Relation { Above, Under, Beside, Behind, InFront }

/// <summary>A piece of furniture. It stands on (<paramref name="X"/>, <paramref name="Foot"/>), counted from its room's middle.</summary>
/// <param name="Room">−1, 0 or 1, from the left.</param>
public sealed record Landmark(string Name, int Room, int X, int Foot, int Width, int Height)
{
    /// <summary>Its foot in the whole house.</summary>
    public Vector2 Place => new(Room * FloorPlan.RoomWidth + X, Foot);
}

/// <summary>Where a thing can lie, counted from its room's middle.</summary>
public sealed record Spot(int Id, Relation Relation, Landmark Landmark, int X, int Y)
{
    public int Room => Landmark.Room;

    public Vector2 Place => new(Room * FloorPlan.RoomWidth + X, Y);

    /// <summary>The furniture hides a part of what lies here.</summary>
    public bool IsTuckedAway => Relation == Relation.Behind || Relation == Relation.Under && Landmark == FloorPlan.Carpet;

    /// <summary>
    /// No child would take the one for the other, whichever is described. Within a room that holds only around one piece of
    /// furniture: what is under the shelf is also above the table. And what peeps over a thing is a little above it too.
    /// </summary>
    public bool IsToldFrom(Spot other) => Room != other.Room || Landmark == other.Landmark && Relation != other.Relation
        && (Relation, other.Relation) is not ((Relation.Above, Relation.Behind) or (Relation.Behind, Relation.Above));
}

/// <summary>Bedroom, living room and kitchen side by side. Questions and pictures are both made from this plan.</summary>
public static class FloorPlan
{
    public const int RoomWidth = 900, FloorLine = -230;

    public static readonly Landmark
        Wardrobe = new("wardrobe", -1, -290, -300, 230, 430),
        Bed = new("bed", -1, 225, -305, 390, 330),
        Picture = new("picture", -1, 290, 205, 250, 180),
        WallSwitch = new("wall switch", -1, -80, 5, 80, 104),
        Couch = new("couch", 0, -220, -300, 400, 240),
        Window = new("window", 0, -220, 125, 290, 280),
        Lamp = new("lamp", 0, 335, -280, 180, 450),
        ToyTruck = new("toy truck", 0, 290, -490, 270, 180),
        Table = new("table", 1, -210, -325, 390, 190),
        Shelf = new("shelf", 1, -210, 185, 400, 130),
        Fridge = new("fridge", 1, 300, -300, 220, 430),
        Carpet = new("carpet", 1, -190, -470, 440, 125);

    public static IReadOnlyList<Landmark> Landmarks { get; } =
        [Wardrobe, Bed, Picture, WallSwitch, Couch, Window, Lamp, ToyTruck, Table, Shelf, Fridge, Carpet];

    public static IReadOnlyList<Spot> Spots { get; } =
    [
        new(1, Relation.Under, Bed, 225, -230),
        new(2, Relation.Behind, Bed, 150, -52),
        new(3, Relation.Under, Picture, 290, 122),
        new(4, Relation.Beside, Picture, 78, 295),
        new(5, Relation.Above, Wardrobe, -290, 240),
        new(7, Relation.InFront, Wardrobe, -290, -308),
        new(8, Relation.Beside, Wardrobe, -88, -235),
        new(9, Relation.Under, WallSwitch, -80, -80),
        new(10, Relation.Above, WallSwitch, -80, 195),
        new(12, Relation.Behind, Couch, -310, -34),
        new(13, Relation.InFront, Couch, -220, -315),
        new(14, Relation.Beside, Couch, 66, -232),
        new(16, Relation.Under, Window, -158, 42),
        new(17, Relation.Beside, Window, 14, 262),
        new(18, Relation.Above, Lamp, 335, 270),
        new(19, Relation.Beside, Lamp, 228, -110),
        new(20, Relation.Behind, ToyTruck, 208, -326),
        new(22, Relation.Behind, Lamp, 246, 112),
        new(23, Relation.Beside, ToyTruck, 68, -420),
        new(24, Relation.Under, Table, -210, -250),
        new(25, Relation.Above, Table, -210, -30),
        new(28, Relation.Under, Shelf, -210, 135),
        new(29, Relation.Above, Shelf, -210, 345),
        new(30, Relation.Above, Fridge, 300, 240),
        new(31, Relation.Beside, Fridge, 102, -232),
        new(32, Relation.InFront, Fridge, 300, -308),
        new(33, Relation.Under, Carpet, -175, -492),
        new(34, Relation.Beside, Carpet, 122, -410),
    ];

    /// <summary>The first spot stands in for one that the house hasn't.</summary>
    public static Spot SpotOf(string id) => Spots.FirstOrDefault(spot => $"{spot.Id}" == id) ?? Spots[0];

    public static string[] Words(this Relation relation) => relation switch
    {
        Relation.Above => ["above"],
        Relation.Under => ["under"],
        Relation.Beside => ["beside", "next to"],
        Relation.Behind => ["behind"],
        _ => ["in front of"],
    };
}
