using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.Fishing;

/// <summary>The right sentence after a mistake: both numbers as rows of beads, so that it can be seen which is longer.</summary>
public sealed class SolvedSentence : Behaviour
{
    public Sentence sentence;
    public FishPicture fish;
    public Label askedCount, rightCount;
    public SceneObject askedBeads, rightBeads;

    public void Show(Shoal shoal, int lane)
    {
        sentence.Ask(shoal.Asked);
        fish.Show(shoal.Right, lane);
        fish.Scaled(Math.Min(1.35f, 300f / fish.body.Width));
        ShowRow(askedCount, askedBeads, shoal.Asked.Number);
        ShowRow(rightCount, rightBeads, shoal.Right);
    }

    private static void ShowRow(Label label, SceneObject beads, int count)
    {
        label.Text = $"{count}";
        foreach (var (i, bead) in beads.Children.Index())
            bead.Active = i < count;
    }
}
