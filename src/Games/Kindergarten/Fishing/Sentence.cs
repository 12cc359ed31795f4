using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Kindergarten.Fishing;

/// <summary>"6 is more than ?", with the sign above its words and a fish in place of the missing number.</summary>
public sealed class Sentence : Behaviour
{
    public Label number, sign, words;
    public Label? missing;

    public void Ask(Comparison asked)
    {
        (number.Text, sign.Text) = ($"{asked.Number}", asked.Sign);
        missing?.Text = "?";
        words.ShowTerm(asked.Words);
    }

    public void Complete(int caught)
    {
        missing!.Text = $"{caught}";
        missing.Scaled(1.5f).Object.ScaleTo(1, 0.4f, Ease.BackOut);
    }
}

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
