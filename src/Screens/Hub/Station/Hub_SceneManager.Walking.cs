using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Contract;

namespace Tolvik.Screens.Hub;

public sealed partial class Hub_SceneManager
{
    private static readonly Shared<bool> Walking = new(() => false);

    public float minDist = 100, zivoreroSpeed = 1000;

    /// <summary>While one of these is shown, a touch only turns the Zivorero.</summary>
    public List<SceneObject> stopsWalking = [];

    /// <summary>The child is holding the ground.</summary>
    public static bool isWalking { get => Walking.Value; set => Walking.Value = value; }

    public static PositionTween camera_TweenPos => GetCameraObj.Get<PositionTween>();

    /// <summary>A panel or a view lies over the room.</summary>
    public static bool IsSomethingOpen => _this!.stopsWalking.Exists(static thing => thing.Active);

    public static PositionTween zivorero_TweenPos => GetZivoreroObj.Get<PositionTween>();

    public static ScaleTween zivorero_TweenScale => GetZivoreroObj.Get<ScaleTween>();

    public static Animator zivorero_Animator => GetZivoreroScript.figure;

    public static float GetZivoreroSpeed => _this!.zivoreroSpeed;

    /// <summary>Sets off towards a point of the area, as far as its bounds allow.</summary>
    public static void Char_MoveToPos(Vector2 pos, float maxCamXPos, float maxXPos, float maxYPos)
    {
        var from = GetZivoreroObj.LocalPosition;
        Face(pos.X - from.X);
        if (isGuidedTutorial || isAnimating || IsSomethingOpen
            || Vector3.Distance(from, new(pos, 0)) < _this!.minDist)
            return;
        var target = new Vector3(Math.Clamp(pos.X, -maxXPos, maxXPos), Math.Min(pos.Y, maxYPos), 0);
        if (SecondsTo(target) is not (> 0 and var seconds))
            return;
        GetCameraObj.MoveTo(Math.Clamp(pos.X, -maxCamXPos, maxCamXPos), 0, seconds);
        WalkTo(target, seconds);
    }

    /// <summary>The Zivorero alone; it stands still again when the tween ends.</summary>
    public static Tween WalkTo(Vector3 target, float seconds)
    {
        Face(target.X - GetZivoreroObj.X);
        zivorero_Animator.Play(TolvikMulti_ZivoreroParts.Walk);
        return GetZivoreroObj.MoveTo(target, seconds);
    }

    /// <summary>At walking pace.</summary>
    public static float SecondsTo(Vector3 target) => Vector3.Distance(GetZivoreroObj.LocalPosition, target) / GetZivoreroSpeed;

    /// <summary>Below 0 to the left, above to the right.</summary>
    public static void Face(float direction)
    {
        if (direction != 0)
            GetZivoreroObj.LocalScale = new(Math.Sign(direction), 1, 1);
    }

    public static void StopZivoreroMove()
    {
        camera_TweenPos.Stop();
        zivorero_TweenPos.Stop();
        _this!.Char_OnFinishedTweenPos();
    }

    public void Char_OnFinishedTweenPos()
    {
        zivorero_Animator.Speed = 1;
        zivorero_Animator.Play(TolvikMulti_ZivoreroParts.Idle);
    }
}

public sealed class Hub_PlayerAnimEvents : Behaviour
{
    private const float Loudness = 0.35f;

    public AudioClip audio_Footstep;
    public AudioSource audioSource;

    public void AnimEvent_Footstep() => audioSource.PlayOneShot(audio_Footstep, Loudness);
}
