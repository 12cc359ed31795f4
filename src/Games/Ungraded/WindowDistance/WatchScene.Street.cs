using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.WindowDistance;

// The street with its buildings, over which the view moves. At (0, 0) it stands before the doors.
sealed partial class WatchScene
{
    private const int HallTop = -74, HallFoot = HallTop - WatchArt.HallHeight, Pavement = -640, PersonHeight = 310;

    private static readonly Tint[] Walls = [Tint.Teal, Tint.Purple, Tint.Blue, Tint.Brown];

    private void Street(GameManager_ZevadeReridodERO game)
    {
        const int iconSize = 84, wide = 2400, deep = 1600;
        var window = Panel("street", StreetDepth);
        window.ClipSize = new(wide, 2 * wide);
        using var _ = Inside(window);
        game.camera_Aim = Part<Camera_ZevadeReridodERO>("camera");
        game.camera_Aim.pavementY = Pavement;
        using var __ = Inside(game.camera_Aim);
        Sprite("pavement", Look.Rectangle(8, 8), 0, HallFoot - deep / 2 + 40, wide, deep).Tinted(0xC9B7A6);
        Sprite("kerb", Look.Rectangle(8, 8), 0, Pavement - 110, wide, 20).Tinted(0xFFF1DC);
        Sprite("road", Look.Rectangle(8, 8), 0, Pavement - 120 - deep / 2, wide, deep).Tinted(0x7C7FA8);
        game.buildings = [.. Facade.All.Zip(Walls, Building)];
        game.aimIconGroup = [.. WatchArt.Colours.Select((_, i) => Aim(i, iconSize))];
        game.theifGroup = [.. WatchArt.Colours.Select((tint, i) =>
            Sprite($"thief at {"AB"[i]}", Burglars.Portrait(WatchArt.Thieves[i], tint, iconSize)).Deep(6).Object)];
        game.theifs = [.. WatchArt.Thieves.Select(thief => Person(thief.Name, thief.Feeling(Mood.Happy, PersonHeight), -760))];
        game.police = Person("officer", Cast.Guard(Mood.Happy, PersonHeight), 330);
        game.policeCar = Car();
        // The next question may show another building.
        Here.PaintAhead(Here);
    }

    private Building_ZevadeReridodERO Building(Facade facade, Tint wall)
    {
        var (building, windows) = (Part<Building_ZevadeReridodERO>($"building {wall.Name}"), facade.Layout);
        (building.facade, building.windowsY) = (facade, HallTop + windows.Size.Y / 2);
        using var _ = Inside(building);
        var width = windows.Size.X + 2 * WatchArt.Margin;
        foreach (var row in windows.Cells.Select(window => window.Row).Distinct())
            Sprite($"floor {row}", WatchArt.Floor(windows, wall), 0, building.PlaceOf(new(0, row)).Y);
        Sprite("roof", Look.Rounded(width + 40, 50, 14), 0, HallTop + windows.Size.Y + 16).Tinted(wall.Lip);
        Sprite("hall", WatchArt.Hall(width, wall), 0, (HallTop + HallFoot) / 2f);
        building.doors = [.. new[] { true, false }.Select(isLeft =>
            Sprite(isLeft ? "left door" : "right door", WatchArt.Door(isLeft), 0, HallFoot + WatchArt.DoorHeight / 2f).Object)];
        using (Inside(building.lineGraph = Group("line graph", 0, building.windowsY)))
        {
            Sprite("veil", Look.Rectangle(8, 8), 0, 0, (int)windows.Size.X, (int)windows.Size.Y).Tinted(0xE8FFFFFF);
            building.axes =
            [
                Sprite("axis across", Look.Rectangle(8, 8), 0, 0, (int)windows.Size.X, 14).Tinted(0x3A2A8C).Object,
                Sprite("axis up", Look.Rectangle(8, 8), 0, 0, 14, (int)windows.Size.Y).Tinted(0x3A2A8C).Object,
            ];
            building.tape = Tape();
            building.plane = WidePlane("plane", windows, 0x503A2A8C, 0x3A2A8C);
            building.mist = Sprite("mist", Look.Rectangle(8, 8), 0, 0, (int)windows.Size.X, (int)windows.Size.Y).Deep(2).Faded(0).Object;
            using var __ = Inside(building.plane);
            building.flag = Sprite("flag", Look.Rounded(66, 54, 18)).Tinted(0xFFD894).Object;
        }
        return building;
    }

    private UnitTape Tape()
    {
        const int size = UnitTape.UnitSize;
        var tape = Part<UnitTape>("tape");
        using var _ = Inside(tape);
        tape.band = Sprite("band", Look.BarFill(200, UnitTape.Thickness, Tint.Orange));
        tape.units = [.. Enumerable.Range(1, WindowPair.Farthest).Select(number =>
        {
            var face = Sprite($"unit {number}", UnitTape.FaceOf(Tint.Orange)).Deep(2);
            using (Inside(face))
                Text("number", $"{number}", 0, 4, Look.Tile(Tint.Orange).Letters(96), size - 6, size - 6).Deep(4);
            return face;
        })];
        tape.points = [Group("point A"), Group("point B"), Group("point 0")];
        foreach (var (i, point) in tape.points.Index())
            using (Inside(point))
            {
                var isZero = i == WatchArt.Colours.Length;
                var color = isZero ? Letters.Heading.Color : WatchArt.Colours[i].Lip;
                var number = Sum("number", "", 0, 0, Letters.Heading with { Size = 66, Color = color }, 90, 76).Deep(3);
                if (!isZero)
                {
                    Letter(i, 0, 0);
                    Sprite("dot", Look.Circle(34)).Tinted(WatchArt.Colours[i].Lip).Deep(4);
                }
                else
                    using (Inside(number)) // It interrupts the axis.
                        Sprite("plate", Look.Rounded(56, 70, 20)).Tinted(Color.White).Deep(2);
            }
        tape.lengths = [Group("length"), Group("length beyond 0")];
        foreach (var mark in tape.lengths)
            using (Inside(mark))
                Text("number", "", 0, 0, Letters.Heading with { Size = 150 }, 200, 160).Deep(3);
        return tape;
    }

    private TweenObject_ZevadeReridodERO Person(string name, Picture picture, float startX)
    {
        var person = Part<TweenObject_ZevadeReridodERO>(name);
        (person.startPos, person.endPos, person.enterBuildingPos) = (new(startX, Pavement, 0), new(0, Pavement, 0), new(0, HallFoot, 0));
        (person.exitBuildingPos, person.enterPoliceCarPos) = (person.endPos, new(330, Pavement, 0));
        (person.duration, person.enterDuration, person.exitDuration, person.goInPoliceCarDuration) = (0.5f, 0.2f, 0.3f, 0.4f);
        using (Inside(person))
            person.spriteObj = Sprite("figure", picture, 0, PersonHeight * (0.5f - Cast.Soles)).Deep(6).Object;
        return person;
    }

    private TweenObject_ZevadeReridodERO Car()
    {
        const int y = Pavement - 30, away = 1100;
        var car = Part<TweenObject_ZevadeReridodERO>("police car");
        (car.startPos, car.endPos, car.goOutPos) = (new(away, y, 0), new(300, y, 0), new(-away, y, 0));
        (car.duration, car.goOutDuration) = (0.6f, 0.7f);
        using (Inside(car))
            car.spriteObj = Sprite("car", WatchArt.PoliceCar, 0, WatchArt.CarHeight / 2f - 40).Deep(8).Object;
        return car;
    }
}
