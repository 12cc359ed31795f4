using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>Those who come together. They stand in one row; when they are many, every second looks over the others' shoulders.</summary>
public static class Crowd
{
    /// <summary>For figures 300 high. More than three are made smaller, so that they fit in 780 units.</summary>
    /// <param name="people">From left to right, around the middle of a group that holds nobody else below them.</param>
    public static void Gather(IReadOnlyList<SceneObject> people)
    {
        const int inOneRow = 5;
        const float room = 780, widest = 220, behind = 115;
        var size = people.Count switch { <= 3 => 1, 4 => 0.88f, _ => 0.7f };
        foreach (var (i, one) in people.Index())
        {
            var isBehind = people.Count > inOneRow && i % 2 == 1;
            var x = (i - (people.Count - 1) / 2f) * Math.Min(widest, room / people.Count);
            one.LocalPosition = new(x, isBehind ? behind : 0, 0);
            one.LocalScale = new(size);
            if (isBehind)
                one.SiblingIndex = 0;
        }
    }
}
