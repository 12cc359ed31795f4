using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.Gears;

/// <summary>One of the two displays. What is new on it pops.</summary>
public sealed class P7_Question : Behaviour
{
    public Label questionLabel;

    public void ShowQuestion(string sum)
    {
        questionLabel.ShowSum(sum);
        StartRoutine(questionLabel.Object.Pulse(1.5f, 0.3f));
    }

    public void Clear() => questionLabel.Text = "";
}
