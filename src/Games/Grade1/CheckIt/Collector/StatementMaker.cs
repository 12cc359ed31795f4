using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.CheckIt;

/// <summary>A coin decides between true and false, apart from all else that is drawn.</summary>
public abstract class StatementMaker : QuestionMaker<ResponseQuestion_CorrectCollector_New>
{
    public override bool IsToldByMiss => true;

    protected abstract ResponseQuestion_CorrectCollector_New Make(int level, bool isTrue, Random random);

    protected sealed override ResponseQuestion_CorrectCollector_New Make(int level, Random random) =>
        Make(level, random.Next(2) == 0, random);
}
