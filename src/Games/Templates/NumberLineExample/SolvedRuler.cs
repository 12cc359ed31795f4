using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.TemplateGames.NumberLineExample;

/// <summary>The ruler once more, on the panel after a wrong answer: a small saucer flies along it and counts its steps.</summary>
public sealed class SolvedRuler : Behaviour
{
    public NumberLine ruler;
    public SceneObject saucer, tick;
    public Label count;

    public void Show(Rescue rescue)
    {
        ruler.Show(new(0, rescue.Total), rescue.NumberEvery);
        tick.Hide();
        StepTo(0, atOnce: true);
    }

    public void StepTo(int mark, bool atOnce = false)
    {
        saucer.GlideTo(saucer.LocalPosition with { X = ruler.XOf(mark) }, atOnce);
        count.ShowSum(mark);
    }
}
