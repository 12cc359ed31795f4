using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.CheckIt;

/// <summary>A thing that pops up and is then examined with a tool.</summary>
public abstract class SpecimenExhibit : Exhibit
{
    protected const float ToolTime = 0.25f;

    private const float PopTime = 0.2f, LeaveTime = 0.4f, SpinTime = 0.9f, BurstTime = 0.1f, BurstScale = 1.6f;

    public Sprite amber_Obj;

    /// <summary>An exhibit that only stands on the answer's panel has none.</summary>
    public SceneObject? tool;

    /// <summary>The oldest build's way out: a right one bursts, a wrong one spins for longer.</summary>
    public bool leavesWildly;

    public override Picture? Keepsake => amber_Obj.Picture;

    public override IEnumerator<Wait> RunIn()
    {
        thing.Object.TurnTo(0, 0);
        thing.Object.FadeTo(1, PopTime);
        yield return thing.Object.ScaleTo(1, PopTime, Ease.BackOut);
        if (tool is not null)
            yield return Examine(tool);
    }

    public override IEnumerator<Wait> RunOut(bool isRight)
    {
        var seconds = !leavesWildly ? LeaveTime : isRight ? BurstTime : SpinTime;
        if (!isRight)
            thing.Object.Count(0, 360, seconds, angle => thing.Turned(angle));
        else if (leavesWildly)
            yield return thing.Object.ScaleTo(BurstScale, BurstTime);
        thing.Object.ScaleTo(0, seconds, Ease.In);
        yield return thing.Object.FadeTo(0, seconds);
    }

    public override void ShowAtOnce() => thing.Scaled(1).Faded(1);

    protected abstract Tween Examine(SceneObject tool);
}

/// <summary>A flat shape in a scanner, whose beam passes over it.</summary>
public sealed class ShapeExhibit : SpecimenExhibit
{
    public const int Size = 450, BeamY = 256;

    private const float ScanTime = 0.5f;

    public ShapeMarks marks;

    private static readonly Tint[] Tints = [Tint.Orange, Tint.Purple, Tint.Blue, Tint.Pink, Tint.Teal, Tint.Yellow];

    public override void SetUp(ResponseQuestion_CorrectCollector_New question, int look)
    {
        var specimen = Specimen.Read(question.question_object_1);
        amber_Obj.Turned(specimen.Turn).Picture = specimen.Shape.Tile(Size, Tints[look % Tints.Length]);
    }

    public override string Fact(ResponseQuestion_CorrectCollector_New question) =>
        GameSetting.GetLocalizedString(Facts.About(Specimen.Read(question.question_object_1).Shape, question.question ?? ""));

    public override void ShowMarks(ResponseQuestion_CorrectCollector_New question) =>
        marks.Show(Specimen.Read(question.question_object_1), question.question ?? "");

    public override void ClearMarks() => marks.Clear();

    /// <summary>The marks of the last shape stay until this one comes.</summary>
    public override IEnumerator<Wait> RunIn()
    {
        ClearMarks();
        return base.RunIn();
    }

    public override void PutToolAway() => tool?.MoveTo(0, BeamY, ToolTime);

    protected override Tween Examine(SceneObject tool) => tool.MoveTo(0, -BeamY, ScanTime, Ease.InOut);
}

/// <summary>A stone under a reading glass. The statement is what the glass finds in it.</summary>
public sealed class AmberExhibit : SpecimenExhibit
{
    public const float AwayX = -1300, AwayY = -300, AwayTurn = 35;

    public override void SetUp(ResponseQuestion_CorrectCollector_New question, int look) =>
        amber_Obj.Picture = CheckItArt.Amber(look % CheckItArt.Ambers);

    public override string Fact(ResponseQuestion_CorrectCollector_New question) => Sums.Write(Facts.WorkedOut(question.question ?? ""));

    public override void PutToolAway()
    {
        tool?.MoveTo(AwayX, AwayY, ToolTime, Ease.In);
        tool?.TurnTo(AwayTurn, ToolTime);
    }

    protected override Tween Examine(SceneObject tool)
    {
        tool.MoveTo(0, 0, ToolTime, Ease.Out);
        return tool.TurnTo(0, ToolTime);
    }
}
