using Tolvik.Engine;

namespace Tolvik.Games.Ungraded.DigitSwap;

/// <summary>The quotient in large letters. The point at its end isn't needed any more: it steps aside and drops off.</summary>
public sealed class AnimateLabelGroup_Cell_VozivizEvere : Behaviour
{
    private const float Pitch = 74, Step = 0.5f, Depth = 220;

    public Label[] AnimateLabels = [];

    private int shown;

    public void Setup(string answer)
    {
        shown = Math.Min(answer.Length, AnimateLabels.Length);
        foreach (var (i, label) in AnimateLabels.Index())
        {
            label.Object.Active = i < shown;
            label.Text = i < shown ? $"{answer[i]}" : "";
            label.Object.FadeTo(1, 0);
            label.Object.MoveTo((i - (shown - 1) / 2f) * Pitch, 0, 0);
        }
    }

    public IEnumerator<Wait> PlayAnimation()
    {
        if (shown < 2)
            yield break;
        var point = AnimateLabels[shown - 1].Object;
        var x = point.X + Pitch;
        yield return point.MoveTo(x, 0, Step);
        point.FadeTo(0, Step);
        foreach (var label in AnimateLabels[..(shown - 1)])
            label.Object.MoveTo(label.Object.X + Pitch / 2, 0, Step, Ease.InOut);
        yield return point.MoveTo(x, -Depth, Step, Ease.In);
    }
}
