using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.SpaceTaxi;

/// <summary>Seats that fill in order. Who finds none left is not shown: by then the taxi is plainly too full.</summary>
public sealed class Cabin : Behaviour
{
    private const float Boarding = 0.25f, Straggling = 0.02f;

    /// <summary>Each lies in the middle of its seat, which is its parent.</summary>
    public Sprite[] passengers = [];

    private readonly List<Tint> aboard = [];

    public int Count => aboard.Count;

    public void Empty()
    {
        aboard.Clear();
        foreach (var passenger in passengers)
            passenger.Object.Hide();
    }

    /// <summary>The card's passengers hop from it to the next free seats.</summary>
    public void Board(P02_NumberCardScript card)
    {
        foreach (var (i, passenger) in passengers.Skip(Count).Take(card.cardIntValue).Index())
        {
            Seat(passenger, TaxiArt.Passenger(card.Tint));
            passenger.Object.Position = card.Object.Position;
            passenger.Object.MoveTo(Vector3.Zero, Boarding + i * Straggling, Ease.Out);
        }
        aboard.AddRange(Enumerable.Repeat(card.Tint, card.cardIntValue));
    }

    public void Cheer() => Feel(Mood.Cheering, from: 0);

    /// <summary>Those too many are startled, and those who are missing appear in outline.</summary>
    public void ShowDifference(int wanted)
    {
        Feel(Mood.Surprised, from: wanted);
        foreach (var missing in passengers.Take(wanted).Skip(Count))
            Seat(missing, TaxiArt.Missing).MoveTo(Vector3.Zero, 0);
    }

    private void Feel(Mood mood, int from)
    {
        foreach (var (passenger, tint) in passengers.Zip(aboard).Skip(from))
        {
            passenger.Picture = TaxiArt.Passenger(tint, mood);
            passenger.Object.Get<Animator>().Play(mood.ToString());
        }
    }

    private static SceneObject Seat(Sprite passenger, Picture who)
    {
        passenger.Picture = who;
        passenger.Object.Show();
        return passenger.Object;
    }
}
