using Tolvik.Engine;

namespace Tolvik.Games.Grade2.CloningMachine;

/// <summary>The machine's boxes in a row. All of them make the same number of flies.</summary>
public sealed class P120_QuestionSet : Behaviour
{
    private const float Beat = 0.5f, Largest = 1.35f;

    public CloneBox[] boxes = [];

    private int count;

    /// <summary>They pop in, each marked "?".</summary>
    /// <param name="pitch">From box to box.</param>
    public void Show(int boxCount, float pitch, float seconds)
    {
        count = boxCount;
        foreach (var (i, box) in boxes.Index())
        {
            box.Place.Active = i < count;
            box.Place.LocalPosition = new((i - (count - 1) / 2f) * pitch, 0, 0);
            box.Place.LocalScale = new(MathF.Min(Largest, pitch / NestField.ColumnPitch));
            box.HighLight.Hide();
        }
        Write("?");
        Object.Show();
        Object.LocalScale = default;
        Object.ScaleTo(1, seconds, Ease.BounceIn);
    }

    public void Hide() => Object.Hide();

    public void Write(string number)
    {
        foreach (var box in boxes)
            box.Number.Text = number;
    }

    public IEnumerator<Wait> TurnOnHighLight()
    {
        foreach (var box in boxes[..count])
        {
            box.HighLight.Show();
            yield return Beat;
        }
    }
}

public sealed record CloneBox(SceneObject Place, Label Number, SceneObject HighLight);
