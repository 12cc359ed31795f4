namespace Tolvik.Engine.Tests;

/// <summary>Writes down which handler ran when, with the object's name.</summary>
public class Probe : Behaviour
{
    public static readonly Shared<List<string>> Heard = new(() => []);

    public Action<Probe>? whenCreated;
    public Action<Probe>? whenUpdated;

    protected internal override void OnCreated()
    {
        Note("created");
        whenCreated?.Invoke(this);
    }

    protected internal override void OnEnabled() => Note("enabled");

    protected internal override void Start() => Note("start");

    protected internal override void Update()
    {
        Note("update");
        whenUpdated?.Invoke(this);
    }

    protected internal override void LateUpdate() => Note("late");

    protected internal override void OnDisabled() => Note("disabled");

    protected internal override void OnDestroyed() => Note("destroyed");

    public void Note(string what) => Heard.Value.Add($"{Object.Name} {what}");

    /// <summary>What was heard since the last call.</summary>
    public static string Take()
    {
        var text = string.Join(", ", Heard.Value);
        Heard.Value.Clear();
        return text;
    }
}
