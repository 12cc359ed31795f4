namespace Tolvik.Stage;

/// <summary>
/// Checks the layout of a game that is played, at each open question and each panel with the right answer, and keeps the first
/// finding of each kind and object.
/// </summary>
public sealed class LayoutWatch(PlayStage stage)
{
    private readonly Dictionary<string, string> faults = [];

    public IEnumerable<string> Faults => faults.Values;

    /// <summary>Takes the moments of a playthrough.</summary>
    public void Hear(string moment)
    {
        var isQuestion = moment.StartsWith("question", StringComparison.Ordinal);
        if (!isQuestion && moment is not ("tutorial" or "right answer"))
            return;
        foreach (var fault in stage.LayoutFaults(withTargets: isQuestion))
            faults.TryAdd(string.Join(':', fault.Split(':', '"').Take(2)), $"{fault}, at {moment}");
    }
}
