namespace Tolvik.Stage;

/// <summary>Checks the layout at each open question of a game that is played, and keeps the first finding of each kind and object.</summary>
public sealed class LayoutWatch(PlayStage stage)
{
    private readonly Dictionary<string, string> faults = [];

    public IEnumerable<string> Faults => faults.Values;

    /// <summary>Takes the moments of a playthrough.</summary>
    public void Hear(string moment)
    {
        if (moment != "tutorial" && !moment.StartsWith("question", StringComparison.Ordinal))
            return;
        foreach (var fault in stage.LayoutFaults(withTargets: moment != "tutorial"))
            faults.TryAdd(string.Join(':', fault.Split(':', '"').Take(2)), $"{fault}, at {moment}");
    }
}
