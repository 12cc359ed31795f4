using Tolvik.Engine;

namespace Tolvik.Games.Grade2.SandBuilder;

/// <summary>What the sand is for: each load that is right adds a part, and what is still missing shows in outline.</summary>
public sealed class BuildingSite : Behaviour
{
    public Sprite building;
    public ParticleSystem stars;
    public Func<int, Picture> picture;

    /// <summary>Seconds in which it hops to the middle, to be admired there.</summary>
    public const float Hop = 0.35f;

    private int parts;

    public void Grow()
    {
        parts = Math.Min(parts + 1, BuildingArt.Parts);
        building.Object.Get<Animator>().Play("Grow", 0);
        After(Hop, () =>
        {
            building.Picture = picture(parts);
            stars.Object.Replay();
        });
    }
}
