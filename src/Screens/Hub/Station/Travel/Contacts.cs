using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Screens.Hub;

// These measure distances: a collider would take the touches that are meant for the ground.

/// <summary>Shows what a room holds once the camera comes near. It then stays shown.</summary>
public sealed class Hub_ContainerCollisions : Behaviour
{
    public SceneObject parent;
    public float reach;

    protected override void LateUpdate()
    {
        if (Math.Abs(Hub_SceneManager.GetCameraObj.X - Object.X) < reach)
            (parent.Active, Enabled) = (true, false);
    }
}

/// <summary>Hears when the Zivorero's feet come into a patch of ground around the object, and when they leave it.</summary>
public abstract class HubPatch : Behaviour
{
    /// <summary>Half its width and height.</summary>
    public Vector2 reach;

    private bool isOn;

    protected abstract void OnEntered();

    protected virtual void OnLeft() { }

    protected override void Update()
    {
        var feet = Object.ToLocal(Hub_SceneManager.GetZivoreroObj.Position);
        if (isOn == (Math.Abs(feet.X) <= reach.X && Math.Abs(feet.Y) <= reach.Y))
            return;
        isOn = !isOn;
        if (isOn)
            OnEntered();
        else
            OnLeft();
    }
}

/// <summary>Opens a door for who comes near, and closes it again.</summary>
public sealed class Hub_DoorAnimTrigger : HubPatch
{
    public const string Closed = "DoorClosed", Open = "DoorOpen", OpenLoop = "DoorOpenLoop", Close = "DoorClose";

    public Animator doorAnimator;

    protected override void OnEntered()
    {
        if (Hub_SceneManager.isAnimating)
            return;
        GameLog.Debug(Hub_SceneManager.GetZivoreroObj.Name + " entered!");
        doorAnimator.Play(Open);
    }

    protected override void OnLeft()
    {
        GameLog.Debug(Hub_SceneManager.GetZivoreroObj.Name + " exited!");
        if (doorAnimator.IsIn(Open))
            doorAnimator.Play(Close);
    }
}

/// <summary>Who steps on it is taken to another room.</summary>
public sealed class Hub_MovePlayerBox : HubPatch
{
    public SceneObject? targetRoom;

    protected override void OnEntered()
    {
        if (targetRoom is null || Hub_SceneManager.isAnimating)
            return;
        GameLog.Debug("Moving to target room: " + targetRoom.Name);
        Hub_FastTravel._MoveToRoom(targetRoom);
    }
}

/// <summary>The sounds of an animation.</summary>
public sealed class Hub_AnimEvents : Behaviour
{
    public AudioSource audioSource;

    public void PlayAudio(AudioClip? clip) => audioSource.PlayOneShot(clip);

    public void StopAudio() => audioSource.Stop();
}

/// <summary>Scenery that goes along with the camera by a share of its way, and so seems far off.</summary>
public sealed class FarLayer : Behaviour
{
    public float share;

    protected override void LateUpdate() => Object.LocalPosition = Hub_SceneManager.GetCameraObj.LocalPosition * share;
}
