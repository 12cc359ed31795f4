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
    public SceneObject[] fruits;
    public Label[] labels;
    public Label sum;
    public SceneObject tick;

    /// <summary>Nothing is eaten yet.</summary>
    public void Show(Meal meal)
    {
        (start.Text, target.Text) = ($"{meal.Start}", $"{meal.Target}");
        sum.ShowSum(meal.Riddle);
        foreach (var (i, fruit) in fruits.Index())
        {
            fruit.Hide();
            if (i >= meal.Multipliers.Count)
                continue;
            fruit.LocalPosition = fruit.LocalPosition with { X = meal.TakesTwo ? Middle + (2 * i - 1) * Apart : Middle };
            labels[i].ShowSum($"x{meal.Multipliers[i]}");
        }
        grown.Hide();
        tick.Hide();
    }

    public IEnumerator<Wait> RunProof(Meal meal)
    {
        for (var i = 0; i < meal.Multipliers.Count; i++)
        {
            fruits[i].Show();
            Feel.Hear(Resources.Sound("bite"));
            yield return StepTime;
        }
        grown.Show();
        sum.ShowSum(meal.Solution);
        tick.Show();
    }
}
