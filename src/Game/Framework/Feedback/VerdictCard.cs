using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Framework;

/// <summary>
/// The word after an answer, with a friend who says it. Where the game's own hero or the child's Zivorero stands in the friend's place,
/// on either side, the friend stays away and the card leaves the hero in sight. The friend looks like a Zivorero, so he also stays away
/// while the child's own is anywhere in sight.
/// </summary>
sealed class VerdictCard : Behaviour
{
    public const float CardX = 130, FriendX = -350;

    /// <summary>Where the friend stands, in stage units.</summary>
    private static readonly Area FriendPlace = new(FriendX - 150, -880, FriendX + 150, -460);

    /// <summary>
    /// The part of a figure that must lie in the friend's place to take it: a little when the card comes, more while it
    /// is there.
    /// </summary>
    private const float Elbow = 0.15f, Third = 0.3f;

    public SceneObject friend, card;

    protected override void OnEnabled()
    {
        var (left, right) = (FriendPlace, FriendPlace with { Left = -FriendPlace.Right, Right = -FriendPlace.Left });
        var (isLeftTaken, isRightTaken) = (IsTaken(left, Elbow), IsTaken(right, Elbow));
        friend.Active = !isLeftTaken && !isRightTaken && !Finder.All<TolvikMulti_ZivoreroParts>().Any(own => own.body.CanBeSeen);
        card.X = isRightTaken && !isLeftTaken ? -CardX : CardX;
    }

    /// <summary>The friend makes room for a hero who comes back to his place while the card is still there.</summary>
    protected override void Update()
    {
        if (friend.Active && IsTaken(FriendPlace, Third))
            friend.Hide();
    }

    private static bool IsTaken(Area place, float share) =>
        Finder.All<Hero>().Select(hero => hero.figure.Object.Get<Sprite>())
            .Concat(Finder.All<TolvikMulti_ZivoreroParts>().Select(own => own.body))
            .Any(figure => IsSeenIn(place, figure, share));

    private static bool IsSeenIn(Area place, Sprite figure, float share)
    {
        var area = figure.LocalArea;
        var (low, high) = (figure.Object.OnStage(new(area.Left, area.Bottom)), figure.Object.OnStage(new(area.Right, area.Top)));
        var all = new Area(Math.Min(low.X, high.X), low.Y, Math.Max(low.X, high.X), high.Y);
        var common = all.Cut(place);
        return figure.CanBeSeen && !common.IsEmpty && common.Width * common.Height > share * all.Width * all.Height;
    }
}
