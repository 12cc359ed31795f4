using Tolvik.Engine;

namespace Tolvik.Games.Grade5.UnitConverter;

/// <summary>The first-generation build: the task's card tells the solution, and after a miss the windows spell it.</summary>
public sealed class GameManager_JunkConverter : ConverterGame
{
    protected override void FillProof() => labelTask.Text = Solution;

    protected override IEnumerator<Wait> RunMistake(ResponseQuestion_P230 question)
    {
        ShowAll(Asked.Answer);
        return Flash(labelCurrentValue);
    }
}
