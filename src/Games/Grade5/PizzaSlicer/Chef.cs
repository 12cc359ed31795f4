using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.PizzaSlicer;

/// <summary>Comes to the table, greets the guests, tosses the dough until it is as wide as a pizza, and goes back to the oven.</summary>
public sealed class Chef : Behaviour
{
    private const float Away = 900, WayTime = 0.6f, WholeTime = 3.75f, GreetingTime = 0.75f;

    /// <summary>The dough in his hands, how high it flies, and how much wider it comes down.</summary>
    private const float Hands = -535, Height = 560, FirstWidth = 0.45f, Growth = 0.2f;

    private const int Tosses = 2;

    public Hero hero;
    public SceneObject dough;

    public IEnumerator<Wait> Enter()
    {
        const float toss = (WholeTime - WayTime - GreetingTime) / Tosses;
        Object.LocalPosition = new(-Away, 0, 0);
        (dough.LocalPosition, dough.LocalScale) = (new(0, Hands, 0), new(FirstWidth));
        Object.Show();
        yield return Object.MoveTo(0, 0, WayTime, Ease.Out);
        Feel.Hear("slicer-hello");
        yield return GreetingTime;
        for (var i = 1; i <= Tosses; i++)
        {
            hero.Answer(true);
            dough.ScaleTo(FirstWidth + i * Growth, toss);
            yield return dough.MoveTo(0, Hands + Height, toss / 2, Ease.Out);
            yield return dough.MoveTo(0, Hands, toss / 2, Ease.In);
            Feel.Hear("slicer-squish");
        }
    }

    public IEnumerator<Wait> Leave()
    {
        yield return Object.MoveTo(-Away, 0, WayTime, Ease.In);
        Object.Hide();
    }
}
