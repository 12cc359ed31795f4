/*
 * Says what a group does when it comes into view or leaves it: switch objects, sprites or
 * animators, change colours or fade a panel. DynamicOcclusionCulling calls Initialize once, which
 * finds the targets, and then BecomeVisible or BecomeInvisible at every look, not only when
 * something changes. Each rule must therefore bear repeated calls. The plain ones just set the
 * same value again, while StagedCullingRule keeps flags, because its switching on takes several
 * frames and must not start over.
 */
using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>Shows and hides one object: the group's first unless another is set.</summary>
public sealed class GameObjectActivateRule : OcllusionCullingRule
{
    public SceneObject? objectToHide;

    public override void Initialize(SceneObject parent)
    {
        base.Initialize(parent);
        // An object set beforehand wins. With none set and no children it stays null, and the rule
        // does nothing.
        objectToHide ??= parent.ChildCount > 0 ? parent.Child(0) : null;
    }

    public override void BecomeVisible() => objectToHide?.Show();

    public override void BecomeInvisible() => objectToHide?.Hide();
}

/// <summary>
/// Switches a list on one after the other, so that a crowded corner doesn't cost a long frame when it comes into view, and
/// off at once.
/// </summary>
public abstract class StagedCullingRule : OcllusionCullingRule
{
    /// <summary>Frames from one thing to the next; 0 switches all on together.</summary>
    public int turnOnRate;

    /// <summary>
    /// Not simply opposites: isVisible means that switching on has begun, isInvisible that all is
    /// off. Both are false before the first look and after the group was hidden while in view.
    /// </summary>
    [NotCopied] public bool isVisible, isInvisible;

    /// <summary>
    /// Kept so that BecomeInvisible can stop it halfway; otherwise it would go on switching things
    /// on out of view.
    /// </summary>
    private Routine? switchingOn;

    protected abstract int Count { get; }

    protected abstract void Switch(int index, bool on);

    /// <summary>
    /// While this is false, both calls return at once and leave flags and things as they are.
    /// </summary>
    protected virtual bool IsAtWork => parent.ActiveInHierarchy;

    public override void BecomeVisible()
    {
        if (!IsAtWork)
            return;
        isInvisible = false;
        if (isVisible)
            return;
        isVisible = true;
        switchingOn = StartRoutine(RunSwitchingOn());
    }

    public override void BecomeInvisible()
    {
        if (!IsAtWork)
            return;
        switchingOn?.Stop();
        isVisible = false;
        if (isInvisible)
            return;
        // Goes through the whole list, including things that the stopped routine had not reached
        // yet.
        for (var i = 0; i < Count; i++)
            Switch(i, false);
        isInvisible = true;
    }

    /// <summary>Hiding the group ends the switching on: it begins anew when the group comes back.</summary>
    protected override void OnDisabled() => isVisible = false;

    /// <summary>
    /// With a rate of 2, three things come on in frames 0, 2 and 4, counted from the start.
    /// </summary>
    private IEnumerator<Wait> RunSwitchingOn()
    {
        for (var i = 0; i < Count; i++)
        {
            Switch(i, true);
            for (var frames = 0; frames < turnOnRate; frames++)
                yield return Wait.Frame;
        }
    }
}

public sealed class GameObjectGroupActivateRule : StagedCullingRule
{
    public SceneObject[] objectsToHide = [];

    /// <summary>
    /// One object a frame unless set otherwise; Sprite2DActivateRule keeps the default of 0.
    /// </summary>
    public GameObjectGroupActivateRule() => turnOnRate = 1;

    protected override int Count => objectsToHide.Length;

    /// <summary>
    /// With an empty list the rule stays idle and its flags don't change.
    /// </summary>
    protected override bool IsAtWork => base.IsAtWork && Count > 0;

    protected override void Switch(int index, bool on) => objectsToHide[index].Active = on;
}

public sealed class Sprite2DActivateRule : StagedCullingRule
{
    public List<Sprite> allChildsSprite = [];

    protected override int Count => allChildsSprite.Count;

    public override void Initialize(SceneObject parent)
    {
        base.Initialize(parent);
        // Adds to sprites that are already listed. The search runs only here, so sprites created
        // later are not taken in.
        allChildsSprite.AddRange(AllUnderParent<Sprite>());
    }

    /// <summary>
    /// Switches the sprite alone; its object stays active and its other behaviours run on.
    /// </summary>
    protected override void Switch(int index, bool on) => allChildsSprite[index].Enabled = on;
}

/// <summary>
/// Overwrites the colour of its sprites at every look, so a colour set elsewhere lasts only until
/// the next one. Both colours are white until set.
/// </summary>
public sealed class ChangeColorRule : OcllusionCullingRule
{
    public Color visibleColor = Color.White, invisibleColor = Color.White;
    public List<Sprite> allChildsSprite = [];

    public override void Initialize(SceneObject parent)
    {
        base.Initialize(parent);
        allChildsSprite.AddRange(AllUnderParent<Sprite>());
    }

    public override void BecomeVisible() => Paint(visibleColor);

    public override void BecomeInvisible() => Paint(invisibleColor);

    private void Paint(Color color)
    {
        foreach (var sprite in allChildsSprite)
            sprite.Color = color;
    }
}

/// <summary>Lets movements rest that nobody sees.</summary>
public sealed class AnimatorActivateRule : OcllusionCullingRule
{
    public List<Animator> allAnimators = [];

    public override void Initialize(SceneObject parent)
    {
        base.Initialize(parent);
        allAnimators.AddRange(AllUnderParent<Animator>());
    }

    public override void BecomeVisible() => allAnimators.ForEach(static animator => animator.Enabled = true);

    public override void BecomeInvisible() => allAnimators.ForEach(static animator => animator.Enabled = false);
}

public sealed class PanelAlphaActiveRule : OcllusionCullingRule
{
    public Panel? panel;

    public override void Initialize(SceneObject parent)
    {
        base.Initialize(parent);
        panel ??= parent.Find<Panel>();
    }

    public override void BecomeVisible() => Fade(1);

    public override void BecomeInvisible() => Fade(0);

    /// <summary>
    /// Only the alpha changes, so the panel's object stays active while unseen. Without a panel,
    /// set or found, nothing happens.
    /// </summary>
    private void Fade(float alpha)
    {
        if (panel is not null)
            panel.Alpha = alpha;
    }
}
