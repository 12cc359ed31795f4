using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.FossilDig;

/// <summary>
/// Fossils lie under seven by seven squares of sand. The child wipes the sand away until all of them are found, counts the squares
/// that they take, and sets a slider to that number.
/// </summary>
public abstract class DigGame : QuestionGame<ResponseQuestion_P210>
{
    public DigSite site;

    /// <summary>What to dig for. The slider takes its place.</summary>
    public FossilList fossilListPanel;
    public SceneObject fossilAreaInputPanel;
    public LineMarker slider;
    public Label userFossilAreaLabelClass, instructionLabel;

    /// <summary>The same number on the knob, where the child looks while it slides.</summary>
    public Label thumbLabel;
    public GoButton submit;
    public Hero digger, professor;

    [NotCopied] public Excavation Excavation { get; private set; } = new([]);

    /// <summary>All fossils are found, and their squares are being counted.</summary>
    [NotCopied] public bool isAreaAmountSliderOn { get; private set; }

    /// <summary>The squares that are lifted for the answer.</summary>
    [NotCopied] protected IReadOnlyList<Cell> absorbedSandGridList { get; private set; } = [];

    protected override string AnswerText => $"{slider.Mark}";

    protected abstract string DiggingInstruction { get; }

    protected abstract string CountingInstruction { get; }

    public void OnClickSubmitButton()
    {
        if (isAreaAmountSliderOn)
            TrySubmit();
    }

    public void Found1FossilSandGrid()
    {
        OnFound();
        if (site.IsAllFound)
            Lock(StartUserSliderPanelOnAnimation());
    }

    public void ShowArea() => userFossilAreaLabelClass.Text = thumbLabel.Text = AnswerText;

    protected virtual void OnFound() { }

    protected override bool Judge(ResponseQuestion_P210 question) => slider.Mark == Excavation.Total;

    protected override void OnAnswerSubmitted() =>
        absorbedSandGridList = Excavation.Lift(site.FossilCells, slider.Mark, GameRandom.Dice);

    protected override IEnumerator<Wait> ShowFeedback(bool isRight) => IsTutorial ? ShowStepFeedback(isRight) : base.ShowFeedback(isRight);

    protected override void GenerateDummyQuestions() => dummyQuestionList =
    [
        new Excavation([new(8, false)]).ToRecord(), new Excavation([new(6, true)]).ToRecord(),
        new Excavation([new(8, false), new(2, true)]).ToRecord(), new Excavation([new(2, true), new(2, false)]).ToRecord(),
        new Excavation([new(24, true), new(2, false), new(2, true)]).ToRecord(),
    ];

    protected void SetUpQuestionDetail(ResponseQuestion_P210 question)
    {
        Excavation = Excavation.Read(question);
        var kinds = Excavation.Fossils.Select(_ => GameRandom.Range(0, FossilArt.Kinds)).ToArray();
        site.Fill(Excavation.Fossils, Excavation.Bury(GameRandom.Dice), kinds);
        fossilListPanel.Show(Excavation.Fossils, kinds);
        slider.Mark = 0;
        userFossilAreaLabelClass.Text = "";
        ShowSlider(false);
        instructionLabel.Text = "";
    }

    /// <summary>The fossils swell, and the slider takes the place of their list.</summary>
    protected virtual IEnumerator<Wait> StartUserSliderPanelOnAnimation()
    {
        const float swelling = 0.2f, turning = 0.1f, arrival = 0.3f;
        SwellFossils(1.1f, swelling);
        yield return swelling;
        SwellFossils(1, swelling);
        yield return turning;
        ShowSlider(true);
        yield return arrival;
    }

    protected void SwellFossils(float scale, float seconds)
    {
        foreach (var fossil in site.fossilObjectArray)
            fossil.Object.ScaleTo(scale, seconds);
    }

    protected void ShowSlider(bool isOn)
    {
        isAreaAmountSliderOn = fossilAreaInputPanel.Active = isOn;
        fossilListPanel.Object.Active = !isOn;
        if (!isOn)
            return;
        ShowArea();
        instructionLabel.ShowTerm(CountingInstruction);
    }

    /// <summary>The lifted squares are counted.</summary>
    protected void BlackenLifted(float seconds) => this.OneByOne(absorbedSandGridList.Index(), seconds, lifted =>
    {
        site[lifted.Item].ChangeGridToBlack(lifted.Index + 1);
        PlaySound("tick");
    });
}
