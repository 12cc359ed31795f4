using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade2.AlienFeeder;

/// <summary>How the two planets differ: who is hungry, where, and what there is to eat.</summary>
/// <param name="Writing">For foods that are written.</param>
sealed record FeederSite(
    Place Place, Tint Belt, IReadOnlyList<Cast.Creature> Guests, float SmallestGuest, float LargestGuest,
    Picture Plate, int PlateHeight, Picture Piece, int MostPieces, TextStyle Writing)
{
    public static FeederSite Of(string planet) => planet == Appetite.OddsAndEvens
        ? new(Backdrops.Fair(seed: 5), Tint.Blue, GuestArt.Aliens, 690, 690,
            FoodArt.Box, FoodArt.BoxHeight, FoodArt.Popcorn, ParityAppetite.MostPieces, Letters.Light with { Size = 190 })
        : new(Backdrops.Zoo(seed: 2), Tint.Teal, GuestArt.Monsters, 580, 700,
            FoodArt.Board, FoodArt.BoardHeight, FoodArt.Ball, GroupAppetite.MostGroups * GroupAppetite.MostInGroup,
            Letters.Heading with { Size = 140 });

    public float HeightOf(int guest) => float.Lerp(SmallestGuest, LargestGuest, guest / (Guests.Count - 1f));
}
