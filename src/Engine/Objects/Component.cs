namespace Tolvik.Engine;

/// <summary>Something that an object carries: a label, a tween, a game's own behaviour.</summary>
public abstract class Component
{
    private bool enabled = true;

    /// <summary>The object that carries this. A component made without one stands on a loose object that does nothing.</summary>
    [NotCopied]
    public SceneObject Object
    {
        get => field ??= SceneObject.Loose(this);
        internal set;
    }

    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value)
                return;
            enabled = value;
            EnabledChanged();
            if (HasObject)
                Lifecycle.Refresh(this);
        }
    }

    /// <summary>Enabled on an object that is active in the hierarchy.</summary>
    public bool ActiveAndEnabled => enabled && HasObject && !Destroyed && Object.ActiveInHierarchy;

    /// <summary>True once it is gone for good; ask with <see cref="Existence.Exists(Component?)"/>.</summary>
    [NotCopied]
    public bool Destroyed { get; internal set; }

    [NotCopied]
    internal bool HasObject { get; set; }

    [NotCopied]
    internal bool IsCreated { get; set; }

    /// <summary>Between its enabled and its disabled handler.</summary>
    [NotCopied]
    internal bool IsLive { get; set; }

    public string Name => Object.Name;

    public void Destroy() => Lifecycle.Condemn(this);

    /// <summary>For parts whose flag changes all the time: they stay in the frame's lists, which look at the flag themselves.</summary>
    internal virtual bool ListedWhenDisabled => false;

    /// <summary>For the engine's own parts: called right after <see cref="Enabled"/> changed, also on a hidden object.</summary>
    internal virtual void EnabledChanged() { }

    /// <summary>Once, when the object is whole and first active. All creations of a scene come before any start.</summary>
    protected internal virtual void OnCreated() { }

    /// <summary>After creation and at each re-activation.</summary>
    protected internal virtual void OnEnabled() { }

    /// <summary>When this or an ancestor is hidden or disabled, and before destruction.</summary>
    protected internal virtual void OnDisabled() { }

    protected internal virtual void OnDestroyed() { }

    public override string ToString() => $"{GetType().Name} on {(HasObject ? Object.Name : "nothing")}";
}

/// <summary>Keeps a field out of copies: what belongs to this one object at this moment.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class NotCopiedAttribute : Attribute;

/// <summary>Takes a field of a game's behaviour that isn't public into copies.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class CopiedAttribute : Attribute;
