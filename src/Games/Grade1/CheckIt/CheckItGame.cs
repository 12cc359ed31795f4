using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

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

    /// <summary>The statement as a label shows it. A false one is struck out.</summary>
    [NotCopied] public string Judged { get; private set; } = "";

    /// <summary>The statement for the narrator.</summary>
    public virtual string[] Spoken => [Question.question ?? "", Verdict.Task];

    protected override string AnswerText => submission;

    protected override TimeUp WhenTimeIsUp => TimeUp.Wrong;

    public void Answer_True() => Answer(Verdict.True);

    public void Answer_False() => Answer(Verdict.False);

    protected override void OnAnswerSubmitted() =>
        Judged = Question.answer == Verdict.True ? q_Label.Text : Tint.Red.Lower.StrikeOut(q_Label.Text);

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
