using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.JunkYard;

/// <summary>One item is measured twice, with two kinds of things or two rulers, and both lengths are set.</summary>
public abstract class DifferenceGame : JunkGame<ResponseQuestion_P240>
{
    private static readonly Vector3 BesidePicture = new(-78, 2, 0), AboveWord = new(0, 32, 0);

    private const int LevelWithWords = 5;

    private static readonly Vector2 ZeroEnd = new(-275, -125), ToolRest = new(20, 230), OtherSide = new(-240, -150);

    // For the first unit, and for the second one.
    public List<Ruler> rulers = [];
    public List<AnswerKnob_JunkRecycler> listAnswerKnob = [];
    public List<Label> labelCurrentAnswer = [], labelCurrentAnswerUnit = [], objectMeasuringToolIconLabel = [];

    /// <summary>Pictures of the units: on the tools' buttons, and beside the lengths.</summary>
    public List<Sprite> toolIcons = [], unitPictures = [];

    protected readonly int[] entered = new int[2];

    [NotCopied] public JunkLengths Asked { get; private set; } = JunkLengths.Of(2, JunkUnit.Phone, JunkUnit.Transistor);

    protected override float TimeBeforeFall => 0.4f;

    protected override float TimeAfterBreakdown => 1.4f;

    protected override bool HasAnswer => entered[0] > 0 && entered[1] > 0;

    protected override string AnswerText => Asked.Answer(entered[0], entered[1]);

    protected override AnswerKnob_JunkRecycler FirstKnob => listAnswerKnob[NextUnit];

    protected override MeasuringTool NextTool => objectMeasuringTool[NextUnit];

    protected string Solution => string.Join(' ',
        Asked.FirstUnit.Tell(Asked.First), Asked.IsExact ? "=" : Localiser.Translate("is about"), Asked.SecondUnit.Tell(Asked.Second));

    private int NextUnit =>
        entered[0] == 0 || objectMeasuringTool[0].Laid.Count == 0 || IsTutorial && entered[0] != Asked.First ? 0 : 1;

    protected override IEnumerable<(AnswerKnob_JunkRecycler, int)> TurnsToAnswer =>
        [(listAnswerKnob[0], Asked.First - entered[0]), (listAnswerKnob[1], Asked.Second - entered[1])];

    protected override ResponseQuestion_P240 TutorialQuestion => (CurrentLevel switch
    {
        1 => JunkLengths.Of(2, JunkUnit.Phone, JunkUnit.Transistor),
        2 => JunkLengths.Of(1, JunkUnit.Frame, JunkUnit.Soda),
        _ => JunkLengths.Of(2, JunkUnit.Inch, JunkUnit.Centimeter),
    }).ToRecord();

    /// <summary>A row that is too short is moved on before its number is set.</summary>
    public override Gesture NextGesture()
    {
        if (HasAnswer || !NextTool.row!.onward.ActiveInHierarchy)
            return base.NextGesture();
        var way = 2 * NextTool.ToZero * spriteMeasureJunk[0].Direction;
        return Gesture.Slide(NextTool.Object, way.X, way.Y);
    }

    public void Turn(int knob, int step)
    {
        entered[knob] = Math.Clamp(entered[knob] + step, 0, JunkLengths.Highest);
        labelCurrentAnswer[knob].Text = $"{entered[knob]}";
    }

    public void EnableTool(int tool)
    {
        if (IsOpen)
            objectMeasuringTool[tool].TakeOut(ToolRest + tool * OtherSide);
    }

    protected override void SetUp(ResponseQuestion_P240 question)
    {
        Asked = JunkLengths.Read(question);
        labelCurrentQuestion.ShowTerm(question.question ?? JunkLengths.Prompt);
        var tilt = GameRandom.Range(45f, 65f);
        var kind = YardJunk.Deal(Asked.FirstUnit.Name, Asked.First)[0];
        spriteMeasureJunk[0].Set(kind, Asked.Length, tilt, JunkPiece.MiddleFrom(ZeroEnd, tilt, Asked.Length));
        JunkUnit[] units = [Asked.FirstUnit, Asked.SecondUnit];
        foreach (var (i, unit) in units.Index())
        {
            listAnswerKnob[i].Reset();
            Turn(i, -JunkLengths.Highest);
            SetUpTool(i, unit, tilt);
            if (unit.Thing is null)
                labelCurrentAnswerUnit[i].Text = unit.Name;
            else
                labelCurrentAnswerUnit[i].ShowTerm(unit.Words);
            var isPictured = unit.Thing is not null && CurrentLevel < LevelWithWords;
            (unitPictures[i].Object.Active, labelCurrentAnswerUnit[i].Object.Active) = (isPictured, !isPictured);
            labelCurrentAnswer[i].Object.LocalPosition = isPictured ? BesidePicture : AboveWord;
            if (unit.Thing is { } thing)
                unitPictures[i].Become(RulerArt.Icon(thing));
        }
    }

    private void SetUpTool(int tool, JunkUnit unit, float tilt)
    {
        var size = unit.Size * Asked.Scale;
        if (unit.Thing is { } thing)
        {
            rulers[tool].Show(thing, size, JunkLengths.ThingsInRow);
            objectMeasuringTool[tool].row!.Thing = thing;
        }
        else
        {
            var scale = RulerScale.OfLength(JunkLengths.RulerLength, size, unit.Name);
            rulers[tool].Show(scale with { LiesAbove = tool == 1, MeetsFeet = Asked.HasFeet }, tilt);
        }
        objectMeasuringTool[tool].ToZero = rulers[tool].picture.Width / 2f;
        var row = objectMeasuringTool[tool].row!;
        row.grip.Center = new(rulers[tool].picture.Width / 2f + 50, 0);
        row.onward.LocalPosition = new(row.grip.Center, 0);
        objectMeasuringTool[tool].Step = unit.Thing is null ? 0 : size;
        objectMeasuringToolIconLabel[tool].ShowTerm(unit.ToolName);
        toolIcons[tool].Picture = unit.Thing is { } pictured ? RulerArt.Icon(pictured) : RulerArt.RulerIcon(unit.Name);
    }

    protected override void OnAnswerSubmitted() => labelCurrentQuestion.Text = "";

    protected override bool Judge(ResponseQuestion_P240 question) => entered[0] == Asked.First && entered[1] == Asked.Second;

    protected override void FillProof()
    {
        labelCurrentQuestion.Text = Solution;
        StrikeOut(labelCurrentAnswer.Where((_, i) => entered[i] != (i == 0 ? Asked.First : Asked.Second)));
    }
}
