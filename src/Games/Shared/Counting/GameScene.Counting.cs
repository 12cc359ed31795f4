using Tolvik.Engine;

namespace Tolvik.Games.Shared;

public abstract partial class GameScene<T>
{
    /// <summary>Keeps the count of what was tapped, and says it.</summary>
    protected Tally Tally(string name = "tally")
    {
        var tally = Part<Tally>(name);
        (tally.narrator, tally.countSound, tally.takeBackSound) = (Narrator, Resources.Sound("pop"), Resources.Sound("toggle-off"));
        return tally;
    }

    /// <summary>Lets a picture be counted by a tap. Its badge sits at its upper right.</summary>
    protected Countable Countable(Tally tally, Sprite thing)
    {
        const float toCorner = 0.34f;
        Touchable(thing);
        using (Inside(thing))
            return Here.Add(new Countable { tally = tally, badge = CountBadge(thing.Width * toCorner, thing.Height * toCorner) });
    }

    /// <summary>The badge alone, for <c>tally.Add(badge)</c>. Its number can be read down to a size of 70.</summary>
    protected CountBadge CountBadge(float x, float y, int size = 88)
    {
        const int depth = 10;
        var look = Look.Round(Tint.Pink);
        var badge = Part<CountBadge>("count badge", x, y);
        using (Inside(badge))
        using (Inside(badge.disc = Sprite("disc", look.Up(size, size)).Deep(depth).Hidden().Object))
        {
            var (lift, letters) = (look.Lift(size, size), look.Letters(MathF.Round(size * 0.6f)));
            badge.label = Text("number", "", 0, lift, letters, size, size - 2 * (int)MathF.Ceiling(lift)).Deep(depth);
        }
        return badge;
    }
}
