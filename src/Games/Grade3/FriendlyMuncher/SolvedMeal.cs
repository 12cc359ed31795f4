using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.FriendlyMuncher;

/// <summary>After a mistake: the muncher, the foods that it needed, and what it would have become.</summary>
public sealed class SolvedMeal : Behaviour
{
    public const float StepTime = 0.4f;

    private const float Middle = -15, Apart = 72;

    public Label start, target;
    public SceneObject grown;

    /// <summary>One for each plate, as on the stage.</summary>
    public SceneObject[] fruits;
    public Label[] labels;
    public Label sum;
    public SceneObject tick;

    private Meal meal = new(1, 1);
    private int[] right = [];

    /// <summary>Shows the muncher before its meal.</summary>
    public void Show(Meal asked, Food[] served)
    {
        meal = asked;
        // Two right foods may be alike: then the second is the last of them.
        right = [Array.FindIndex(served, food => food.Multiplier == meal.First)];
        if (meal.TakesTwo)
            right = [.. right, Array.FindLastIndex(served, food => food.Multiplier == meal.Second)];
        (start.Text, target.Text) = ($"{meal.Start}", $"{meal.Target}");
        sum.ShowSum(meal.Riddle);
        foreach (var fruit in fruits)
            fruit.Hide();
        foreach (var (i, plate) in right.Index())
        {
            fruits[plate].X = Middle + (2 * i - right.Length + 1) * Apart;
            labels[plate].ShowSum($"x{meal.Multipliers[i]}");
        }
        grown.Hide();
        tick.Hide();
    }

    public IEnumerator<Wait> RunProof()
    {
        foreach (var plate in right)
        {
            fruits[plate].Show();
            Feel.Hear("bite");
            yield return StepTime;
        }
        grown.Show();
        sum.ShowSum(meal.Solution);
        tick.Show();
    }
}
