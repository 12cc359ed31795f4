using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.JunkYard;

/// <summary>One item is measured twice, with two kinds of things or two rulers, and both lengths are set.</summary>
public abstract class DifferenceGame : JunkGame<ResponseQuestion_P240>
{
    private const float LongestRuler = 600;
    private static readonly Vector3 BesidePicture = new(-78, 2, 0), AboveWord = new(0, 32, 0);

    private const int ThingsInRow = 3, LevelWithWords = 5;

    private static readonly Vector2 ZeroEnd = new(-240, 0), ToolRest = new(20, 230), BesideOther = new(120, -80);

    public Ruler[] rulers = [];
    public AnswerKnob_JunkRecycler[] listAnswerKnob = [];
    public Label[] labelCurrentAnswer = [], labelCurrentAnswerUnit = [], objectMeasuringToolIconLabel = [];

    /// <summary>Pictures of the units: on the tools' buttons, and beside the lengths.</summary>
    public Sprite[] toolIcons = [], unitPictures = [];

    private readonly int[] entered = new int[2];

    [NotCopied] public JunkLengths Asked { get; private set; } = JunkLengths.Of(2, JunkUnit.Phone, JunkUnit.Transistor);

    public IReadOnlyList<int> Entered => entered;

    protected override float TimeBeforeFall => 0.4f;

    protected override float TimeAfterBreakdown => 1.4f;

    protected override bool HasAnswer => entered[0] > 0 && entered[1] > 0;

    protected override string AnswerText => $"{entered[0]} {Asked.FirstUnit.Name} + {entered[1]} {Asked.SecondUnit.Name}";

    protected override AnswerKnob_JunkRecycler FirstKnob => listAnswerKnob[entered[0] == 0 ? 0 : 1];

    protected override ResponseQuestion_P240 TutorialQuestion => (CurrentLevel switch
    {
        1 => JunkLengths.Of(2, JunkUnit.Phone, JunkUnit.Transistor),
        2 => JunkLengths.Of(1, JunkUnit.Frame, JunkUnit.Soda),
        _ => JunkLengths.Of(2, JunkUnit.Inch, JunkUnit.Centimeter),
    }).ToRecord();

    public void Turn(int knob, int step)
    {
        entered[knob] = Math.Clamp(entered[knob] + step, 0, JunkLengths.Highest);
        labelCurrentAnswer[knob].Text = $"{entered[knob]}";
    }

    public void EnableTool(int tool)
    {
        if (IsOpen)
            objectMeasuringTool[tool].TakeOut(ToolRest + tool * BesideOther, spriteMeasureJunk[0].Object.Angle);
    }

    protected override void SetUp(ResponseQuestion_P240 question)
    {
        Asked = JunkLengths.Read(question);
        labelCurrentQuestion.ShowTerm(question.question ?? JunkLengths.Prompt);
        var tilt = GameRandom.Range(45f, 65f);
        spriteMeasureJunk[0].Set(GameRandom.Pick(JunkArt.All), Asked.Length, tilt, JunkPiece.MiddleFrom(ZeroEnd, tilt, Asked.Length));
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
                unitPictures[i].Picture = RulerArt.Icon(thing);
        }
    }

    private void SetUpTool(int tool, JunkUnit unit, float tilt)
    {
        var size = unit.Size * Asked.Scale;
        if (unit.Thing is { } thing)
            rulers[tool].Show(thing, size, ThingsInRow);
        else
            rulers[tool].Show(RulerScale.Within(LongestRuler, size, unit.Name), tilt);
        objectMeasuringTool[tool].ToZero = rulers[tool].picture.Width / 2f;
        objectMeasuringToolIconLabel[tool].ShowTerm(unit.ToolName);
        toolIcons[tool].Picture = unit.Thing is { } pictured ? RulerArt.Icon(pictured) : RulerArt.RulerIcon(unit.Name);
    }

    protected override bool Judge(ResponseQuestion_P240 question) => entered[0] == Asked.First && entered[1] == Asked.Second;
}

/// <summary>The adaptive build: after a miss the item lies between both measures.</summary>
public sealed class GameManager_JunkDifferenceV2 : DifferenceGame
{
    private const float PanelRoom = 780;

    public Ruler[] solvedRulers = [];
    public Sprite solvedItem;

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P240 question)
    {
        panel.corrAnsUi_qLabel().Text = $"{Asked.First} {Localiser.Translate(Asked.FirstUnit.Words)} = {Asked.Second} {Localiser.Translate(Asked.SecondUnit.Words)}";
        var length = MathF.Min(PanelRoom, Asked.Length * 1.5f);
        solvedItem.Picture = spriteMeasureJunk[0].Kind.Picture((int)length);
        solvedItem.UseNaturalSize();
        Show(solvedRulers[0], Asked.First, Asked.FirstUnit);
        Show(solvedRulers[1], Asked.Second, Asked.SecondUnit);

        void Show(Ruler ruler, int count, JunkUnit unit)
        {
            if (unit.Thing is { } thing)
                ruler.Show(thing, length / count, count);
            else
                ruler.Show(new(count, length / count, unit.Name), 0);
        }
    }
}

/// <summary>The first-generation build.</summary>
public sealed class GameManager_JunkUniter : DifferenceGame;
