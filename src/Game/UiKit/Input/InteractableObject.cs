/*
 * Lets a decoration answer taps and rest while it is out of view. A press goes through Interact to
 * the handler for the decoration's type; apart from the two toggles, these run as routines. They
 * switch the collider off while they run, so it serves as the lock against a second tap. A host
 * and its child are two such objects that refer to each other and work through each other's
 * colliders and the host's isStayWithHost. Apart from taps, OnUpdate checks visibility each frame
 * and switches animator and sprites to match.
 */
using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>What a decoration does when it is tapped.</summary>
public enum InteractType
{
    ToggleOnOff, ToggleHold_Animation, Random_Animation, Random_Tween, Linear,

    /// <summary>Lets its child pop out.</summary>
    Host_Special,

    /// <summary>Can be tapped while it is out, and bursts.</summary>
    Child_Special,
    None,
}

/// <summary>
/// A decoration of a map that answers taps. Out of the main camera's view it neither draws nor moves. Its sprites stand
/// directly below it.
/// </summary>
public sealed class InteractableObject : Behaviour, IPressed
{
    private const float BurstSeconds = 0.05f;

    public SceneObject? mainObject;
    /// <summary>
    /// Keeps this value if there are no sprites to check.
    /// </summary>
    [NotCopied] public bool isVisible = true;
    [NotCopied] public List<Sprite> allSprites = [];
    [NotCopied] public BoxCollider boxCollider;

    /// <summary>The map, which drags on this decoration scroll too.</summary>
    public ScrollView? _scrollView;
    public InteractType type = InteractType.None;

    public Tween tween;
    public bool isToggleOn = true;

    public Animator toggle_Hold_Animator;
    public bool isToggleHoldOn;

    public Animator random_Animator;
    public string[] random_AnimationClipNames = [];
    public Tween[] random_Tween = [];

    public Animator linear_Animator;
    public string[] linear_AnimationClipNames = [];
    /// <summary>
    /// Index of the clip that the next tap plays.
    /// </summary>
    [NotCopied] public int linear_Counter;

    /// <summary>
    /// A host needs the first of these set, a child the second.
    /// </summary>
    public InteractableObject child_Object_Ref, host_Object_Ref;

    /// <summary>Brings a child out of its host.</summary>
    public Tween child_TweenObject;
    public SceneObject child_Object, child_Effect;
    /// <summary>
    /// Read on the host: true tells its running routine that the child has been tapped or sent
    /// back.
    /// </summary>
    [NotCopied] public bool isStayWithHost;
    [NotCopied] public Camera? m_Camera;

    /// <summary>
    /// OnEnabled leaves the collider alone until Start has fetched it.
    /// </summary>
    private bool isSetUp;

    /// <summary>
    /// Null for the types that have no animator, which Switch takes as nothing to do.
    /// </summary>
    private Animator? OwnAnimator => type switch
    {
        InteractType.ToggleHold_Animation => toggle_Hold_Animator,
        InteractType.Random_Animation => random_Animator,
        InteractType.Linear => linear_Animator,
        _ => null,
    };

    protected override void Start()
    {
        // Without a camera of that tag, sprites count as visible.
        m_Camera = Finder.Tagged("MainCamera")?.Find<Camera>();
        boxCollider = Object.Get<BoxCollider>();
        if (mainObject is not null)
            allSprites = [.. mainObject.AllInChildren<Sprite>()];
        // A view found by its tag goes before the one set on the field.
        _scrollView = Finder.Tagged("One")?.Find<ScrollView>() ?? _scrollView;
        if (_scrollView is not null && Object.Find<DragScroll>() is { } drag)
            drag.View = _scrollView;
        isSetUp = true;
        // Comes after the collider was fetched, because GoBack switches it off.
        if (type == InteractType.Child_Special)
            GoBack();
    }

    protected override void OnEnabled()
    {
        // Paired with the removal in OnDisabled; without that, a decoration shown again would be
        // updated twice a frame.
        if (InteractableEvent.Instance is { } frames)
            frames.interactableUpdateEvent += OnUpdate;
        // Hiding it broke off what it was doing.
        if (!isSetUp)
            return;
        // A routine that was broken off didn't get to restore the collider, so it is done here. A
        // child goes back into its host instead and stays untappable.
        if (type == InteractType.Child_Special)
            GoBack();
        else
            boxCollider.Enabled = true;
    }

    protected override void OnDisabled()
    {
        if (InteractableEvent.Instance is { } frames)
            frames.interactableUpdateEvent -= OnUpdate;
    }

    public void OnPress(bool isPressed)
    {
        if (isPressed)
            Interact();
    }

    public void Interact()
    {
        switch (type)
        {
            case InteractType.ToggleOnOff: ToggleObject(); break;
            case InteractType.ToggleHold_Animation: PlayToggleHoldAnimation(); break;
            case InteractType.Random_Animation: PlayRandomAnimation(); break;
            case InteractType.Random_Tween: PlayRandomTween(); break;
            case InteractType.Linear: PlayLinearAnimation(); break;
            case InteractType.Host_Special: ToggleHost(); break;
            case InteractType.Child_Special: ToggleChild(); break;
        }
    }

    private void ToggleObject()
    {
        // The flag tells the state before the tap: while on, the tween plays backward to off.
        tween.Play(backward: isToggleOn);
        isToggleOn = !isToggleOn;
    }

    private void PlayToggleHoldAnimation()
    {
        // True means that the animation is stopped. From the default false, the first tap sets the
        // speed to 0 and the second back to 1.
        toggle_Hold_Animator.Speed = isToggleHoldOn ? 1 : 0;
        isToggleHoldOn = !isToggleHoldOn;
    }

    private void PlayRandomAnimation() => StartRoutine(RunRandomAnimation());

    private void PlayRandomTween() => StartRoutine(RunRandomTween());

    private void PlayLinearAnimation() => StartRoutine(RunLinearAnimation());

    private void ToggleHost() => StartRoutine(RunToggleHost());

    private void ToggleChild() => StartRoutine(RunToggleChild());

    private IEnumerator<Wait> RunRandomAnimation() => RunAnimation(random_Animator, GameRandom.Pick(random_AnimationClipNames));

    private IEnumerator<Wait> RunLinearAnimation()
    {
        // The counter moves on after the clip has ended, so one that is broken off comes again at
        // the next tap. Three names play as 0, 1, 2, 0; there must be at least one.
        yield return Wait.For(RunAnimation(linear_Animator, linear_AnimationClipNames[linear_Counter]));
        linear_Counter = (linear_Counter + 1) % linear_AnimationClipNames.Length;
    }

    private IEnumerator<Wait> RunAnimation(Animator animator, string state)
    {
        boxCollider.Enabled = false;
        animator.Play(state, 0);
        // Gives the animator a frame to enter the new state, whose length is read next.
        yield return Wait.Frame;
        yield return animator.Current.Length;
        boxCollider.Enabled = true;
    }

    private IEnumerator<Wait> RunRandomTween()
    {
        boxCollider.Enabled = false;
        var picked = GameRandom.Pick(random_Tween);
        picked.Forward();
        yield return picked.Duration;
        // Puts the tweened object back to its beginning, ready for the next pick.
        picked.Reset();
        boxCollider.Enabled = true;
    }

    private IEnumerator<Wait> RunToggleHost()
    {
        var child = child_Object_Ref;
        // GoBack left this true; unless it is cleared first, the loop below would end after one
        // frame.
        isStayWithHost = false;
        // Stays off until the child's burst switches it on again.
        boxCollider.Enabled = false;
        child.child_Object.Show();
        child.child_TweenObject.Forward();
        child.boxCollider.Enabled = true;
        for (var time = 0f; time < child.child_TweenObject.Duration; time += GameClock.FrameTime)
        {
            yield return Wait.Frame;
            // The tapped child runs its own burst, so leaving here keeps the host from starting a
            // second one.
            if (isStayWithHost)
                yield break;
        }
        // Nobody tapped the child in time, so it bursts by itself.
        yield return Wait.For(child.RunBursting());
    }

    private IEnumerator<Wait> RunToggleChild()
    {
        // There is no yield in this method, so these two steps happen at the tap itself, before
        // the burst begins as a routine.
        host_Object_Ref.isStayWithHost = true;
        child_TweenObject.Stop();
        return RunBursting();
    }

    private IEnumerator<Wait> RunBursting()
    {
        // Off at once, so that a bursting child can't be tapped again.
        boxCollider.Enabled = false;
        child_Object.Hide();
        child_Effect.Show();
        yield return BurstSeconds;
        GoBack();
        // The host can be tapped again once the child is back inside.
        host_Object_Ref.boxCollider.Enabled = true;
    }

    /// <summary>Into its host, where it can't be tapped.</summary>
    private void GoBack()
    {
        child_Effect.Hide();
        child_Object.Hide();
        child_TweenObject.Reset();
        boxCollider.Enabled = false;
        host_Object_Ref.isStayWithHost = true;
    }

    /// <summary>Each frame, through the scene's <see cref="InteractableEvent"/>.</summary>
    public void OnUpdate()
    {
        // Must come first, since the switching below goes by its result.
        CheckAllSpriteStatus();
        if (isVisible)
        {
            EnableAnimator();
            EnableAllSprites();
        }
        else
        {
            // Switches off the parts but not this behaviour, which goes on checking and can bring
            // them back.
            DisableAnimator();
            DisableAllSprites();
        }
    }

    public void CheckAllSpriteStatus()
    {
        // The single equals sign is meant: it stores each result and stops at the first visible
        // sprite. If none is visible, the last result, false, remains.
        foreach (var sprite in allSprites)
            if (isVisible = IsVisibleToCamera(sprite))
                return;
    }

    public void EnableAnimator() => Switch(OwnAnimator, true);

    public void DisableAnimator() => Switch(OwnAnimator, false);

    public void EnableAllSprites() => SwitchSprites(true);

    public void DisableAllSprites() => SwitchSprites(false);

    /// <summary>At least one of its corners is.</summary>
    public bool IsVisibleToCamera(Sprite sprite)
    {
        if (m_Camera is null)
            return true;
        // Half the size, measured from the sprite's middle: one of 200 by 100 at (10, 0) has its
        // corners at x -90 and 110, y -50 and 50.
        var (x, y) = (sprite.Width / 2f, sprite.Height / 2f);
        return IsSeen(-x, y) || IsSeen(x, y) || IsSeen(-x, -y) || IsSeen(x, -y);

        // The corner is in this object's own space, which holds because the sprites stand directly
        // below it.
        bool IsSeen(float x, float y) => checkPosition(m_Camera.ToViewport(Object.ToWorld(sprite.Object.LocalPosition + new Vector3(x, y, 0))));
    }

    /// <summary>
    /// The view runs from 0 to 1 both ways with its edges included; a negative depth is refused.
    /// </summary>
    public bool checkPosition(Vector3 pos) => pos is { X: >= 0 and <= 1, Y: >= 0 and <= 1, Z: >= 0 };

    private static void Switch(Component? part, bool on)
    {
        if (part is not null)
            part.Enabled = on;
    }

    private void SwitchSprites(bool on)
    {
        foreach (var sprite in allSprites)
            sprite.Enabled = on;
    }
}
