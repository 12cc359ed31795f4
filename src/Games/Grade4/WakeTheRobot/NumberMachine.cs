using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.WakeTheRobot;

/// <summary>The whole or the fraction of one of the two numbers, on a card of its own.</summary>
public sealed record NumberCard(SnapPiece Piece, bool IsSecond, bool IsWhole);

/// <summary>Takes the numbers card by card and shows them on its display, with the wholes taken out.</summary>
public sealed class NumberMachine : Behaviour
{
    private const string Unknown = "?";

    public SnapBoard cards;

    /// <summary>In the order of the question: whole and fraction, whole and fraction.</summary>
    public NumberCard[] all = [];

    /// <summary>Between the two numbers, while their cards wait.</summary>
    public SceneObject plus;
    public Label display;
    public SceneObject bulb;

    private readonly HashSet<NumberCard> taken = [];
    private ChargeSum sum;

    public bool HasAll => Asked.All(taken.Contains);

    /// <summary>A number below one has no card for its whole.</summary>
    private IEnumerable<NumberCard> Asked => all.Where(card => !card.IsWhole || NumberOf(card).Whole > 0);

    public NumberCard CardOf(SnapPiece piece) => all.First(card => card.Piece == piece);

    /// <summary>Out of sight with all its cards, until they are asked for.</summary>
    public void Clear(ChargeSum next)
    {
        sum = next;
        taken.Clear();
        cards.Clear();
        foreach (var card in all)
            card.Piece.Object.Hide();
        plus.Hide();
        Object.Hide();
    }

    public void Appear()
    {
        const float apart = 95, pairX = 262;
        Object.Show();
        plus.Show();
        foreach (var card in Asked)
        {
            var number = NumberOf(card);
            var beside = number.Whole == 0 ? 0 : card.IsWhole ? -apart : apart;
            card.Piece.Value = card.IsWhole ? $"{number.Whole}" : $"{number.Numerator}/{number.Parts}";
            card.Piece.Home = card.Piece.Home with { X = (card.IsSecond ? pairX : -pairX) + beside };
            card.Piece.GoHome(atOnce: true);
            card.Piece.Object.Show();
        }
        Show();
        Feel.Hear("machine-shake");
    }

    public void Take(NumberCard card)
    {
        taken.Add(card);
        card.Piece.Object.Hide();
        plus.Active = !HasAll;
        bulb.Replay();
        Show();
        display.Object.Pop();
    }

    private Addend NumberOf(NumberCard card) => card.IsSecond ? sum.Second : sum.First;

    private void Show() => display.ShowSum($"{Fed(isSecond: false)}+{Fed(isSecond: true)}");

    /// <summary>As much of a number as the machine has.</summary>
    private string Fed(bool isSecond)
    {
        var number = isSecond ? sum.Second : sum.First;
        var parts = taken.Where(card => card.IsSecond == isSecond)
            .Sum(card => card.IsWhole ? number.Whole * number.Parts : number.Numerator);
        return parts == 0 ? Unknown : new Fraction(parts, number.Parts).ToMixed();
    }
}
