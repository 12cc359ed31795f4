using Tolvik.Engine;

namespace Tolvik.Games.Grade2.JunkYard;

/// <summary>Shows below a ruler how far a wrong answer reaches: 7 cm end long before 7 in.</summary>
public sealed class AnswerReach : Behaviour
{
    /// <summary>To the right there is no more room. An arrow tells that the answer goes on.</summary>
    private const float Edge = 400, HalfOfText = 130;

    public Sprite line, end, arrow;
    public Label answer;

    public void Show(string text, float zero, float length)
    {
        var room = Edge - zero;
        var seen = Math.Min(length, room);
        Object.X = zero;
        line.Width = (int)seen;
        end.At(seen, 0);
        arrow.At(seen, 0);
        var goesOn = length > room + 1;
        (end.Object.Active, arrow.Object.Active) = (!goesOn, goesOn);
        answer.Text = Tint.Red.Lower.Write(text);
        answer.Object.X = Math.Max(seen / 2, HalfOfText - Edge - zero);
    }
}
