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

    public bool StandsOnFloor => Y < FloorPlan.FloorLine + 30 && !IsTuckedAway;

    /// <summary>
    /// No child would take the one for the other, whichever is described. Within a room that holds only around one piece of
    /// furniture: what is under the shelf is also above the table. And what peeps out from behind a thing is a little
    /// above or beside it too, so its twin can only be in front.
    /// </summary>
    public bool IsToldFrom(Spot other) => Room != other.Room || Landmark == other.Landmark && Relation != other.Relation
        && (Relation, other.Relation) is not ((Relation.Behind, not Relation.InFront) or (not Relation.InFront, Relation.Behind));
}

/// <summary>Bedroom, living room and kitchen side by side. Questions and pictures are both made from this plan.</summary>
public static class FloorPlan
{
    public const int RoomWidth = 900, FloorLine = -230;

    public static readonly Landmark
        Wardrobe = new("wardrobe", -1, -290, -300, 230, 430),
        Bed = new("bed", -1, 225, -305, 390, 330),
        Picture = new("picture", -1, 290, 180, 250, 180),
        WallSwitch = new("wall switch", -1, -10, 95, 80, 104),
        Couch = new("couch", 0, -220, -300, 400, 240),
        Window = new("window", 0, -220, 85, 290, 280),
        Lamp = new("lamp", 0, 335, -280, 180, 450),
        ToyTruck = new("toy truck", 0, 215, -470, 270, 180),
        Table = new("table", 1, -210, -325, 390, 190),
        Shelf = new("shelf", 1, -210, 128, 400, 130),
        Fridge = new("fridge", 1, 300, -300, 220, 430),
        Carpet = new("carpet", 1, -190, -470, 440, 145);

    public static IReadOnlyList<Landmark> Landmarks { get; } =
        [Wardrobe, Bed, Picture, WallSwitch, Couch, Window, Lamp, ToyTruck, Table, Shelf, Fridge, Carpet];

    public static IReadOnlyList<Spot> Spots { get; } =
    [
        new(1, Relation.Under, Bed, 225, -230),
        new(2, Relation.Above, Bed, 150, 56),
        new(3, Relation.Under, Picture, 296, 97),
        new(4, Relation.Behind, Wardrobe, -152, -60),
        new(5, Relation.Above, Wardrobe, -290, 240),
        new(7, Relation.InFront, Wardrobe, -290, -284),
        new(8, Relation.Beside, Wardrobe, -88, -235),
        new(9, Relation.Under, WallSwitch, -10, 5),
        new(10, Relation.Above, WallSwitch, -10, 289),
        new(12, Relation.Beside, Window, 14, 222),
        new(13, Relation.InFront, Couch, -220, -290),
        new(14, Relation.Beside, Couch, 62, -224),
        new(16, Relation.Under, Window, -200, 2),
        new(17, Relation.Behind, Couch, -342, -24),
        new(18, Relation.Above, Lamp, 335, 270),
        new(19, Relation.Beside, Lamp, 204, -210),
        // A truck has a front and a back of its own, so these two are true both as seen by the child and by its driver.
        new(20, Relation.Behind, ToyTruck, 78, -364),
        new(22, Relation.InFront, ToyTruck, 290, -458),
        new(23, Relation.Behind, Fridge, 172, -40),
        new(24, Relation.Under, Table, -210, -256),
        new(25, Relation.Above, Table, -210, -62),
        new(28, Relation.Under, Shelf, -210, 78),
        new(29, Relation.Above, Shelf, -210, 288),
        new(30, Relation.Above, Fridge, 300, 240),
        new(31, Relation.Beside, Fridge, 102, -232),
        new(32, Relation.InFront, Fridge, 300, -284),
        new(33, Relation.Under, Carpet, -190, -460),
        new(34, Relation.Beside, Carpet, 122, -375),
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
