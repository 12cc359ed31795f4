using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade5.PizzaSlicer;

/// <summary>Comes to the table, greets the guests and goes back to the oven.</summary>
public sealed class Chef : Behaviour
{
    private const float Away = 900, WayTime = 0.6f, WholeTime = 3.75f, GreetingTime = 0.5f;

    public Hero hero;

    public IEnumerator<Wait> Enter()
    {
        Object.LocalPosition = new(-Away, 0, 0);
        Object.Show();
        yield return Object.MoveTo(0, 0, WayTime, Ease.Out);
        yield return GreetingTime;
        Shared.Feel.Hear(Resources.Sound("slicer-hello"));
        hero.Answer(true);
        yield return WholeTime - GreetingTime - 2 * WayTime;
        yield return Object.MoveTo(-Away, 0, WayTime, Ease.In);
        Object.Hide();
    }
}
