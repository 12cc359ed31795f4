using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Game.Framework;

/// <summary>Slides in after a wrong answer and shows the right one.</summary>
public sealed class CorrectAnswerDisplay : Behaviour
{
    private const float Settle = 0.25f;
    private static readonly Vector3 Right = new(2000, 0, 0), Left = new(-2000, 0, 0);

    public SceneObject panel, UI, q_Label;

    /// <summary>For the game's own pictures on the panel.</summary>
    public SceneObject? animStuff_Parent;

    private PositionTween Slide => UI.Need<PositionTween>();

    protected override void OnCreated()
    {
        Slide.From = Right;
        Slide.Reset();
        panel.Hide();
    }

    /// <summary>Where a game writes the answer.</summary>
    public Label corrAnsUi_qLabel() => q_Label.Get<Label>();

    public PositionTween corrAnsUi_TweenPos() => Slide;

    public IEnumerator<Wait> PlayCorrectPanelIn()
    {
        panel.Show();
        Play(Right, Vector3.Zero, Ease.In);
        yield return Slide.Duration + Settle;
    }

    public IEnumerator<Wait> PlayCorrectPanelOut()
    {
        Play(Vector3.Zero, Left, Ease.Out);
        yield return Slide.Duration + Settle;
        panel.Hide();
    }

    private void Play(Vector3 from, Vector3 to, Func<float, float> ease)
    {
        (Slide.From, Slide.To, Slide.Method) = (from, to, ease);
        Slide.Restart();
    }
}
