using System.Text.RegularExpressions;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.ApplePie;

/// <summary>
/// The recipe without words: "+3" or "−1" beside an apple, an arrow into or out of the dish, then the count, and at last all of it
/// as a sum.
/// </summary>
public sealed class ChefsWish : Behaviour
{
    public SceneObject bubble, arrowIn, arrowOut, apple;
    public Label number, sum;

    public void Show(RecipeStep step, int apples)
    {
        if (apples == 0)
        {
            Hide();
            return;
        }
        Say($"{(step.Adds ? '+' : '−')}{apples}");
        (arrowIn.Active, arrowOut.Active) = (step.Adds, !step.Adds);
    }

    public void Ask() => Say(Sums.Write("?"));

    public void Count(int apples) => Say($"{apples}");

    /// <summary>Three numbers take two lines, so that they stay large.</summary>
    /// <param name="answer">Takes the place of "?".</param>
    public void Tell(string recipe, string? answer = null)
    {
        Say("");
        sum.ShowSum(Regex.Replace(recipe, @"(?<=[-+]\d+[-+]\d+)!?=", "\n$0"), answer);
        sum.Object.Pop();
    }

    public void Hide() => bubble.Active = arrowIn.Active = arrowOut.Active = false;

    private void Say(string text)
    {
        bubble.Show();
        (number.Text, sum.Text, apple.Active) = (text, "", text.Length > 0);
        number.Object.Pop(1.3f);
    }
}
