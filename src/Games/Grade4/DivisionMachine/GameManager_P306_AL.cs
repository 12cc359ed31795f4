using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.DivisionMachine;

/// <summary>
/// With the adaptive engine. The machine opens one slot after the other, and each has a button of its own. A wrong product closes
/// it; then what stands on the wheels is judged.
/// </summary>
public sealed class GameManager_P306_AL : DivisionGame
{
    public GoButton[] buttons = [];

    /// <summary>On the panel that follows a mistake: each part with its product, the missed one in orange, and their sum.</summary>
    public Label[] solved = [];
    public Label total;

    /// <summary>The open slot; past the last when all are right.</summary>
    [NotCopied] public int slotInt { get; private set; }

    protected override int MostTimes => 10;

    protected override bool OpensOneByOne => true;

    protected override string AnswerText => Asked.Sum(slots.Select(slot => slot.wheel.Value));

    private DivisionSlot Current => slots[slotInt];

    protected override bool MayTurn(int place) => place == slotInt;

    /// <summary>For the open slot's button.</summary>
    public void Button_Submit()
    {
        if (!IsOpen)
            return;
        var isRight = Current.wheel.Value == Asked.Product(slotInt);
        Lock(isRight ? RunRightSlot() : RunWrongSlot(), then: () =>
        {
            if (!isRight || slotInt == slots.Length)
                TrySubmit();
        });
    }

    /// <summary>
    /// The product that stands on the open wheel may be right already: the hand taps it before it turns the wheel. An empty place
    /// of the quotient makes 0, which stands there from the start, so nothing is turned.
    /// </summary>
    public Gesture? NextGesture()
    {
        if (slotInt == slots.Length)
            return null;
        var (wheel, tap) = (Current.wheel.Object, Gesture.Tap(Current.wheel.Object));
        return (Asked.Part(slotInt) == 0 ? tap : tap.Then(Gesture.Sway(wheel, ProductWheel.Pitch, 0))).Or(buttons[slotInt]);
    }

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P306 record)
    {
        const float seen = 0.25f;
        slotInt = 0;
        yield return Wait.For(RunEntrance(record));
        PlaySound("pop");
        yield return question.Object.FadeTo(1, Beat);
        if (Asked.Remainder > 0)
        {
            PlaySound("slide");
            yield return 2 * Beat + seen;
            PlaySound("pop");
            yield return remainder.Object.FadeTo(1, 2 * Beat);
        }
        yield return Wait.For(RunOpening());
        yield return Beat;
    }

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P306 record, bool isRight)
    {
        const float seen = 0.25f, opening = 0.4f, admired = 0.5f;
        yield return question.Object.FadeTo(0, Beat);
        yield return seen;
        if (isRight)
        {
            PlaySound("slide");
            yield return Unveil(opening);
            yield return admired;
        }
        yield return StandBack();
        museum.light_Red.Active = !isRight;
        if (!isRight)
        {
            PlaySound("siren");
            task.ShowSum($"{Factors(slotInt)}={Asked.Product(slotInt)}");
        }
        museum.curator.Answer(isRight);
        yield return isRight ? 1 : 3;
    }

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P306 record)
    {
        panel.corrAnsUi_qLabel().Text = MuseumArt.Written(Asked);
        foreach (var (place, label) in solved.Index())
        {
            label.ShowSum($"{Factors(place)}={Asked.Product(place)}");
            label.Color = place == slotInt ? Tint.Orange.Ink : Letters.Heading.Color;
        }
        total.ShowSum($"{Asked.Sum(slots.Select((_, place) => Asked.Product(place)))}={Asked.Dividend}");
    }

    private string Factors(int place) => $"{Asked.Part(place)}x{Asked.Divisor}";

    private IEnumerator<Wait> RunOpening()
    {
        yield return Current.Shut(false);
        yield return Current.ShowWheel(true);
        PlaySound("tap");
        yield return Current.ShowHint(true);
        Current.light.Color = DivisionSlot.Current;
    }

    private IEnumerator<Wait> RunRightSlot()
    {
        const float looking = 0.25f, glad = 0.5f, turning = 0.9f;
        yield return looking;
        PlaySound("unlock");
        Current.light.Color = DivisionSlot.Yay;
        yield return glad;
        Current.Uncover(turning);
        slotInt++;
        if (Asked.ShortSum(slotInt) is { Length: > 0 } sum)
            task.ShowSum($"{sum}={Asked.Dividend}");
        PlaySound("gear");
        yield return machine.Work(turning);
        if (slotInt < slots.Length)
            yield return Wait.For(RunOpening());
    }

    private IEnumerator<Wait> RunWrongSlot()
    {
        const float looking = 0.25f, sorry = 0.5f;
        yield return looking;
        PlaySound("buzz");
        Current.hintLabel.ShowSum($"{Factors(slotInt)}≠");
        task.ShowSum($"{Factors(slotInt)}≠{Current.wheel.Value}");
        Current.light.Color = DivisionSlot.Nay;
        yield return sorry;
        yield return Current.ShowWheel(false);
        yield return Current.Shut(true);
    }
}
