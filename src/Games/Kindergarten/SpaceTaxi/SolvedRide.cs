using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.SpaceTaxi;

/// <summary>On the panel after a wrong answer: the right cards, whose passengers then take their seats.</summary>
public sealed class SolvedRide : Behaviour
{
    public const float Pitch = 300;

    private const float Room = 840, Largest = 1.2f, GroupTime = 0.6f;
    private static readonly Vector3 TickCorner = new(100, 90, 0);

    public SceneObject row, tick;
    public P02_NumberCardScript[] cards = [];
    public Cabin cabin;

    private int count;

    public void Show(IReadOnlyList<P02_NumberCardScript> right)
    {
        count = right.Count;
        foreach (var (i, card) in cards.Index())
        {
            card.Object.Active = i < count;
            if (i < count)
                card.At((i - (count - 1) / 2f) * Pitch, 0).Write(right[i].cardIntValue, right[i].Tint);
        }
        row.LocalScale = new(MathF.Min(Largest, Room / (count * Pitch)));
        tick.LocalPosition = cards[count - 1].Object.LocalPosition + TickCorner;
        tick.Hide();
        cabin.Empty();
    }

    public IEnumerator<Wait> RunBoarding(Action eachGroup)
    {
        foreach (var card in cards[..count])
        {
            cabin.Board(card);
            eachGroup();
            yield return GroupTime;
        }
        tick.Show();
    }
}
