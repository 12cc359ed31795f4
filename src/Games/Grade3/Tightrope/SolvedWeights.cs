using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.Tightrope;

/// <summary>Two equal weights as discs and as numbers. What is more than 1 takes more than one disc.</summary>
public sealed class SolvedWeights : Behaviour
{
    public Sprite left, right;
    public Label sum;

    public void Show(Fraction question, Fraction answer)
    {
        foreach (var (sprite, weight, tint) in new[] { (left, question, TightropeArt.Given), (right, answer, TightropeArt.Chosen) })
        {
            sprite.Become(TightropeArt.Discs(weight, tint));
        }
        sum.ShowSum($"{question}={answer}");
    }
}
