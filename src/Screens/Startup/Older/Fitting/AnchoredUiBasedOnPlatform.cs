using Tolvik.Engine;

namespace Tolvik.Screens.Startup;

/// <summary>Ties the widgets below it to the frame of the system that the game runs on.</summary>
public sealed class AnchoredUiBasedOnPlatform : Behaviour
{
    /// <summary>This object itself unless set. Every desktop but the Mac takes the frame of Windows.</summary>
    public SceneObject? anchorTargetForIOS, anchorTargetForAndroid, anchorTargetForWindows, anchorTargetForMacOSX;

    public bool updateOnAwake;

    public void UpdateAnchoredUIs(
        SceneObject? anchorTargetForIOS, SceneObject? anchorTargetForAndroid, SceneObject? anchorTargetForWindows, SceneObject? anchorTargetForMacOSX)
    {
        (this.anchorTargetForIOS, this.anchorTargetForAndroid) = (anchorTargetForIOS, anchorTargetForAndroid);
        (this.anchorTargetForWindows, this.anchorTargetForMacOSX) = (anchorTargetForWindows, anchorTargetForMacOSX);
        UpdateAnchoredUIs();
    }

    /// <summary>The frames themselves stay as they are, and so does what is tied to another widget. A free side stays free.</summary>
    public void UpdateAnchoredUIs()
    {
        SceneObject?[] ignored = [anchorTargetForIOS, anchorTargetForAndroid, anchorTargetForWindows, anchorTargetForMacOSX];
        var frame = (Engine.Device.Platform == DevicePlatform.Mac ? anchorTargetForMacOSX : anchorTargetForWindows) ?? Object;
        foreach (var widget in Object.AllInChildren<Widget>().ToArray())
        {
            if (ignored.Contains(widget.Object) || widget.Object.Find<Anchor>() is not { IsAnchored: true } anchor)
                continue;
            var tied = new[] { anchor.Left, anchor.Right, anchor.Bottom, anchor.Top }.Where(side => side.Target.Exists()).ToList();
            if (tied.Exists(side => side.Target!.Has<Widget>()))
                continue;
            tied.ForEach(side => side.Target = frame);
            anchor.ApplyNow();
        }
    }

    protected override void OnCreated()
    {
        if (updateOnAwake)
            UpdateAnchoredUIs();
    }
}

/// <summary>Makes its widget the frame of a desktop: it fills the panel above, whose other widgets are then tied to it.</summary>
public sealed class GuiContentForPcMac : Behaviour
{
    public IEnumerator<Wait> RunUpdatingAnchors()
    {
        if (Object.Parent is not { } parent || !parent.Has<Panel>())
            yield break;
        var anchor = Object.Need<Anchor>();
        anchor.Mode = AnchorUpdate.WhenEnabled;
        anchor.Fill(parent);
        anchor.ApplyNow();
        yield return Wait.Frame;
        parent.Add<AnchoredUiBasedOnPlatform>().UpdateAnchoredUIs(parent, parent, Object, Object);
    }

    protected override void OnCreated() => StartRoutine(RunUpdatingAnchors());
}
