using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.AlienFeeder;

/// <summary>A right food on the panel after a mistake, and why it is right.</summary>
public abstract class SolvedFood : Behaviour
{
    protected const float StepTime = 0.35f;

    public Sprite[] pieces;

    /// <summary>Below the pieces: what they are in all.</summary>
    public Label sum;
    public SceneObject tick;
    public AudioClip? stepSound;

    public abstract void Show(string food, Appetite appetite);

    /// <summary>Counts the pieces together. The tick comes last.</summary>
    public abstract IEnumerator<Wait> RunProof();
}

/// <summary>The pieces find partners. One that is left over makes the number odd.</summary>
public sealed class SolvedPairs : SolvedFood
{
    public const float Pitch = 78;

    private const float Widest = 10, Largest = 1.5f;

    public Sprite[] pairs;
    public Sprite single;

    /// <summary>Holds all of these, and the pieces. Few of them grow.</summary>
    public SceneObject row;

    private int number;

    public override void Show(string food, Appetite appetite)
    {
        number = ParityAppetite.ValueOf(food);
        sum.ShowSum(appetite.IsWritten ? $"{food}={number}" : food);
        var columns = (number + 1) / 2;
        row.LocalScale = new(MathF.Min(Largest, Widest / columns));
        foreach (var (i, piece) in pieces.Index())
            if (piece.Object.Active = i < number)
                piece.At(X(i / 2), Pitch * (i < number - 1 || i % 2 == 1 ? 0.5f - i % 2 : 0));
        foreach (var (i, pair) in pairs.Index())
            pair.At(X(i), 0).Object.Hide();
        single.At(X(columns - 1), 0).Object.Hide();
        tick.Hide();

        float X(int column) => (column - (columns - 1) / 2f) * Pitch;
    }

    public override IEnumerator<Wait> RunProof()
    {
        for (var i = 0; i < (number + 1) / 2; i++)
        {
            (2 * i + 1 < number ? pairs[i] : single).Object.Show();
            Feel.Hear(stepSound);
            yield return StepTime;
        }
        tick.Show();
    }
}

/// <summary>The groups come one by one, and the sum grows with them.</summary>
public sealed class SolvedGroups : SolvedFood
{
    public const int Width = 800;

    public Sprite[] sticks, plusSigns;

    private GroupAppetite asked = new("", 1, 1, 1);

    public override void Show(string food, Appetite appetite)
    {
        asked = (GroupAppetite)appetite;
        var helping = Helping.Skewers(asked.Groups, asked.Size, Width);
        Helping.Lay(pieces, helping.Pieces);
        Helping.Lay(sticks, helping.Sticks);
        Helping.Lay(plusSigns, helping.PlusSigns);
        ShowGroups(0);
        sum.ShowSum(food);
        tick.Hide();
    }

    public override IEnumerator<Wait> RunProof()
    {
        for (var groups = 1; groups <= asked.Groups; groups++)
        {
            ShowGroups(groups);
            sum.ShowSum($"{string.Join('+', Enumerable.Repeat(asked.Size, groups))}={groups * asked.Size}");
            Feel.Hear(stepSound);
            yield return 2 * StepTime;
        }
        tick.Show();
    }

    private void ShowGroups(int groups)
    {
        foreach (var (i, piece) in pieces.Index())
            piece.Object.Active = i < groups * asked.Size;
        foreach (var (i, plus) in plusSigns.Index())
            plus.Object.Active = i < groups - 1;
    }
}
