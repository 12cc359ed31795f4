using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.SpaceHighway;

/// <summary>Keeps the chosen sign in sight between the two ships when the wheel has gone.</summary>
public sealed class Signpost : Behaviour
{
    public const string Wrong = "Wrong";

    public Sprite left, sign, right;

    public void Show(Livery livery, Relation chosen)
    {
        (left.Picture, sign.Picture, right.Picture) = (livery.Of(livery.Left), HighwayArt.Sign(chosen), livery.Of(livery.Right));
        Object.Show();
    }

    public void Shake() => Object.Get<Animator>().Play(Wrong);
}
