using Tolvik.Engine;

namespace Tolvik.Screens.Menus.Older.Ring;

/// <summary>The place in front of the ring: opens the box of the planet that comes there, and slows the ring meanwhile.</summary>
public sealed class PlanetInterceptorSwitch : RingPiece, IContacted
{
    public SceneObject planetsDescBoxCont;
    public SmoothTouchRotation sm;
    public AlphaTween ta;
    public ScaleTween ts;

    /// <summary>The planet whose box is open.</summary>
    [NotCopied] public FillHeaderAndDescBox? fill;

    public void OnContactBegin(Collider own, Collider other)
    {
        if (sm.rotate || other is not CapsuleCollider)
            return;
        sm.SlowDown();
        Open(other.Object.Get<FillHeaderAndDescBox>());
    }

    public void OnContactEnd(Collider own, Collider other)
    {
        if (other is not CapsuleCollider)
            return;
        sm.SpeedUp();
        if (other.Object == fill?.Object)
            Close();
    }

    public void Open(FillHeaderAndDescBox planet)
    {
        (fill, objr.needToRotate) = (planet, false);
        planetsDescBoxCont.Show();
        planet.FillInDescBox();
        ta.Forward();
        ts.Forward();
    }

    /// <summary>Closes the box until a planet comes to the front again, as the place in front may be another game's by then.</summary>
    public void Close()
    {
        (fill, objr.needToRotate) = (null, true);
        (objr.sceneToLoadStr, objr.playButton.Enabled) = ("", false);
        ta.Reset();
        ts.Reset();
        planetsDescBoxCont.Hide();
    }
}

/// <summary>The middle of that place: a planet that comes here while the ring slows down stays in front.</summary>
public sealed class PlanetInterception : RingPiece, IContacted
{
    public SmoothTouchRotation sm;
    public PlanetInterceptorSwitch front;

    public void OnContactBegin(Collider own, Collider other)
    {
        if (!objr.interceptNow || sm.rotate || !sm.IsSettling || other is not CapsuleCollider)
            return;
        sm.Rest();
        // It may have come to the front in the last moment of a fast spin, which opens no box.
        if (front.fill?.Object != other.Object)
            front.Open(other.Object.Get<FillHeaderAndDescBox>());
        sm.Object.Get<OnLoadPlanetsRotaion>().RotateLoad(sm.Object.LocalAngles.Y);
    }

    public void OnContactEnd(Collider own, Collider other) { }
}
