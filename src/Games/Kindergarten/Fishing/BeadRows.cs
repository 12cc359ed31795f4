using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.Fishing;

/// <summary>Two numbers as rows of beads. They come in pair by pair, and the longer row goes on alone.</summary>
public sealed class BeadRows : Behaviour
{
    private const float FillTime = 0.7f;

    public Label askedCount, fishCount;
    public SceneObject askedBeads, fishBeads;

    /// <param name="onFish">Null while no fish is caught.</param>
    public void Show(int asked, int? onFish)
    {
        (askedCount.Text, fishCount.Text) = ($"{asked}", onFish is null ? "?" : $"{onFish}");
        foreach (var bead in askedBeads.Children.Concat(fishBeads.Children))
            bead.Hide();
        Object.Show();
        var most = Math.Max(asked, onFish ?? 0);
        // Only "is equal to" may ask for a number beyond ten. It stands there without beads.
        this.OneByOne(Enumerable.Range(0, most <= Comparison.Highest ? most : 0), FillTime, i =>
        {
            askedBeads.Children[i].Active = i < asked;
            fishBeads.Children[i].Active = i < onFish;
            Feel.Hear("collect");
        });
    }
}
