using Tolvik.Engine;
using Tolvik.Games.Shared.Gallery;

namespace Tolvik.Games.Shared;

[Scene("Gallery.AnswerKnob")]
sealed class AnswerKnobPage : PiecePage
{
    protected override void Place()
    {
        Backdrop(Backdrops.Yard(2));
        Task("Set 12 cm and pull the lever");
        var machine = RecyclingMachine("machine", Tint.Teal, Resources.Picture("gear")!, Resources.Picture("wheel")!);
        var (number, isInches) = (0, false);
        var ready = () => number > 0;
        machine.canBeStarted = ready;
        using (Inside(machine))
        {
            var value = Counter("value", "0", -300, 150, 260);
            var unit = Counter("unit", "cm", 20, 150, 260);
            var knob = AnswerKnob("value knob", -300, -40);
            knob.Calls(() => value.Text = $"{number = Math.Max(0, number + knob.Step)}");
            AnswerKnob("unit knob", 20, -40, tint: Tint.Pink).Calls(() => unit.Text = (isInches = !isInches) ? "in" : "cm");
            machine.lever.Calls(() => machine.StartRoutine(RunWork()));
        }
        machine.AwaitJunk();

        IEnumerator<Wait> RunWork()
        {
            machine.canBeStarted = () => false;
            yield return Wait.For(machine.Shake());
            if (number == 12 && !isInches)
                yield return Wait.For(machine.Produce());
            else
                machine.BreakDown();
            yield return 1;
            machine.canBeStarted = ready;
            machine.AwaitJunk();
        }
    }
}
