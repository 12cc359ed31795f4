using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade1.BuildWithBlocks;

/// <summary>The adaptive build: the engine's level chooses the layout, and a panel shows the right composite after a miss.</summary>
public sealed class P22_GameManager_315_AL : BuildWithBlocksGame
{
    public const string Task = "Build the blue shape!";

    /// <summary>The same layouts once more, on the panel with the right answer.</summary>
    public List<P22_QuestionScript_315> answerLayouts = [];
    public NumberStatementVoiceOver numberStatementVO;
    public Narrator narrator;
    public Label task;

    [NotCopied] public P22_QuestionScript_315? answerQuestionParent;

    private string[] RightSolids =>
        [.. answerQuestionParent!.colliderScriptList.Select(slot => slot.answerShapeType).Distinct().Select(BuildWithBlocksRules.Name)];

    private string NamedSolids => string.Join(Localiser.Translate(", "), RightSolids.Select(GameSetting.GetLocalizedString));

    protected override string AnswerText => Layout.ReturnUserAnswerString(BuildWithBlocksRules.Name);

    protected override int ReturnCurrentDifficulty(ResponseQuestion_P315 record) => CurrentLevel;

    protected override void OnStart()
    {
        numberStatementVO.Initialize();
        base.OnStart();
        answerLayouts.ForEach(layout => layout.InitializeData());
    }

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P315 question)
    {
        task.ShowTerm(Task);
        return base.BringIn(question);
    }

    protected override void SetUpLayout(SolidLayout layout, SolidsQuestion question)
    {
        base.SetUpLayout(layout, question);
        answerQuestionParent = Choose(answerLayouts, layout, question);
    }

    /// <summary>What was built is named, to be read and heard.</summary>
    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P315 question, bool isRight)
    {
        if (isRight)
        {
            task.Text = NamedSolids;
            narrator.Say(RightSolids);
        }
        return base.ShowOutcome(question, isRight);
    }

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P315 question)
    {
        panel.corrAnsUi_qLabel().Text = NamedSolids;
        answerQuestionParent!.ShowCorrectShape();
    }

    protected override IEnumerator<Wait> ShowOnPanel(CorrectAnswerDisplay panel, ResponseQuestion_P315 question)
    {
        StartRoutine(RunAfterCaption(narrator.RunLines(RightSolids)));
        yield break;
    }

    public override void OnPressShapeButton(SceneObject button)
    {
        base.OnPressShapeButton(button);
        if (isDraggingShape)
            narrator.Say(BuildWithBlocksRules.Name(draggedShapeType));
    }

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P315 question, bool isRight)
    {
        const float lastLook = 0.8f, covering = 0.1f, covered = 0.3f;
        yield return lastLook;
        StartRoutine(blackCoverSpriteObject.Close(covering));
        yield return covered;
    }
}
