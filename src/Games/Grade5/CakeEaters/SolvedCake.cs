using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.CakeEaters;

/// <summary>The cake of the question. It is cut into shares, one of them is lit, and the sum gets its answer.</summary>
public sealed class SolvedCake : Behaviour
{
    public Cake cake;
    public Label sum;

    /// <summary>How the parts of the whole cake are counted: "5 × 5 = 25".</summary>
    public Label parts;
    public SceneObject tick;

    public void Show(CakeShare share)
    {
        cake.Bake(share.Slices);
        cake.ShowLast();
        sum.ShowSum(share.Question);
        parts.Text = "";
        tick.Hide();
    }

    public IEnumerator<Wait> RunCutting(CakeShare share)
    {
        const float looking = 0.5f;
        yield return looking;
        Feel.Hear("card");
        cake.ShowLines(share.Eaters);
        parts.ShowSum($"{share.Slices}x{share.Eaters}=?", $"{share.Parts}");
        parts.Object.Pop();
        yield return looking;
        Feel.Hear("count");
        cake.LightShare(share.Parts);
        sum.ShowSum(share.Question, $"1/{share.Parts}");
        sum.Object.Pop();
        tick.Show();
    }
}
