using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.FoldUpTown;

/// <summary>A net of thin plates that folds up into its solid and opens again, face by face.</summary>
public sealed class NetFigure : Behaviour
{
    private const float Thickness = 7;

    public SolidView template;

    /// <summary>Its size while it lies flat and when it is closed.</summary>
    public float flatScale = 1, closedScale = 1;

    private readonly List<SceneObject> plates = [];

    [NotCopied] public Net? Net { get; private set; }

    [NotCopied] public Tint Tint { get; private set; } = Tint.White;

    /// <summary>0 lies flat, 1 is a solid.</summary>
    [NotCopied] public float Closed { get; private set; }

    public void Show(Net net, Tint tint, float closed = 0)
    {
        foreach (var old in plates)
            old.Hidden().Destroy();
        plates.Clear();
        (Net, Tint) = (net, tint);
        foreach (var face in net.Places)
            Add(net.Shape.Faces[face], tint);
        Bend(closed);
    }

    public Tween FoldTo(float closed, float seconds) => Object.Count(Closed, closed, seconds, Bend);

    /// <summary>The closed solid becomes a house: with a door, a window in each other wall that is seen, and a roof on a flat top.</summary>
    public void Furnish(float seconds)
    {
        // Nearer to the viewer than the wall that it lies on.
        const float doorSize = 0.42f, windowSize = 0.4f, before = 60;
        var (shape, place) = (Net!.Shape, Net.Fold(1)[0]);
        var walls = shape.Walls.Where(wall => Depth(wall) < 0).OrderBy(Depth).ToArray();
        Action[] roof = shape.Roof.Any() ? [Roof] : [];
        this.OneByOne([Door, .. walls.Skip(1).Select(wall => (Action)(() => Window(wall))), .. roof], seconds, build => build());

        float Depth(int face) => Vector3.TransformNormal(shape.Normal(face), place).Z;

        void Door() => Build(shape.Part(walls[0], doorSize, onGround: true), Tint.Brown);

        void Window(int wall) => Build(shape.Part(wall, windowSize, onGround: false), Tint.Yellow);

        void Roof()
        {
            foreach (var side in shape.Roof)
                Build(side, Tint.Red);
        }

        void Build(Vector3[] outline, Tint tint)
        {
            Add(outline, tint);
            Put(plates[^1], outline, place * Matrix4x4.CreateTranslation(0, 0, -before));
            if (seconds > 0)
                Feel.Hear("pop");
        }
    }

    private void Add(Vector3[] outline, Tint tint)
    {
        var plate = template.Object.Copy().Get<SolidView>();
        (plate.Shape, plate.Color, plate.Lines) = (SolidShape.Plate(outline, Thickness), tint.Lower, tint.Ink);
        plate.Object.Show();
        plates.Add(plate.Object);
    }

    private static void Put(SceneObject plate, Vector3[] outline, Matrix4x4 place)
    {
        plate.LocalPosition = Vector3.Transform(Solid.Middle(outline), place);
        plate.WorldTurn = plate.Parent!.WorldTurn * Quaternion.CreateFromRotationMatrix(place);
    }

    private void Bend(float closed)
    {
        Closed = closed;
        foreach (var (plate, face, place) in plates.Zip(Net!.Places, Net.Fold(closed)))
            Put(plate, Net.Shape.Faces[face], place);
        template.Object.Parent!.LocalScale = new(float.Lerp(flatScale, closedScale, closed));
    }
}
