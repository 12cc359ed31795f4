using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Multiplayer;

/// <summary>What the child's figure and the ghosts do alike.</summary>
static class RacerMoves
{
    /// <summary>So long the points can be read after they have come to a stop.</summary>
    public const float Rest = 0.4f;

    private const float Near = 55, Far = 140;

    /// <param name="way">1 for up, −1 for down: towards the other team.</param>
    public static void PopPoints(Label label, int points, int way)
    {
        label.Text = Thousands.Write(points);
        var thing = label.Object;
        (thing.LocalPosition, thing.LocalScale, thing.Alpha) = (new(0, way * Near, 0), new(1), 1);
        thing.ScaleTo(1.2f, 0.25f);
        thing.MoveTo(0, way * Far, 0.5f, Ease.BounceIn);
    }

    public static void HidePoints(Label label, int way)
    {
        label.Object.MoveTo(0, way * Near, 0);
        label.Object.ScaleTo(0, 0);
        label.Object.Alpha = 0;
    }
}
