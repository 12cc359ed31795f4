using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.Fishing;

/// <summary>"6 is more than ?", with the sign above its words and a fish in place of the missing number.</summary>
public sealed class Sentence : Behaviour
{
    public Label number, words;
    public Sprite sign;
    public Label? missing;

    /// <summary>Beside a right number that the child didn't find herself.</summary>
    public SceneObject? tick;

    public void Ask(Comparison asked)
    {
        (number.Text, sign.Picture) = ($"{asked.Number}", FishArt.Sign(asked.Relation));
        missing?.Text = "?";
        tick?.Hide();
        words.ShowTerm(asked.Relation.Words());
    }

    public void Complete(int caught)
    {
        missing!.Text = $"{caught}";
        missing.Scaled(1.5f).Object.ScaleTo(1, 0.4f, Ease.BackOut);
    }

    public void Correct(int right)
    {
        Complete(right);
        tick!.Show();
    }
}
