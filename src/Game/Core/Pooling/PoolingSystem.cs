using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Game.Core;

/// <summary>
/// Lends out copies of a scene's templates, by group, and takes them back, so that play itself makes as few objects as
/// possible. A returned copy is free again from the end of the frame on.
/// </summary>
public sealed class PoolingSystem : Behaviour
{
    [CopiedWithOwner]
    public sealed class PoolingObjectData
    {
        public string groupID = "";
        public SceneObject originalObject;
        public int initialAmount;
        public SceneObject? container;

        public string GetGroupID() => groupID;
        public SceneObject GetOriginalObject() => originalObject;
        public int GetInitialAmount() => initialAmount;
        public SceneObject? GetContainer() => container;
    }

    private sealed record Group(SceneObject Template, SceneObject? Container)
    {
        public readonly List<SceneObject> Free = [];
        public int Made;
    }

    /// <summary>Where free copies are parked.</summary>
    public static readonly Vector3 FAR_AWAY_POSITION = new(99999, 99999, 0);

    private static readonly Shared<PoolingSystem?> Newest = new(() => null);

    private readonly Dictionary<string, Group> groups = [];
    private bool isApplicationQuitting;

    /// <summary>Whether a copy is shown when it is handed out.</summary>
    public bool isObjectInitiallyActive = true;
    public PoolingObjectData[] poolingObjectDataList = [];

    /// <summary>The pool of the scene.</summary>
    public static PoolingSystem Instance => Newest.Value!;

    protected override void OnCreated()
    {
        Newest.Value = this;
        foreach (var data in poolingObjectDataList)
            if (data.initialAmount < 1)
                Register(data.groupID, data.originalObject, null);
            else
                Create(data.groupID, data.originalObject, data.initialAmount, data.container);
    }

    protected override void OnDestroyed() => isApplicationQuitting = true;

    /// <summary>False when the group is there already; it then stays as it was.</summary>
    public bool Register(string groupID, SceneObject original, SceneObject? container)
    {
        if (groups.TryAdd(groupID, new(original, container)))
            return true;
        GameLog.Warning($"Group ID [ {groupID} ] has already been used to register. Please use another group ID.");
        return false;
    }

    public void Create(string groupID, SceneObject original, int amount, SceneObject? container)
    {
        Register(groupID, original, container);
        Create(groupID, amount);
    }

    /// <summary>Makes more copies ahead of play.</summary>
    public void Create(string groupID, int amount)
    {
        if (Find(groupID) is not { } group)
            return;
        for (var i = 0; i < amount; i++)
        {
            var copy = group.Template.Copy();
            copy.Position = FAR_AWAY_POSITION;
            copy.Add<PoolObject>().SetUp(groupID, group.Container);
            group.Free.Add(copy);
            group.Made++;
            copy.Hide();
        }
    }

    /// <summary>Hands out a copy; when none is free, one more is made. Null for a group that nobody registered.</summary>
    public SceneObject? Spawn(string groupID, Vector3 position = default, float angle = 0)
    {
        if (Find(groupID) is not { } group)
            return null;
        if (group.Free.Count == 0)
            Create(groupID, 1);
        var copy = group.Free[0];
        copy.Active = isObjectInitiallyActive;
        var part = copy.Get<PoolObject>();
        part.ResetAll();
        (copy.Position, copy.WorldAngle) = (position, angle);
        part.Process();
        group.Free.RemoveAt(0);
        return copy;
    }

    /// <summary>Takes a copy back.</summary>
    public void Destroy(SceneObject selectedObject)
    {
        if (isApplicationQuitting || !selectedObject.Exists())
            return;
        selectedObject.Get<PoolObject>().Rest();
        selectedObject.Position = FAR_AWAY_POSITION;
        selectedObject.Hide();
        StartRoutine(RunReturning(selectedObject));
    }

    public int GetGroupRemainingAmount(string groupID) => groups.GetValueOrDefault(groupID)?.Free.Count ?? 0;

    public int GetGroupTotalAmount(string groupID) => groups.GetValueOrDefault(groupID)?.Made ?? 0;

    private Group? Find(string groupID)
    {
        if (groups.TryGetValue(groupID, out var group))
            return group;
        GameLog.Warning($"Group ID [ {groupID} ] is not yet registered.");
        return null;
    }

    private IEnumerator<Wait> RunReturning(SceneObject copy)
    {
        yield return Wait.EndOfFrame;
        if (!copy.Exists() || !groups.TryGetValue(copy.Get<PoolObject>().GetGroupID(), out var group))
            yield break;
        copy.SetParent(group.Container, Keep.Local);
        if (!group.Free.Contains(copy))
            group.Free.Add(copy);
    }
}

/// <summary>What the pool adds to each of its copies.</summary>
public sealed class PoolObject : Behaviour
{
    private string groupID = "";
    private bool playOnAwake;
    private ParticleSystem? particles;
    private PoolObject_WaitToDestroy? clock;

    public string GetGroupID() => groupID;

    public bool GetPlayOnAwake() => playOnAwake;

    public void SetUp(string group, SceneObject? container)
    {
        groupID = group;
        Object.SetParent(container, Keep.Local);
        particles = Object.Find<ParticleSystem>();
        if (particles is not null)
            (playOnAwake, particles.PlaysOnEnabled) = (particles.PlaysOnEnabled, false);
        clock = Object.Find<PoolObject_WaitToDestroy>();
    }

    /// <summary>Stands still, whatever it did in its last use.</summary>
    public void ResetAll()
    {
        if (Object.Find<Body>() is { } body)
            (body.Velocity, body.Spin) = (default, 0);
    }

    /// <summary>Starts what begins with each use.</summary>
    public void Process()
    {
        if (playOnAwake)
            particles?.Play();
        clock?.StartThis();
    }

    /// <summary>
    /// Stops the copy's clock. If the copy was given back early, the clock would otherwise take it from its next user.
    /// </summary>
    internal void Rest() => clock?.Cancel(clock.DestroyThis);
}

/// <summary>Put on a template: each copy gives itself back after a while.</summary>
public sealed class PoolObject_WaitToDestroy : Behaviour
{
    /// <summary>In seconds.</summary>
    public float delay;

    public void StartThis() => After(delay, DestroyThis);

    public void DestroyThis() => PoolingSystem.Instance.Destroy(Object);
}
