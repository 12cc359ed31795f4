/*
 * Drives the culling groups of a scene from one routine. Start collects the groups, hooks their
 * methods to three callbacks and runs them in a fixed order: camera, then start, then updates,
 * because a group's onUpdate needs the camera, box and rules that the first two provide. Disabling
 * the manager stops the routine, and enabling it starts a new one without setting the groups up
 * again.
 */
using Mirell.Extension;
using Mirell.SystemActionExtensions;
using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.UiKit;

/// <summary>Lets the groups of a scene look, every few frames, whether they are in view.</summary>
public sealed class DynamicOcclusionCullingManager : SingletonForScene<DynamicOcclusionCullingManager>
{
    [NotCopied] public Action<Camera>? onCameraSetupCallBack;
    /// <summary>
    /// Start runs the first of these once, so a listener added later hears only onUpdateCallBack.
    /// </summary>
    [NotCopied] public Action? onStartCallBack, onUpdateCallBack;

    /// <summary>Frames from one look to the next.</summary>
    public float FramePerUpdate = 1;
    public Camera? mainCamera;

    /// <summary>Takes in all groups below it, hidden ones too.</summary>
    public bool AutoFindChildWithDynamicOcclusionCulling;
    public List<DynamicOcclusionCulling> dynamicOcclusionCullingList = [];

    private Routine? updating;

    protected override void Start()
    {
        if (mainCamera is null)
        {
            // Nothing is hooked up and updating stays null, so enabling the manager later starts
            // no routine either.
            GameLog.Error("[Dynamic Occlusion Culling Manager]: Camera not found!");
            return;
        }
        if (AutoFindChildWithDynamicOcclusionCulling)
        {
            dynamicOcclusionCullingList.AddRange(Object.AllInChildren<DynamicOcclusionCulling>(hiddenToo: true));
            dynamicOcclusionCullingList.RemoveAll(group => !group.Exists());
            // A group listed by hand is found again by the search; hooked twice, it would start
            // and update twice.
            dynamicOcclusionCullingList.DistinctSelf();
        }
        foreach (var group in dynamicOcclusionCullingList)
        {
            onCameraSetupCallBack += group.onCameraSetup;
            onStartCallBack += group.onStart;
            onUpdateCallBack += group.onUpdate;
        }
        onCameraSetupCallBack.Execute(mainCamera);
        onStartCallBack.Execute();
        updating = StartRoutine(RunUpdate());
    }

    protected override void OnEnabled()
    {
        // Null until Start has set up the groups, so an earlier enabling must not begin the
        // updates.
        if (updating is not null)
            updating = StartRoutine(RunUpdate());
    }

    protected override void OnDisabled() => updating?.Stop();

    private IEnumerator<Wait> RunUpdate()
    {
        while (true)
        {
            onUpdateCallBack.Execute();
            // Checked in each round, as the field can change meanwhile. At 0 or less the wait
            // below would never yield, and this endless loop would freeze the game.
            if (FramePerUpdate <= 0)
                FramePerUpdate = 1;
            // A fraction rounds up: 2.5 waits 3 frames.
            for (var frame = 0; frame < FramePerUpdate; frame++)
                yield return Wait.Frame;
        }
    }
}
