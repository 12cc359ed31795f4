using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.MatchingMachine;

/// <summary>After a mistake: A and B again, what differs between them, and its word.</summary>
public sealed class SolvedExperiment : Behaviour
{
    public Bench bench;

    /// <summary>In the order of <see cref="Measures.All"/>.</summary>
    public SceneObject[] words;

    public void Show(Experiment experiment)
    {
        bench.Explain(experiment);
        foreach (var measure in Measures.All)
            words[(int)measure].Active = measure == experiment.Measure;
    }
}
