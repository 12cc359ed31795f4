using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.FractionBatteries;

/// <summary>Two batteries are added to start a bus. Where the answer is 1/2, a battery with 2/4 is wrong.</summary>
public abstract class AddingGame : BatteryGame
{
    public Vehicle vehicle;

    public override bool IsRight(Fraction charge) => charge.HasTermsOf(Sum.Answer);

    protected override float TimerSeconds => 45;

    protected override bool MayRewrite => CurrentLevel is 3 or 4;

    /// <summary>As the child wrote it last.</summary>
    protected override Fraction OnPanel(Charge charge) => charge.Written;

    protected sealed override IEnumerable<Fraction> Deal() => Sum.Options.Count == BatterySum.Choices && Sum.Options.Any(IsRight)
        ? Arrange(Sum.Options)
        : throw new FormatException($"None of {string.Join(", ", Sum.Options)} is {Sum.Answer}, or they aren't {BatterySum.Choices}");

    protected virtual IEnumerable<Fraction> Arrange(IReadOnlyList<Fraction> charges) => GameRandom.Dice.Shuffled(charges);

    /// <summary>The battery that was put in fills anew: with what the first one holds, and then with what the second adds.</summary>
    protected void ChargeByParts(float seconds)
    {
        var total = slots[Sum.Missing].Piece!.Object.Get<Battery>();
        var charge = new Fraction(0, 1);
        total.Drain();
        this.OneByOne(batteries.Where((_, place) => place != Sum.Missing), seconds, battery =>
        {
            charge += battery.Charge.Fraction;
            battery.Object.Pop();
            total.charge.Object.HeightTo((int)(total.cells.Height * (float)charge), seconds / 2, Ease.Out);
        });
    }

    /// <summary>An empty bus; then its batteries fill, and those to choose from appear.</summary>
    protected IEnumerator<Wait> RunArrival(BatteryRecord question, float seconds)
    {
        SetUpQuestion(question);
        ShowOptions(false);
        Array.ForEach(batteries, battery => battery.battery.Drain());
        yield return seconds;
        foreach (var battery in batteries)
            battery.battery.FillUp();
        ShowOptions(true);
        Array.ForEach(options, Filling.Refill);
        yield return 0.5f;
    }
}
