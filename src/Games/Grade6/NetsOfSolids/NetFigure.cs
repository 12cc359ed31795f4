using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Grade6.NetsOfSolids;

/// <summary>A net of thin plates that folds up into its solid and opens again, face by face.</summary>
public sealed class NetFigure : Behaviour
{
    private const float Thickness = 7;

    public SolidView template;

    /// <summary>Its size while it lies flat and when it is closed.</summary>
    public float flatScale = 1, closedScale = 1;

    private readonly List<(int Face, SceneObject Plate)> plates = [];

    [NotCopied] public Offer? Offer { get; private set; }

    /// <summary>0 lies flat, 1 is a solid.</summary>
    [NotCopied] public float Closed { get; private set; }

    public void Show(Offer offer, Tint tint, float closed = 0)
    {
        foreach (var (_, old) in plates)
            old.Hidden().Destroy();
        plates.Clear();
        Offer = offer;
        foreach (var (face, outline) in offer.Net.Shape.Faces.Index())
        {
            if (face == offer.MissingFace)
                continue;
            var plate = template.Object.Copy().Get<SolidView>();
            (plate.Shape, plate.Color, plate.Lines) = (SolidShape.Plate(outline, Thickness), tint.Lower, tint.Ink);
            plate.Object.Show();
            plates.Add((face, plate.Object));
        }
        Bend(closed);
    }

    public Tween FoldTo(float closed, float seconds) => Object.Count(Closed, closed, seconds, Bend);

    private void Bend(float closed)
    {
        Closed = closed;
        var net = Offer!.Net;
        var places = net.Fold(closed);
        foreach (var (face, plate) in plates)
        {
            var middle = net.Shape.Faces[face].Aggregate(Vector3.Add) / net.Shape.Faces[face].Length;
            plate.LocalPosition = Vector3.Transform(middle, places[face]);
            plate.WorldTurn = plate.Parent!.WorldTurn * Quaternion.CreateFromRotationMatrix(places[face]);
        }
        template.Object.Parent!.LocalScale = new(float.Lerp(flatScale, closedScale, closed));
    }
}
