using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.Fishing;

/// <summary>The right sentence after a mistake, and both its numbers.</summary>
public sealed class SolvedSentence : Behaviour
{
    public Sentence sentence;
    public FishPicture fish;
    public BeadRows rows;

    public void Show(Shoal shoal, int lane)
    {
        sentence.Ask(shoal.Asked);
        fish.Show(shoal.Right, lane);
        fish.Scaled(Math.Min(1.35f, 300f / fish.body.Width));
        rows.Show(shoal.Asked.Number, shoal.Right);
    }
}
