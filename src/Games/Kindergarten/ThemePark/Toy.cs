using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.ThemePark;

/// <summary>One toy of the pool. Its own object is moved and sized; its face takes the tap that counts it.</summary>
public sealed class Toy : Behaviour
{
    public const int Size = 180;

    public Sprite face;
    public Countable countable;

    [NotCopied] public ToyKind Kind { get; private set; }

    public bool TakesTaps
    {
        set => face.Object.Get<BoxCollider>().Enabled = value;
    }

    public void Become(ToyKind kind)
    {
        (Kind, face.Alpha, TakesTaps) = (kind, 1, false);
        Feel(Mood.Happy);
    }

    public void Feel(Mood mood) => face.Picture = ParkArt.Toy(Kind, mood);
}
