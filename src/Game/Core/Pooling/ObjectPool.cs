using Tolvik.Engine;

namespace QK.PoolingSystem;

/// <summary>The copies of one template. The one returned last is used first.</summary>
public sealed class ObjectPool : Behaviour
{
    private const string RootName = "PoolingSystem";

    private readonly List<Poolable> availableObjects = [];
    private Poolable template;
    private int count;

    public static ObjectPool GetPool(Poolable template)
    {
        var pool = new SceneObject(template.Name + " Pool", Finder.Named(RootName) ?? new SceneObject(RootName)).Add<ObjectPool>();
        pool.template = template;
        return pool;
    }

    public Poolable GetObject()
    {
        if (availableObjects.Count > 0)
        {
            var last = availableObjects[^1];
            availableObjects.RemoveAt(availableObjects.Count - 1);
            last.Object.Show();
            return last;
        }
        var copy = template.Object.Copy(Object);
        copy.Name += " " + ++count;
        var poolable = copy.Find<Poolable>()!;
        poolable.Pool = this;
        return poolable;
    }

    public void Add(Poolable copy)
    {
        copy.Object.SetParent(Object, Keep.Local);
        copy.Object.Hide();
        availableObjects.Add(copy);
    }
}

/// <summary>A behaviour whose object is used again and again: the template lends out copies of itself.</summary>
public abstract class Poolable : Behaviour
{
    private ObjectPool? poolInstanceForPrefab;

    /// <summary>Where a copy belongs; null on a template.</summary>
    [NotCopied]
    public ObjectPool? Pool { get; internal set; }

    private ObjectPool Lender
    {
        get
        {
            if (!poolInstanceForPrefab.Exists())
                poolInstanceForPrefab = ObjectPool.GetPool(this);
            return poolInstanceForPrefab;
        }
    }

    /// <exception cref="InvalidCastException">The template carries no <typeparamref name="T"/>.</exception>
    public T GetPoolableInstance<T>() where T : Poolable => (T)Lender.GetObject();

    public T GetPoolableInstance<T>(SceneObject parent, bool worldPositionStays = true) where T : Poolable
    {
        var copy = GetPoolableInstance<T>();
        copy.Object.SetParent(parent, worldPositionStays ? Keep.World : Keep.Local);
        return copy;
    }

    /// <summary>Gives a copy back; one without a pool goes for good.</summary>
    public void ReturnToPool()
    {
        if (Pool.Exists())
            Pool.Add(this);
        else
            Object.Destroy();
    }

    /// <summary>Ends the template's pool with all copies that lie in it.</summary>
    public void ClearPool()
    {
        if (poolInstanceForPrefab.Exists())
            poolInstanceForPrefab.Object.Destroy();
        poolInstanceForPrefab = null;
    }
}
