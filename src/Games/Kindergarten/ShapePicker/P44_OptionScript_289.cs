using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.ShapePicker;

/// <summary>One of the eight treats: a flat biscuit, or a solid cake that tumbles slowly to show all its sides.</summary>
public sealed class P44_OptionScript_289 : Behaviour
{
    /// <summary>From above and from one side, so that no edge hides another.</summary>
    private static readonly Quaternion Pose = Turn(-20, 0, 0) * Turn(0, 27, 0);

    private static readonly Quaternion TurnPerFrame = Turn(0.2f, -0.3f, 0.1f);

    public ShapeType optionShapeType;
    public Widget body;
    public bool isOnRotatingMode;

    /// <summary>The slot that it was last placed in.</summary>
    [NotCopied] public int optionPositionID;

    [NotCopied] public int Flavour { get; private set; }

    /// <summary>Shows it anew, in its first pose.</summary>
    public void Serve(int flavour, float scale)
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
    }

    protected override void Update()
    {
        if (isOnRotatingMode && GameClock.Scale > 0)
            body.Object.WorldTurn *= TurnPerFrame;
    }

    private static Quaternion Turn(float x, float y, float z) =>
        Quaternion.CreateFromYawPitchRoll(float.DegreesToRadians(y), float.DegreesToRadians(x), float.DegreesToRadians(z));
}
