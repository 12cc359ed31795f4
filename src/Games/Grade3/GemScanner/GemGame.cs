using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.GemScanner;

/// <summary>Four gems with two numbers each, of which one is missing. The child sets its tens and its ones with a dial each.</summary>
public abstract class GemGame : QuestionGame<ResponseQuestion_P128>
{
    public Hero gentlemanObject;
    public P13_GemScript_128[] questionGemScriptArray = [];
    public Dial tens, ones;
    public Label task;
    public GoButton submitButtonObject;

    /// <summary>The gems on the panel with the right answer.</summary>
    public P13_GemScript_128[] answerGemScriptArray = [];

    [NotCopied] public GemRow Row { get; private set; } = GemRow.FirstParts;

    public bool HasAnswer => Entered > 0;

    /// <summary>For the submit button.</summary>
    public virtual bool MaySubmit => IsOpen;

    protected P13_GemScript_128 AskedGem => questionGemScriptArray[Row.AskedSlot];

    private GemSite Site => GemSite.Of(planetID);

    private int Entered => tens.Value * 10 + ones.Value;

    public void OnClickSubmitButton()
    {
        if (MaySubmit)
            TrySubmit();
    }

    protected override string AnswerText => $"{Entered}";

    /// <summary>At the highest level the numbers belong to the pieces that stay dark.</summary>
    protected virtual bool CountsDark(ResponseQuestion_P128 question) => question.difficulty == "5";

    protected override bool Judge(ResponseQuestion_P128 question) => Entered == Row.Answer;

    protected void SetUpQuestionDetail(ResponseQuestion_P128 question)
    {
        Row = GemRow.Read(question);
        ShowGems(questionGemScriptArray, question);
        task.ShowTerm(CountsDark(question) ? Site.DarkTask : Site.Task);
        tens.Value = ones.Value = 0;
    }

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P128 question)
    {
        ShowGems(answerGemScriptArray, question);
        panel.corrAnsUi_qLabel().ShowSum(Row.Explained(Site.Signs));
    }

    protected override IEnumerator<Wait> ShowOnPanel(CorrectAnswerDisplay panel, ResponseQuestion_P128 question)
    {
        yield return 0.4f;
        PlaySound("gem");
        answerGemScriptArray[Row.AskedSlot].PlayShowAnswerTColor(Row.Solved);
    }

    private void ShowGems(P13_GemScript_128[] gems, ResponseQuestion_P128 question)
    {
        foreach (var (gem, view) in Row.Gems.Zip(gems))
            view.SetUpQuestionGem(gem, CountsDark(question));
    }
}
