using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.DiningCar;

/// <summary>The same food and guests with the right cuts and, for who has cut well, one share and the sum.</summary>
public sealed class SolvedFood : Behaviour
{
    public const int GuestHeight = 240;

    public FoodBoard board;

    /// <summary>The guests, in the order of <see cref="FoodArt.Guests"/>.</summary>
    public SceneObject[] guests = [];
    public Label sum;
    public SceneObject tick;

    public void Show(FoodShare share, int kind, IReadOnlyList<int> seated, bool withShare)
    {
        const float lower = -70, room = 768, widest = 160, belowBoard = 126;
        board.Lay(share, kind);
        board.Cut(share.Guests - 1);
        board.Mark(withShare ? 1 : 0);
        foreach (var guest in guests)
            guest.Hide();
        var apart = Math.Min(widest, room / seated.Count);
        var size = apart / widest;
        foreach (var (i, guest) in seated.Index())
        {
            guests[guest].Show();
            guests[guest].LocalPosition = new((i - (seated.Count - 1) / 2f) * apart, belowBoard + size * GuestHeight / 2, 0);
            guests[guest].LocalScale = new(size);
        }
        sum.ShowSum(withShare ? share.Question : "", $"{share.Share}");
        tick.Active = withShare;
        Object.LocalPosition = new(0, withShare ? 0 : lower, 0);
    }
}
