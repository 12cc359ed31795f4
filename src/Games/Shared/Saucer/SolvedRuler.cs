using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>The ruler once more, on the panel after a wrong answer: a small saucer flies along it and says where it is.</summary>
public sealed class SolvedRuler : Behaviour
{
    public NumberLine ruler;
    public SceneObject saucer, tick;
    public Label count;

    public void Show(LineScale scale, int numberEvery)
    {
        ruler.Show(scale, numberEvery);
        tick.Hide();
        StepTo(0, atOnce: true);
    }

    public void StepTo(int mark, bool atOnce = false)
    {
        saucer.GlideTo(saucer.LocalPosition with { X = ruler.XOf(mark) }, atOnce);
        count.ShowSum(ruler.Scale.ValueAt(mark));
        ruler.Trace(mark);
    }
}
