using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.CheckIt;

/// <summary>What all games of the family share: a statement, two buttons, and a keepsake for each right answer.</summary>
public abstract class CheckItGame<TRecord> : QuestionGame<TRecord> where TRecord : GameManager_Tolvik.ResponseQuestion, new()
{
    public Label q_Label;
    public AnswerButtons buttons;
    public Collection collection;

    /// <summary>On the panel that follows a wrong answer.</summary>
    public Label correctAnsDisplay_AnsLabel;

    private string submission = "";

    /// <summary>The statement as a label shows it. What is false in it is struck out.</summary>
    [NotCopied] public string Judged { get; private set; } = "";

    /// <summary>The statement for the narrator.</summary>
    public virtual string[] Spoken => [Question.question ?? "", Verdict.Task];

    protected override string AnswerText => submission;

    protected override TimeUp WhenTimeIsUp => TimeUp.Wrong;

    public void Answer_True() => Answer(Verdict.True);

    public void Answer_False() => Answer(Verdict.False);

    protected override void OnAnswerSubmitted() =>
        Judged = Question.answer == Verdict.True ? q_Label.Text : Refute(q_Label.Text);

    /// <summary>How a false statement is shown once it has been judged.</summary>
    protected virtual string Refute(string statement) => Tint.Red.Lower.StrikeOut(statement);

    protected override bool Judge(TRecord question) => submission == question.answer;

    protected override void FillPanel(CorrectAnswerDisplay panel, TRecord question)
    {
        panel.corrAnsUi_qLabel().Text = Judged;
        correctAnsDisplay_AnsLabel.ShowTerm(question.answer ?? "");
    }

    private void Answer(string answer)
    {
        if (!IsOpen)
            return;
        submission = answer;
        TrySubmit();
    }
}
