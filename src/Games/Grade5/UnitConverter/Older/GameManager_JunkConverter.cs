using Tolvik.Engine;

namespace Tolvik.Games.Grade5.UnitConverter;

/// <summary>The first-generation build: after a miss the windows spell the right answer.</summary>
public sealed class GameManager_JunkConverter : ConverterGame
{
    protected override void FillProof() => labelTask.Text = Solution;

    protected override IEnumerator<Wait> RunMistake(ResponseQuestion_P230 question)
    {
        ShowAll(Asked.Answer);
        return Flash(labelCurrentValue);
    }
}
