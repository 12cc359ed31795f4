using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Ungraded.WindowDistance;

/// <summary>A thief, the officer or the police car. Each call sends it one leg of its way, from where that leg begins.</summary>
public sealed class TweenObject_ZevadeReridodERO : Behaviour
{
    /// <summary>Its picture, which looks to the right.</summary>
    public SceneObject spriteObj;

    public Vector3 startPos, endPos, enterBuildingPos, exitBuildingPos, enterPoliceCarPos, goOutPos;
    public float duration, enterDuration, exitDuration, goInPoliceCarDuration, goOutDuration;

    public void ResetPosition()
    {
        Object.MoveTo(startPos, 0);
        spriteObj.FadeTo(1, 0);
        spriteObj.Show();
    }

    public Tween GoInFrontBuilding()
    {
        ResetPosition();
        return Go(startPos, endPos, duration);
    }

    /// <summary>Goes through the door and fades in the dark of the hall.</summary>
    public Tween EnterBuilding()
    {
        spriteObj.FadeTo(0, enterDuration, Ease.InQuart);
        return Go(endPos, enterBuildingPos, enterDuration);
    }

    public Tween ExitBuilding()
    {
        spriteObj.FadeTo(1, exitDuration, Ease.OutQuart);
        return Go(enterBuildingPos, exitBuildingPos, exitDuration);
    }

    public Tween GoIntoPoliceCar() => Go(exitBuildingPos, enterPoliceCarPos, goInPoliceCarDuration);

    public Tween GoOut() => Go(endPos, goOutPos, goOutDuration);

    public void GoOutFromScene() => spriteObj.Hide();

    public void FaceLeft() => spriteObj.LocalScale = new(-1, 1, 1);

    public void FaceRight() => spriteObj.LocalScale = Vector3.One;

    private Tween Go(Vector3 from, Vector3 to, float seconds)
    {
        Object.MoveTo(from, 0);
        return Object.MoveTo(to, seconds);
    }
}
