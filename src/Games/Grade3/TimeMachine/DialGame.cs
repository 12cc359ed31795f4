using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.TimeMachine;

/// <summary>The builds in which the child dials the ten, digit by digit. The wheels start at the number itself.</summary>
public abstract class DialGame : TimeGame
{
    public DigitWheels wheels;
    public RoundingRuler ruler;

    protected override void ShowTens()
    {
        ruler.Show(Asked);
        // It throws where there are too few wheels for the answer: nobody could dial it.
        Write(Asked.Answer, Tint.White.Ink);
        Write(Asked.Number, Tint.White.Ink);
    }

    protected override bool Judge(ResponseQuestion question) => wheels.Number == Asked.Answer;

    /// <summary>After a mistake.</summary>
    protected void ShowSolved(Color ink)
    {
        Write(Asked.Answer, ink);
        if (Asked.IsHalfway)
            task.Text = Localiser.Translate("Halfway goes up");
    }

    protected void Write(Fraction number, Color ink)
    {
        foreach (var wheel in wheels.wheels)
            wheel.ink = ink;
        wheels.Number = number;
    }
}
