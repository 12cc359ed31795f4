using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.CrossingLasers;

/// <summary>Swings onto a point of the map, and shows who lives there.</summary>
public sealed class Magnifier : Behaviour
{
    /// <summary>From the middle of the glass to the point about which it swings, far beside the stage.</summary>
    public const float Reach = 1400;

    private const float Away = 120, Near = 45, Back = -240;

    public SceneObject magnifyingGlassObject, aimingIndicatorParent;
    public SceneObject[] friendObjectArray = [];

    /// <summary>The same friends beside the telescope: who was found comes over, and stays.</summary>
    public SceneObject[] visitors = [];

    private int found;

    public void PutAway()
    {
        magnifyingGlassObject.Hide();
        aimingIndicatorParent.Hide();
        foreach (var friend in friendObjectArray)
            friend.Hide();
    }

    /// <param name="x">The point, in the units of this object's parent.</param>
    public void SwingIn(float x, float y, bool findsFriend)
    {
        PutAway();
        if (findsFriend)
            friendObjectArray[found = GameRandom.Dice.Next(friendObjectArray.Length)].Show();
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Near));
        Object.LocalPosition = new(x + Reach * sin, y - Reach * cos, 0);
        magnifyingGlassObject.Angle = Away;
        magnifyingGlassObject.Show();
        magnifyingGlassObject.TurnTo(Near, 0.5f, Ease.BounceIn);
    }

    public void Invite()
    {
        visitors[found].Show();
        visitors[found].Pop();
    }

    public void SwingAway()
    {
        const float leaving = 0.3f;
        aimingIndicatorParent.Hide();
        magnifyingGlassObject.TurnTo(Back, leaving, Ease.Out);
        After(leaving, PutAway);
    }
}
