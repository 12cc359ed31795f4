using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.SpaceTaxi;

/// <summary>Seats that fill in order. Who finds none left is not shown: by then the taxi is plainly too full.</summary>
public sealed class Cabin : Behaviour
{
    private const float Boarding = 0.25f, Straggling = 0.02f;

    /// <summary>Each lies in the middle of its seat, which is its parent.</summary>
    public Sprite[] passengers = [];

    [NotCopied] public int Count { get; private set; }

    public void Empty()
    {
        Count = 0;
        foreach (var passenger in passengers)
            passenger.Object.Hide();
    }

    /// <summary>The card's passengers hop from it to the next free seats.</summary>
    public void Board(P02_NumberCardScript card)
    {
        foreach (var (i, passenger) in passengers.Skip(Count).Take(card.cardIntValue).Index())
        {
            passenger.Picture = TaxiArt.Passenger(card.Tint);
            passenger.Object.Show();
            passenger.Object.Position = card.Object.Position;
            passenger.Object.MoveTo(Vector3.Zero, Boarding + i * Straggling, Ease.Out);
        }
        Count += card.cardIntValue;
    }
}
