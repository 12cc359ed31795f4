using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.ApplePie;

/// <summary>The recipe without words: "+3" or "−1" beside an apple, an arrow into or out of the dish, and at last the count.</summary>
public sealed class ChefsWish : Behaviour
{
    public SceneObject bubble, arrowIn, arrowOut;
    public Label number;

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

    public void Hide() => bubble.Active = arrowIn.Active = arrowOut.Active = false;

    private void Say(string text)
    {
        bubble.Show();
        number.Text = text;
        number.Object.Pop(1.3f);
    }
}
