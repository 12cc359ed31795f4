using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Framework;

/// <summary>
/// The word after an answer, with a friend who says it. Where the game's own hero or the child's Zivorero stands in the friend's place,
/// on either side, the friend stays away and the card leaves the hero in sight. The friend looks like a Zivorero, so he also stays away
/// while the child's own is anywhere in sight.
/// </summary>
public sealed class VerdictCard : Behaviour
{
    public const float CardX = 130, FriendX = -350;

    /// <summary>In the lower third, and clear of the caption along the edge: above them the game shows what the answer led to.</summary>
    public const float LowY = -640;

    /// <summary>How far below that height it reaches.</summary>
    public const float Depth = 130;

    /// <summary>
    /// The part of a figure that must lie in the friend's place to take it: a little when the card comes, more while it
    /// is there.
    /// </summary>
    private const float Elbow = 0.15f, Third = 0.3f;

    public SceneObject friend, card;

    /// <summary>Found once as the card comes, also those that are hidden then.</summary>
    private Sprite[] heroes = [];

    /// <summary>Where the friend stands, in stage units.</summary>
    private Area FriendPlace => new(FriendX - 130, Object.Y - Depth, FriendX + 130, Object.Y + 220);

    protected override void OnEnabled()
    {
        Object.Y = Finder.First<GameManager_Tolvik>()?.verdictY ?? LowY;
        var own = Finder.All<TolvikMulti_ZivoreroParts>(hiddenToo: true).Select(parts => parts.body).ToArray();
        heroes = [.. Finder.All<Hero>(hiddenToo: true).Select(hero => hero.figure.Object.Get<Sprite>()), .. own];
        var (left, right) = (FriendPlace, FriendPlace with { Left = -FriendPlace.Right, Right = -FriendPlace.Left });
        var (isLeftTaken, isRightTaken) = (IsTaken(left, Elbow), IsTaken(right, Elbow));
        friend.Active = !isLeftTaken && !isRightTaken && !own.Any(body => body.CanBeSeen);
        card.X = isRightTaken && !isLeftTaken ? -CardX : CardX;
    }

    /// <summary>The friend makes room for a hero who comes back to his place while the card is still there.</summary>
    protected override void Update()
    {
        if (friend.Active && IsTaken(FriendPlace, Third))
            friend.Hide();
    }

    private bool IsTaken(Area place, float share) => Array.Exists(heroes, figure => IsSeenIn(place, figure, share));

    private static bool IsSeenIn(Area place, Sprite figure, float share)
    {
        var area = figure.LocalArea;
        var (low, high) = (figure.Object.OnStage(new(area.Left, area.Bottom)), figure.Object.OnStage(new(area.Right, area.Top)));
        var all = new Area(Math.Min(low.X, high.X), low.Y, Math.Max(low.X, high.X), high.Y);
        var common = all.Cut(place);
        return figure.CanBeSeen && !common.IsEmpty && common.Width * common.Height > share * all.Width * all.Height;
    }
}
