using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade3.TimeMachine;

/// <summary>The machine lands only at tens: the child rounds the number on it, and it takes the traveller there.</summary>
public abstract class TimeGame : QuestionGame<ResponseQuestion>
{
    public Cabin machine;
    public Label task;

    [NotCopied] public Rounding Asked { get; private set; }

    protected override ResponseQuestion TutorialQuestion => Tens.Record(16);

    /// <summary>A number that is a ten already stands at the lower end of the ruler.</summary>
    protected virtual bool TensLieBelow => false;

    protected override IEnumerator<Wait> BringIn(ResponseQuestion question)
    {
        Asked = Tens.Read(question, TensLieBelow);
        machine.Lay(Asked.Number);
        ShowTens();
        yield return 0;
    }

    /// <summary>Shows the two tens, and makes the controls ready.</summary>
    protected abstract void ShowTens();
}
