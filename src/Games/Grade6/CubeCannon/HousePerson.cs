using Tolvik.Engine;

namespace Tolvik.Games.Grade6.CubeCannon;

/// <summary>A house with a face. It hops for a tower that stands, and shakes its roof over one that fell.</summary>
public sealed class HousePerson : Behaviour
{
    public const string Null = "Null", Yay = "Building_Yay", Nay = "Building_Nay";

    public Animator face;

    public void Rest() => face.Play(Null);

    public void Answer(bool isRight) => face.Play(isRight ? Yay : Nay);
}
