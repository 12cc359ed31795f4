using Mirell.CameraExtensions;
using Mirell.TransformExtensions;
using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.UiKit;

/// <summary>
/// A group of things that rests while its box lies outside the main camera's view. What resting means, its rules say. The
/// scene's <see cref="DynamicOcclusionCullingManager"/> keeps it going.
/// </summary>
public sealed class DynamicOcclusionCulling : Behaviour, ICullingGroup
{
    /// <summary>In the world.</summary>
    [NotCopied] public Bounds bounds;
    public Camera? mainCamera;

    /// <summary>Moves the box away from the object's place.</summary>
    public Vector3 position;

    /// <summary>In the object's own units.</summary>
    public float width, height;

    /// <summary>Without any, those on the same object.</summary>
    public List<OcllusionCullingRule> rules = [];

    /// <summary>The box stays where it was at the start.</summary>
    public bool isStatic;
    [NotCopied] public SceneObject parent;

    public void onCameraSetup(Camera cam) => mainCamera ??= cam;

    public void onStart()
    {
        parent = Object;
        bounds = GetBoundsData(parent, position, width, height);
        rules.RemoveAll(rule => !rule.Exists());
        if (rules.Count == 0)
            rules.AddRange(Object.All<OcllusionCullingRule>());
        foreach (var rule in rules)
            rule.Initialize(parent);
    }

    public void onUpdate()
    {
        if (!isStatic)
            bounds = GetBoundsData(parent, position, width, height);
        var isSeen = mainCamera!.IsVisibleByCamera(bounds);
        foreach (var rule in rules)
            if (isSeen)
                rule.BecomeVisible();
            else
                rule.BecomeInvisible();
    }

    /// <summary>
    /// The object's place is counted twice, in the world and again in its own units. Scenes place their boxes by that,
    /// so it stays.
    /// </summary>
    private static Bounds GetBoundsData(SceneObject trans, Vector3 position, float w, float h) =>
        trans.TransformBounds(new(trans.Position + position, new(w, h, 0)));
}
