using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.DevTools.Gallery;

/// <summary>Solids in the light, turned about all their axes by a finger or a tween.</summary>
[Template("Gallery/Solids")]
sealed class SolidsPage : GalleryPage
{
    protected override void Build()
    {
        Page(Backdrops.Laboratory(), "Solids", "Turn it around!");
        (string Name, SolidShape Shape)[] shapes =
        [
            ("Cube", SolidShape.Cube(420)), ("Cuboid", SolidShape.Cuboid(520, 300, 260)), ("Prism", SolidShape.Prism(3, 460, 420)), ("Column", SolidShape.Prism(6, 420, 480)),
            ("Cylinder", SolidShape.Cylinder(400, 460)), ("Cone", SolidShape.Cone(460, 500)), ("Pyramid", SolidShape.Pyramid(4, 500, 460)), ("Sphere", SolidShape.Sphere(460)),
        ];

        // The finger touches a still area. Only the solid inside it turns.
        var table = Part<BoxCollider>("table", 0, 300);
        table.Size = new(1000, 780);
        var turner = table.Object.Add<Turner>();
        using (Inside(table))
        {
            Sprite("shadow", Look.Glow(100), 0, -320, 700, 130).Tinted(new Color(0.05f, 0.02f, 0.18f, 0.5f));
            turner.solid = Part<SolidView>("solid");
        }
        turner.solid.Object.LocalAngles = new(-25, 30, 0);
        turner.solid.Shape = shapes[0].Shape;
        turner.solid.Color = Tint.Tiles[0].Upper;
        turner.solid.Faces = [.. Enumerable.Range(1, 6).Select(Digit)];

        for (var i = 0; i < shapes.Length; i++)
        {
            var (name, shape, color, hasDigits) = (shapes[i].Name, shapes[i].Shape, Tint.Tiles[i].Upper, i < 2);
            Button(name, (i % 4 - 1.5f) * 255, -290 - i / 4 * 190, Look.Tile(i), name, 240, 170).Calls(() => turner.Take(shape, color, hasDigits));
        }
        Button("spin", 0, -670, Look.Orange, "SPIN!", 420, 130).Calls(turner.Spin);
    }

    /// <summary>Words become a picture, to be shown where a label can't stand.</summary>
    private static Picture Digit(int digit) => new TextPicture(TextLayout.Of($"{digit}", Letters.Number));
}

sealed class Turner : Behaviour, IDragged
{
    public SolidView solid;

    private IReadOnlyList<Picture?> digits = [];

    protected override void OnCreated() => digits = solid.Faces;

    public void Take(SolidShape shape, Color color, bool hasDigits)
    {
        (solid.Shape, solid.Color, solid.Faces) = (shape, color, hasDigits ? digits : []);
        solid.Object.LocalScale = new(0.6f);
        solid.Object.ScaleTo(1, 0.4f, Ease.BackOut);
    }

    public void Spin() => solid.Object.TurnTo(solid.Object.LocalAngles + new Vector3(0, 360, 0), 1.5f, Ease.InOut);

    void IDragged.OnDrag(Vector2 moved)
    {
        solid.Object.TurnBy(Vector3.UnitY, -moved.X * 0.4f);
        solid.Object.TurnBy(Vector3.UnitX, moved.Y * 0.4f);
    }
}
