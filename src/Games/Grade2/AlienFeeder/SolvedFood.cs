using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.AlienFeeder;

/// <summary>A food whose pieces are counted together, so that the child sees why it is right or wrong.</summary>
public abstract class SolvedFood : Behaviour
{
    public Sprite[] pieces;

    /// <summary>The total, below the pieces.</summary>
    public Label sum;
    public SceneObject tick;
    public AudioClip? stepSound;

    private bool isRight;

    /// <summary>How many pairs or groups are counted.</summary>
    protected abstract int Steps { get; }

    protected abstract float StepTime { get; }

    public void Show(string food, Appetite appetite)
    {
        isRight = appetite.Accepts(food);
        tick.Hide();
        Lay(food);
    }

    /// <summary>Counts the pieces together. The tick comes last, if the food is right.</summary>
    public IEnumerator<Wait> RunProof(float mostSeconds = float.MaxValue)
    {
        for (var step = 0; step < Steps; step++)
        {
            Count(step);
            Feel.Hear(stepSound);
            yield return MathF.Min(StepTime, mostSeconds / Steps);
        }
        tick.Active = isRight;
    }

    protected abstract void Lay(string food);

    protected abstract void Count(int step);
}

/// <summary>The pieces find partners. One that is left over makes the number odd.</summary>
public sealed class SolvedPairs : SolvedFood
{
    public const float Pitch = 78;

    private const float Widest = 10, Largest = 1.5f;

    public Sprite[] pairs;
    public Sprite single;

    /// <summary>Holds pairs, single and pieces, and enlarges them where they are few.</summary>
    public SceneObject row;

    private int number;

    protected override int Steps => (number + 1) / 2;

    protected override float StepTime => 0.35f;

    protected override void Lay(string food)
    {
        number = ParityAppetite.ValueOf(food);
        sum.ShowSum(food == $"{number}" ? food : $"{food}={number}");
        var columns = (number + 1) / 2;
        row.LocalScale = new(MathF.Min(Largest, Widest / columns));
        foreach (var (i, piece) in pieces.Index())
            if (piece.Object.Active = i < number)
                piece.At(X(i / 2), Pitch * (i < number - 1 || i % 2 == 1 ? 0.5f - i % 2 : 0));
        foreach (var (i, pair) in pairs.Index())
            pair.At(X(i), 0).Object.Hide();
        single.At(X(columns - 1), 0).Object.Hide();

        float X(int column) => (column - (columns - 1) / 2f) * Pitch;
    }

    protected override void Count(int step) => (2 * step + 1 < number ? pairs[step] : single).Object.Show();
}

/// <summary>The groups come one by one, and the sum grows with them. With the last one it is written as a product too.</summary>
public sealed class SolvedGroups : SolvedFood
{
    public const int Width = 950;

    public Sprite[] sticks, plusSigns;
    public Label product;

    private string[] groups = [];

    protected override int Steps => groups.Length;

    protected override float StepTime => 0.7f;

    private int Size => int.Parse(groups[0]);

    protected override void Lay(string food)
    {
        groups = food.Split('+');
        var helping = Helping.Skewers(groups.Length, Size, Width);
        Helping.Lay(pieces, helping.Pieces);
        Helping.Lay(sticks, helping.Sticks);
        Helping.Lay(plusSigns, helping.PlusSigns);
        ShowGroups(0);
        sum.ShowSum(food);
        product.Text = "";
    }

    protected override void Count(int step)
    {
        ShowGroups(step + 1);
        sum.ShowSum(step == 0 ? groups[0] : $"{string.Join('+', groups[..(step + 1)])}={(step + 1) * Size}");
        if (step + 1 < Steps)
            return;
        product.ShowSum($"{Steps}x{Size}={Steps * Size}");
        product.Object.Pop();
    }

    private void ShowGroups(int shown)
    {
        foreach (var (i, piece) in pieces.Index())
            piece.Object.Active = i < shown * Size;
        foreach (var (i, plus) in plusSigns.Index())
            plus.Object.Active = i < shown - 1;
    }
}
