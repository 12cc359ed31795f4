using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.ThemePark;

/// <summary>The chosen wagon once more, on the panel after a wrong answer: its toys appear one by one and are counted.</summary>
public sealed class SolvedWagon : Behaviour
{
    public Wagon wagon;
    public Toy[] toys;
    public Tally tally;
    public Label count;
    public SceneObject tick;

    public void Show(Wagon chosen, Load load)
    {
        tally.Clear();
        tick.Hide();
        count.ShowSum(0);
        wagon.body.Picture = chosen.body.Picture;
        wagon.Empty(chosen.Takes, load);
        foreach (var toy in toys)
            toy.Object.Hide();
        foreach (var (toy, model) in toys.Zip(chosen.Toys))
        {
            toy.Become(model.Kind);
            toy.Object.LocalPosition = wagon.Take(toy);
            toy.Object.LocalScale = new(wagon.ToyScale);
        }
    }

    public IEnumerator<Wait> RunCounting(float secondsEach)
    {
        foreach (var toy in wagon.Toys)
        {
            toy.Object.Show();
            toy.face.Object.Pop();
            tally.Add(toy.countable.badge);
            count.ShowSum(tally.Count);
            yield return secondsEach;
        }
        tick.Show();
        yield return Feel.GlideTime;
    }
}
