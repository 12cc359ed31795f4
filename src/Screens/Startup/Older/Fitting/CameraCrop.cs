using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Startup;

/// <summary>Lets a camera draw a picture of one shape only, as large as the screen allows, with bars beside it.</summary>
public sealed class CameraCrop : Behaviour
{
    public Vector2 targetAspect = new(16, 9);
    public bool updateOnStart;

    /// <summary>The one on this object unless it is set.</summary>
    public Camera? thisCamera;

    /// <summary>The crop changes with the next <see cref="UpdateCrop"/>.</summary>
    public void SetTargetAspect(float width, float height) => targetAspect = new(width, height);

    public void UpdateCrop()
    {
        thisCamera ??= Object.Get<Camera>();
        var wider = Screen.Width / Screen.Height / (targetAspect.X / targetAspect.Y);
        var (width, height) = MathF.Abs(wider - 1) < 1e-5f ? (1, 1) : wider > 1 ? (1 / wider, 1f) : (1, wider);
        // A viewport only cuts: to see as much as before between the bars, the camera has to step back.
        thisCamera.Size *= thisCamera.Viewport.Height / height;
        thisCamera.Viewport = new((1 - width) / 2, (1 - height) / 2, (1 + width) / 2, (1 + height) / 2);
    }

    protected override void Start()
    {
        if (updateOnStart)
            UpdateCrop();
    }
}

/// <summary>Crops every camera of its scene where the screen is narrower than the scene was drawn.</summary>
public sealed class CameraCropManager : Behaviour
{
    public Vector2 targetAspect = new(9, 16);
    public List<CameraCrop> cameraCropList = [];

    public void UpdateCameraCrop() => cameraCropList.ForEach(crop => crop.UpdateCrop());

    protected override void Start()
    {
        if (Screen.Width / Screen.Height >= targetAspect.X / targetAspect.Y)
            return;
        foreach (var camera in Finder.All<Camera>().ToArray())
        {
            var crop = camera.Object.Need<CameraCrop>();
            crop.targetAspect = targetAspect;
            cameraCropList.Add(crop);
        }
        Templates.Make("Prefabs/Camera_Background");
        UpdateCameraCrop();
        StartRoutine(RunFollowingAnchors());
    }

    private static IEnumerator<Wait> RunFollowingAnchors()
    {
        var followers = Finder.All<AnchorFollower>().ToArray();
        yield return Wait.Frame;
        foreach (var follower in followers.Where(follower => follower.Exists()))
            follower.Execute();
    }
}

/// <summary>Fills the bars beside cropped cameras.</summary>
[Template("Prefabs/Camera_Background")]
sealed class CameraBackgroundTemplate : TemplateDesign
{
    private const string Layer = "Bars";

    protected override void Build()
    {
        Here.Layer = Layer;
        Here.LocalScale = new(1 / Camera.UnitsPerWorld);
        var camera = Here.Add<Camera>();
        (camera.Layers, camera.Order) = ([Layer], -1000);
        Sprite("bars", Look.Rectangle(8, 8), 0, 0, 4000, 4000).Tinted(Tint.Night.Lip);
    }
}
