using Tolvik.Engine;

namespace Tolvik.Games.Grade4.ToyFactory;

/// <summary>The builds that tell why toys are made, and teach with a question of their own, for which no toy is built.</summary>
public abstract class TutoredToyGame : ToyGame
{
    /// <summary>Each question says its own.</summary>
    protected sealed override int LevelOf(ResponseQuestion_Toy question) =>
        question.difficulty is [>= '1' and <= '5' and var digit] ? digit - '0' : CurrentLevel;

    protected sealed override IEnumerator<Wait> RunMachine(bool isRight) =>
        IsTutorial ? ShowTutorialOutcome(isRight) : base.RunMachine(isRight);

    protected virtual IEnumerator<Wait> ShowTutorialOutcome(bool isRight)
    {
        machine.Judge();
        yield return isRight ? 1 : 0;
    }
}
