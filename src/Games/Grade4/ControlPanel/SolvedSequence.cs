using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.ControlPanel;

/// <summary>
/// The whole sequence with the jump from each term to the next. What was hidden stands on white, with a tick if it is right; a jump
/// that breaks the rule is pink.
/// </summary>
public sealed class SolvedSequence : Behaviour
{
    public Sprite[] boxes = [];
    public Label[] terms = [];
    public SceneObject[] ticks = [], arcs = [];
    public Label[] jumps = [];

    public void Ask(NumberSequence sequence, IReadOnlyList<int> hidden, NumberSequence answer)
    {
        const float pitch = 172;
        var first = -(sequence.Terms.Length - 1) / 2f * pitch;
        foreach (var (i, box) in boxes.Index())
        {
            box.Object.Active = i < sequence.Terms.Length;
            if (!box.Object.Active)
                continue;
            box.At(first + i * pitch, box.Object.Y).Tinted(hidden.Contains(i) ? Color.White : 0xC3CCDD);
            terms[i].ShowNumber(answer.Terms[i]);
            ticks[i].Active = hidden.Contains(i) && answer.Terms[i] == sequence.Terms[i];
        }
        foreach (var (i, arc) in arcs.Index())
        {
            arc.Hide();
            arc.LocalPosition = new(first + (i + 0.5f) * pitch, arc.Y, 0);
        }
        foreach (var (label, (jump, isRight)) in jumps.Zip(sequence.Check(answer)))
            label.Tinted((isRight ? Tint.Orange : Tint.Pink).Ink).ShowSum(jump);
    }

    public IEnumerator<Wait> RunJumps(Action sound)
    {
        const float jumpTime = 0.35f;
        foreach (var arc in arcs.Take(boxes.Count(box => box.Object.Active) - 1))
        {
            arc.Show();
            arc.Pop();
            sound();
            yield return jumpTime;
        }
    }
}
