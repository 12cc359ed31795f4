using Tolvik.Engine;

namespace Tolvik.Games.Grade1.SpyDrop;

/// <summary>The right answer as a picture: numbered cases fill the way from the agent down to the plans.</summary>
public sealed class MeasuredDrop : Behaviour
{
    public const float AgentHeight = 170;

    /// <summary>Seconds from one case to the next, while a child counts along.</summary>
    public const float Beat = 0.15f;

    private const float Room = 630, LargestScale = 1.1f;

    public CountedCases counted;
    public Sprite plans;

    /// <summary>Leaves room for so many cases between agent and plans, and fits all into the picture.</summary>
    public void Span(int count)
    {
        var drop = count * SpyDropArt.CaseLength;
        plans.At(0, -drop - plans.Height / 2f);
        var scale = Math.Min(LargestScale, Room / (AgentHeight + drop + plans.Height));
        this.Scaled(scale).At(Object.X, (drop + plans.Height - AgentHeight) / 2 * scale);
    }
}
