using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.BuildWithBlocks;

/// <summary>
/// A composite solid turns in a beam of light, and the child builds it: a cone, a cube, a cuboid or a cylinder is dragged into
/// each of its places. Right is when every place holds its own solid.
/// </summary>
public abstract partial class BuildWithBlocksGame : QuestionGame<ResponseQuestion_P315>
{
    /// <summary>One for each <see cref="SolidLayout"/>.</summary>
    public List<P22_QuestionScript_315> questionLayouts = [];

    /// <summary>The layout of the question on the screen; none between questions.</summary>
    [NotCopied] public P22_QuestionScript_315? currentQuestionParent;

    /// <summary>The same, for use while a question is being asked or judged: then there always is one.</summary>
    public P22_QuestionScript_315 Layout => currentQuestionParent!;

    /// <summary>The level whose layouts show this question.</summary>
    protected abstract int ReturnCurrentDifficulty(ResponseQuestion_P315 record);

    protected override void OnStart()
    {
        questionLayouts.ForEach(layout => layout.InitializeData());
        GenerateDummyQuestions();
        OnOffButtons(false);
    }

    protected override void GenerateDummyQuestions() => dummyQuestionList =
    [
        .. BuildWithBlocksRules.Examples.Select((words, i) =>
            new ResponseQuestion_P315 { id = $"{i + 1}", difficulty = $"{i + 1}", question = words }),
    ];

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P315 question)
    {
        ResetObjectsBeforeQuestion();
        SetUpQuestionDetail(question);
        return RunAnimationOfInitializingQuestion();
    }

    protected override bool Judge(ResponseQuestion_P315 question) => Layout.CheckIsCorrect();

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P315 question, bool isRight) => RunAnimationOfSubmittingAnswer(isRight);

    protected override void OnAnswerSubmitted() => OnOffButtons(false);

    protected virtual void SetUpLayout(SolidLayout layout, SolidsQuestion question)
    {
        currentQuestionParent = Choose(questionLayouts, layout, question);
        Layout.questionParent.ScaleTo(0, 0);
    }

    /// <summary>Shows this one of the layouts alone, with the question's solids.</summary>
    protected static P22_QuestionScript_315 Choose(List<P22_QuestionScript_315> layouts, SolidLayout layout, SolidsQuestion question)
    {
        layouts.ForEach(each => each.Object.Active = each.layout == layout);
        var chosen = layouts.Single(each => each.layout == layout);
        chosen.SetUpQuestion(question.Solids);
        return chosen;
    }

    private void SetUpQuestionDetail(ResponseQuestion_P315 record)
    {
        var level = ReturnCurrentDifficulty(record);
        var question = BuildWithBlocksRules.Read(record, level) ?? throw new FormatException($"error in set up question: {level}");
        SetUpLayout(GameRandom.Pick(BuildWithBlocksRules.Layouts(question.Solids)), question);
    }

    private void OffAllQuestionParent() => questionLayouts.ForEach(layout => layout.Object.Hide());
}
