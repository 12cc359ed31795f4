using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.CheckIt;

/// <summary>Lets the child see after the answer whether an equation holds: a product as rows of dots, any other by its reasons.</summary>
public sealed class Proof : Behaviour
{
    public Sprite dots;

    /// <summary>Beside the dots: the whole product.</summary>
    public Label total;
    public Label reasons;

    public void Show(string equation)
    {
        var product = Facts.Factors(equation);
        dots.Object.Active = product is not null;
        total.Text = reasons.Text = "";
        if (product is var (rows, columns))
        {
            dots.ShowWithin(CheckItArt.Dots(rows, columns), CheckItArt.DotsWidth, CheckItArt.DotsHeight);
            total.ShowSum(Facts.WorkedOut(equation).Replace("=", "\n="));
        }
        else
            reasons.Text = Facts.Reasons(equation);
        Object.Active = product is not null || reasons.Text != "";
    }
}
