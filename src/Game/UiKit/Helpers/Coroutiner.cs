using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>Runs timed steps for code that has no object of its own. They go on across scenes.</summary>
public static class Coroutiner
{
    public static Routine StartCoroutine(IEnumerator<Wait> iterationResult)
    {
        var runner = new SceneObject("Coroutiner").Add<Runner>();
        SceneLoader.KeepAcrossScenes(runner.Object);
        var routine = runner.StartRoutine(iterationResult);
        runner.StartRoutine(runner.RunUntilOver(routine));
        return routine;
    }

    private sealed class Runner : Behaviour
    {
        public IEnumerator<Wait> RunUntilOver(Routine routine)
        {
            yield return routine;
            Object.Destroy();
        }
    }
}
