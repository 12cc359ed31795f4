using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.BreakingTens;

/// <summary>A car, worth ten. Let go over the car park it takes the next bay, anywhere else it goes back to where it waited.</summary>
public sealed class CrashTenDrag : Behaviour
{
    private const float Hop = 0.15f;

    public GameManager_P218 manager;

    /// <summary>The car park, in the units of the car's parent.</summary>
    public int minx, maxx, miny, maxy;
    public Vector2 defaultpos;
    public bool TeamA;
    public Sprite body;
    public Label number;

    private string pose = "";

    public bool CanBeDragged
    {
        get => Object.Get<BoxCollider>().Enabled;
        set => Object.Get<BoxCollider>().Enabled = value;
    }

    /// <summary>Hidden at its waiting place, in its look for the next question.</summary>
    public void PutBack(Picture picture, bool isMirrored)
    {
        Object.Hide();
        Object.MoveTo(defaultpos.X, defaultpos.Y, 0);
        Object.LocalScale = number.Object.LocalScale = new(isMirrored ? -1 : 1, 1, 1);
        (body.Picture, pose, CanBeDragged) = (picture, "", false);
    }

    /// <summary>Shows the car in this state, unless it is in it already.</summary>
    public void Pose(string state)
    {
        if (Object.Active && state == pose)
            return;
        Object.Show();
        body.Object.Get<Animator>().Play(pose = state, 0);
    }

    public void OnPickedUp()
    {
        Object.Find<PositionTween>()?.Stop();
        manager.PlaySound("pick-up");
    }

    public void OnRelease()
    {
        // Another finger may have parked the last car meanwhile.
        if (!CanBeDragged)
            return;
        var (x, y) = (Object.X, Object.Y);
        var isInside = minx < x && x < maxx && miny < y && y < maxy;
        var place = isInside ? manager.Park(this) : defaultpos;
        Object.MoveTo(place.X, place.Y, Hop, Ease.Out);
        manager.PlaySound(isInside ? "snap" : "whoosh-back");
        if (!isInside)
            RandomTScaleScript.ShowHandNow();
    }
}
