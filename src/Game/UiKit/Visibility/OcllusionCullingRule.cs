using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>The top of a group whose things come and go together with the camera's view.</summary>
public interface ICullingGroup;

/// <summary>
/// What becomes of a group when it enters or leaves the camera's view. Both calls come at every update, so they must be
/// cheap when nothing has changed.
/// </summary>
public abstract class OcllusionCullingRule : Behaviour
{
    [NotCopied] public SceneObject parent;

    /// <summary>Once, with the object that carries the group.</summary>
    public virtual void Initialize(SceneObject parent) => this.parent = parent;

    public virtual void BecomeVisible() { }

    public virtual void BecomeInvisible() { }

    /// <summary>The parent and everything below it, hidden things included, up to where another group begins.</summary>
    protected List<SceneObject> GetChildsUnderParent()
    {
        var found = new List<SceneObject>();
        Add(parent);
        return found;

        void Add(SceneObject thing)
        {
            found.Add(thing);
            foreach (var child in thing.Children)
                if (!child.Has<ICullingGroup>())
                    Add(child);
        }
    }

    /// <summary>The group's components of a kind.</summary>
    protected IEnumerable<T> AllUnderParent<T>() where T : class => GetChildsUnderParent().SelectMany(thing => thing.All<T>());
}
