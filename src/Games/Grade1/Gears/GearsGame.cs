using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.Gears;

/// <summary>What all builds share: the child drags the gear with the right sign between two sides.</summary>
public abstract class GearsGame : QuestionGame<ResponseQuestion_P7_New>
{
    public P7_GameMode selectedGameMode;
    public GearRack rack;

    /// <summary>What the tutorial asks.</summary>
    public Comparison practice;

    [NotCopied] public Comparison Comparison { get; private set; }

    protected override string AnswerText => rack.Chosen?.relation.Sign() ?? "";

    protected override TimeUp WhenTimeIsUp => TimeUp.Wrong;

    protected override float TimerSeconds => 20;

    protected override ResponseQuestion_P7_New TutorialQuestion => practice.ToRecord();

    protected sealed override IEnumerator<Wait> BringIn(ResponseQuestion_P7_New question)
    {
        Comparison = Read(question);
        return RunEntrance();
    }

    protected sealed override bool Judge(ResponseQuestion_P7_New question) => Comparison.IsAnsweredBy(rack.Chosen?.relation);

    protected virtual Comparison Read(ResponseQuestion_P7_New question) => Comparison.Read(question.ReadNested(), selectedGameMode);

    protected abstract IEnumerator<Wait> RunEntrance();
}
