using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.ShapePicker;

/// <summary>One of the eight treats: a flat biscuit, or a solid cake.</summary>
public sealed class P44_OptionScript_289 : Behaviour
{
    /// <summary>From above and from one side, so that no edge hides another.</summary>
    private static readonly Quaternion Pose = Turn(-20, 0, 0) * Turn(0, 27, 0);

    private static readonly Quaternion TurnPerFrame = Turn(0.2f, -0.3f, 0.1f);

    public ShapeType optionShapeType;
    public Widget body;

    /// <summary>It tumbles slowly to show all its sides.</summary>
    public bool isOnRotatingMode;

    /// <summary>One on each corner, for counting. The one behind a cake shines through it.</summary>
    public Sprite[] cherries;
    public Vector3[] corners;

    /// <summary>The slot that it was last placed in.</summary>
    [NotCopied] public int optionPositionID;

    [NotCopied] public int Flavour { get; private set; }

    /// <summary>Shows it anew, in its first pose.</summary>
    public void Serve(int flavour, float scale, bool hasCherries = false)
    {
        Flavour = flavour;
        Object.ScaleTo(scale, 0);
        Object.Show();
        if (body is Sprite biscuit)
            biscuit.Picture = TreatArt.Biscuit(optionShapeType, flavour);
        else
        {
            body.Color = TreatArt.Icings[flavour];
            body.Object.WorldTurn = Pose;
        }
        foreach (var cherry in cherries)
            cherry.Object.Active = hasCherries;
        PlaceCherries();
    }

    protected override void Update()
    {
        if (isOnRotatingMode && GameClock.Scale > 0)
        {
            body.Object.WorldTurn *= TurnPerFrame;
            PlaceCherries();
        }
    }

    private void PlaceCherries()
    {
        var places = Array.ConvertAll(corners, corner => Vector3.Transform(corner, body.Object.WorldTurn));
        var behind = body is SolidView ? places.Select(place => place.Z).DefaultIfEmpty().Max() : float.PositiveInfinity;
        foreach (var (cherry, place) in cherries.Zip(places))
            cherry.At(place.X, body.Object.Y + place.Y).Tinted(place.Z < behind ? 0xFFFFFFFF : 0xC8FFFFFF);
    }

    private static Quaternion Turn(float x, float y, float z) =>
        Quaternion.CreateFromYawPitchRoll(float.DegreesToRadians(y), float.DegreesToRadians(x), float.DegreesToRadians(z));
}
