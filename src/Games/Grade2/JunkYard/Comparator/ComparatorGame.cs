using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.JunkYard;

/// <summary>Two pieces of junk are measured. The child may note both lengths, and sets their difference.</summary>
public abstract class ComparatorGame : JunkGame<ResponseQuestion_P228>
{
    /// <summary>The distance between the two pieces.</summary>
    private const float Apart = 230;

    private const float TagGap = 46, FlatShift = 150;

    private const float LongestPiece = 460, LargestUnit = 90, LongestRuler = 540;

    /// <summary>How fast the ruler lines up with the piece that it lies over.</summary>
    private const float AligningRate = 16;

    private static readonly Vector2 Bay = new(-90, 250), ToolRest = new(30, 70);

    public Ruler ruler;
    public MeasuringTool rulerTool;

    /// <summary>For the first length, the second one, and the difference.</summary>
    public AnswerKnob_JunkRecycler[] listAnswerKnob = [];
    public Label[] readouts = [];

    /// <summary>Number the pieces, at their lower ends.</summary>
    public List<Sprite> tags = [];

    private readonly int[] values = new int[3];

    [NotCopied] public JunkPair Asked { get; private set; } = new(5, 3);

    /// <summary>It changes the words and the kind of junk. On the stage a piece of 5 is as long in any unit.</summary>
    [NotCopied] public string measuringUnit { get; private set; } = "cm";

    public int Difference => values[2];

    protected override bool HasAnswer => Difference > 0;

    protected override string AnswerText => $"{Difference}";

    protected override AnswerKnob_JunkRecycler FirstKnob => listAnswerKnob[Array.IndexOf(values, 0)];

    protected override JunkPiece? NextPiece =>
        spriteMeasureJunk.Where((_, i) => IsTutorial ? values[i] != Lengths[i] : values[i] == 0).FirstOrDefault();

    protected override IEnumerable<(AnswerKnob_JunkRecycler, int)> TurnsToAnswer =>
        listAnswerKnob.Select((knob, i) => (knob, Lengths[i] - values[i]));

    /// <summary>What the knobs should read.</summary>
    private int[] Lengths => [Asked.First, Asked.Second, Asked.Difference];

    protected override ResponseQuestion_P228 TutorialQuestion => new JunkPair(5, 3).ToRecord();

    /// <summary>How the two pieces lie, in degrees.</summary>
    protected abstract (float First, float Second) Tilts(int level);

    public void Turn(int knob, int step)
    {
        values[knob] = Math.Clamp(values[knob] + step, 0, JunkPair.Highest);
        readouts[knob].Text = $"{values[knob]} {measuringUnit}";
    }

    public void EnableRuler()
    {
        if (IsOpen)
            rulerTool.TakeOut(ToolRest);
    }

    protected override void SetUp(ResponseQuestion_P228 question)
    {
        Asked = JunkPair.Read(question);
        labelCurrentQuestion.ShowTerm(question.question ?? JunkPair.Prompt);
        measuringUnit = CurrentLevel switch
        {
            2 => "in",
            3 => GameRandom.Pick(["cm", "in"]),
            4 => GameRandom.Pick(["in", "ft"]),
            5 => GameRandom.Pick(["cm", "in", "ft"]),
            _ => "cm",
        };
        Paint(readouts, Color.White);
        for (var i = 0; i < values.Length; i++)
        {
            listAnswerKnob[i].Reset();
            Turn(i, -JunkPair.Highest);
        }
        var tilts = Tilts(CurrentLevel);
        // The left piece is the steeper one, so they never lie across each other.
        var (first, second) = (MathF.Max(tilts.First, tilts.Second), MathF.Min(tilts.First, tilts.Second));
        var perUnit = MathF.Min(LargestUnit, LongestPiece / Asked.Longest);
        var aside = JunkPiece.DirectionOf((first + second) / 2 - 90) * Apart / 2;
        var kinds = YardJunk.Deal(measuringUnit, Asked.First, Asked.Second);
        // Where they lie flat, their ends keep clear of the ruler's button.
        var direction = JunkPiece.DirectionOf((first + second) / 2);
        var ground = Bay + new Vector2(direction.X * FlatShift, 0) - direction * LongestPiece / 2;
        Place(0, Asked.First, first, ground - aside);
        Place(1, Asked.Second, second, ground + aside);
        ruler.Show(RulerScale.Within(LongestRuler, perUnit, measuringUnit), first);
        rulerTool.ToZero = ruler.picture.Width / 2f;

        void Place(int piece, int units, float tilt, Vector2 zeroEnd)
        {
            spriteMeasureJunk[piece].Set(kinds[piece], units * perUnit, tilt, JunkPiece.MiddleFrom(zeroEnd, tilt, units * perUnit));
            tags[piece].At(-units * perUnit / 2 - TagGap, 0).Turned(-tilt);
        }
    }

    protected override void Update()
    {
        if (!rulerTool.IsOut)
            return;
        var way = Kit.DeltaAngle(rulerTool.Object.Angle, rulerTool.Nearest.Object.Angle);
        if (MathF.Abs(way) > 0.01f)
            rulerTool.Object.Angle += way * MathF.Min(1, AligningRate * GameClock.FrameTime);
    }

    protected override bool Judge(ResponseQuestion_P228 question) => Difference == Asked.Difference;

    protected string Solution =>
        $"{Asked.Longest} {measuringUnit} − {Asked.Longest - Asked.Difference} {measuringUnit} = {Asked.Difference} {measuringUnit}";

    /// <summary>What was set wrong is struck out, and a length that wasn't noted is written there.</summary>
    protected override void FillProof()
    {
        labelCurrentQuestion.Text = Solution;
        foreach (var (i, right) in Lengths.Index())
            if (values[i] == 0)
                readouts[i].Text = $"{right} {measuringUnit}";
            else if (values[i] != right)
                StrikeOut([readouts[i]]);
    }
}
