using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.CheckIt;

/// <summary>Lets the child see after the answer whether an equation holds: a product as groups of dots, any other by its reasons.</summary>
public sealed class Proof : Behaviour
{
    public Sprite dots;

    /// <summary>Beside the dots: the whole product.</summary>
    public Label total;

    /// <summary>Null where the game writes them elsewhere.</summary>
    public Label? reasons;

    public void Show(string equation)
    {
        var isProduct = ShowDots(equation);
        reasons!.Text = isProduct ? "" : Facts.Reasons(equation);
        Object.Active = isProduct || reasons.Text != "";
    }

    /// <returns>False, and nothing is seen, if it is no product.</returns>
    public bool ShowDots(string equation)
    {
        Object.Active = Facts.Factors(equation) is not null;
        dots.Object.Active = total.Object.Active = Object.Active;
        if (Facts.Factors(equation) is not var (groups, each))
            return false;
        dots.ShowWithin(CheckItArt.Dots(groups, each), CheckItArt.DotsWidth, CheckItArt.DotsHeight);
        total.ShowSum(Facts.WorkedOut(equation).Replace("=", "\n="));
        return true;
    }
}
