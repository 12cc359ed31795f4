using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.SandBuilder;

/// <summary>On the panel after a wrong answer: the right cards, and the lengths that they add to a bar as long as the amount.</summary>
public sealed class SolvedLoad : Behaviour
{
    public const float Pitch = 290, BarLength = 820;

    private const float Room = 850, Largest = 1.15f, CardTime = 0.7f, Growing = 0.4f;

    public SceneObject row, tick;
    public P02_OptionScript_107[] options = [];

    /// <summary>One for each card. They grow from their left ends.</summary>
    public Sprite[] lengths = [];
    public Label amount;

    private int count;

    public void Show(SandOrder order)
    {
        var way = order.Solution() is { Count: > 0 } solution ? solution : order.Ways().FirstOrDefault([]);
        count = way.Count;
        row.LocalScale = new(MathF.Min(Largest, Room / (Math.Max(count, 1) * Pitch)));
        amount.Text = $"{order.Amount}";
        tick.Hide();
        var end = -BarLength / 2;
        foreach (var (i, option) in options.Index())
        {
            option.Object.Active = i < count;
            lengths[i].Object.Hide();
            if (i >= count)
                continue;
            var length = BarLength * way[i] / Math.Max(1, order.Amount);
            option.SetUpOption(way[i], order.Rank(way[i]));
            option.SetPlace((i - (count - 1) / 2f) * Pitch, 0, scale: 1);
            lengths[i].Color = SandArt.BucketTint(option.spriteID).Lower;
            lengths[i].Width = (int)length;
            lengths[i].Object.X = end;
            end += length;
        }
    }

    public IEnumerator<Wait> RunLoading()
    {
        for (var i = 0; i < count; i++)
        {
            options[i].Object.Pop();
            lengths[i].Object.LocalScale = new(0, 1, 1);
            lengths[i].Object.Show();
            lengths[i].Object.ScaleTo(System.Numerics.Vector3.One, Growing, Ease.Out);
            Feel.Hear("sand-load");
            yield return CardTime;
        }
        tick.Show();
    }
}
