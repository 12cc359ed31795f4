using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Ungraded.DiningCar;

// Who sits behind the counter, and what they are served.
public sealed partial class GameManager_DedodiduRuzivu
{
    public SceneObject customerGroup;

    /// <summary>The guests, in the order of <see cref="FoodArt.Guests"/>.</summary>
    public Hero[] customerList = [];

    /// <summary>On the counter from left to right, each with a piece on it.</summary>
    public SceneObject[] plates = [];
    public Sprite[] servedPieces = [];

    private int[] seated = [];

    /// <summary>
    /// Each before a plate. When they are many, every second looks over the others' shoulders, as high as the counter still hides his feet.
    /// </summary>
    private void SeatGuests()
    {
        const float outside = 1100, room = 740, widest = 220, belowCounter = 70, behind = 58;
        const int inOneRow = 4;
        seated = [.. GameRandom.Dice.Shuffled(Enumerable.Range(0, customerList.Length)).Take(Asked.Guests)];
        foreach (var piece in servedPieces.Concat(leftPieces))
        {
            piece.Picture = FoodArt.Foods[foodIndex];
            piece.Object.Hide();
        }
        foreach (var guest in customerList)
        {
            guest.Object.Hide();
            // Nobody breathes in step with his neighbour.
            guest.figure.Speed = 0.85f + 0.05f * GameRandom.Range(1, 7);
        }
        var apart = Math.Min(widest, room / seated.Length);
        var size = seated.Length switch { <= 3 => 1, <= 6 => 0.85f, _ => 0.75f };
        foreach (var (place, plate) in plates.Index())
        {
            plate.Active = place < seated.Length;
            if (!plate.Active)
                continue;
            var x = (place - (seated.Length - 1) / 2f) * apart;
            plate.LocalPosition = new(x, 0, 0);
            plate.LocalScale = new(Math.Min(1, apart / FoodArt.PlateWidth));
            var isBehind = seated.Length > inOneRow && place % 2 == 1;
            var guest = customerList[seated[place]].Object;
            guest.Show();
            guest.LocalPosition = new(x, isBehind ? behind : belowCounter * (1 - size), 0);
            guest.LocalScale = new(size);
            if (isBehind)
                guest.SiblingIndex = 0;
        }
        customerGroup.MoveTo(outside, customerGroup.Y, 0);
    }

    /// <summary>One piece for each guest. After wrong cuts somebody goes without, or some pieces are left.</summary>
    private void Serve(int pieces)
    {
        const float apart = 120;
        foreach (var piece in servedPieces.Take(Math.Min(pieces, seated.Length)))
            piece.Object.Show();
        var left = pieces - seated.Length;
        foreach (var (i, piece) in leftPieces.Index())
        {
            piece.Object.Active = i < left;
            piece.Object.LocalPosition = new((i - (left - 1) / 2f) * apart, piece.Object.Y, 0);
        }
    }
}
