using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Framework;

/// <summary>
/// The word after an answer, with a friend who says it. Where the game's own hero stands in the friend's place, on either side,
/// the friend stays away and the card leaves the hero in sight.
/// </summary>
sealed class VerdictCard : Behaviour
{
    public const float CardX = 130, FriendX = -350;

    /// <summary>Where the friend stands, in stage units.</summary>
    private static readonly Area FriendPlace = new(FriendX - 150, -880, FriendX + 150, -460);

    public SceneObject friend, card;

    protected override void OnEnabled()
    {
        var (left, right) = (FriendPlace, FriendPlace with { Left = -FriendPlace.Right, Right = -FriendPlace.Left });
        var (isLeftTaken, isRightTaken) = (IsTaken(left), IsTaken(right));
        friend.Active = !isLeftTaken && !isRightTaken;
        card.LocalPosition = card.LocalPosition with { X = isRightTaken && !isLeftTaken ? -CardX : CardX };
    }

    private static bool IsTaken(Area place) => Finder.All<Hero>().Any(hero => hero.Covers(place));
}
