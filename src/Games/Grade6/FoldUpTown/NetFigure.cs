using System.Numerics;
using Tolvik.Engine;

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

    /// <summary>0 lies flat, 1 is a solid.</summary>
    [NotCopied] public float Closed { get; private set; }

    public void Show(Net net, Tint tint, float closed = 0)
    {
        foreach (var old in plates)
            old.Hidden().Destroy();
        plates.Clear();
        Net = net;
        foreach (var face in net.Places)
        {
            var plate = template.Object.Copy().Get<SolidView>();
            (plate.Shape, plate.Color, plate.Lines) = (SolidShape.Plate(net.Shape.Faces[face], Thickness), tint.Lower, tint.Ink);
            plate.Object.Show();
            plates.Add(plate.Object);
        }
        Bend(closed);
    }

    public Tween FoldTo(float closed, float seconds) => Object.Count(Closed, closed, seconds, Bend);

    private void Bend(float closed)
    {
        Closed = closed;
        foreach (var (plate, face, place) in plates.Zip(Net!.Places, Net.Fold(closed)))
        {
            plate.LocalPosition = Vector3.Transform(Solid.Middle(Net.Shape.Faces[face]), place);
            plate.WorldTurn = plate.Parent!.WorldTurn * Quaternion.CreateFromRotationMatrix(place);
        }
        template.Object.Parent!.LocalScale = new(float.Lerp(flatScale, closedScale, closed));
    }
}
