using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade2.AlienFeeder;

/// <summary>Walks in after a wrong food, says why it was wrong, and walks out again.</summary>
public sealed class Scientist : Behaviour
{
    public const float OffStage = 800;

    private const float WalkTime = 0.6f, BoxTime = 0.8f;

    public Hero figure;
    public SceneObject textBox;
    public Label textBoxLabel;
    public float placeX;

    public void Leave()
    {
        figure.Object.Hide();
        (figure.Object.LocalPosition, textBox.LocalScale) = (figure.Object.LocalPosition with { X = OffStage }, Vector3.Zero);
    }

    /// <summary>One after the other: he comes, speaks, and goes.</summary>
    public IEnumerator<Wait> Explain(string refusal)
    {
        const float reading = 0.5f;
        Come(refusal);
        yield return Walk(placeX);
        figure.Think();
        yield return textBox.ScaleTo(1, BoxTime, Ease.OutQuart);
        yield return reading;
        yield return textBox.ScaleTo(0, BoxTime, Ease.InQuart);
        yield return Walk(OffStage);
        Leave();
    }

    /// <summary>In passing, while the game goes on.</summary>
    public void Warn(string refusal)
    {
        StopAllRoutines();
        StartRoutine(RunWarning(refusal));
    }

    private IEnumerator<Wait> RunWarning(string refusal)
    {
        const float there = 1;
        Come(refusal);
        figure.Think();
        Walk(placeX);
        textBox.ScaleTo(1, WalkTime, Ease.OutQuart);
        yield return there;
        textBox.ScaleTo(0, WalkTime, Ease.InQuart);
        yield return Walk(OffStage);
        Leave();
    }

    private void Come(string refusal)
    {
        figure.Object.Show();
        textBoxLabel.ShowTerm(refusal);
    }

    private Tween Walk(float x) => figure.Object.MoveTo(x, figure.Object.Y, WalkTime, Ease.InOut);
}
