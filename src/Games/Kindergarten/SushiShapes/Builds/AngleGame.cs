using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.SushiShapes;

/// <summary>What the builds share that order by number and name. With a timer each question has its own time.</summary>
public abstract class AngleGame : SushiGame
{
    protected override float TimerSeconds => 30;

    protected override SushiOrder Read(ResponseQuestion_P112 question) => AngleOrders.Read(question);

    /// <summary>Two portions take a line each, so that no number is parted from its shape.</summary>
    protected override string WriteOrder(ResponseQuestion_P112 question)
    {
        string[] portions =
        [
            .. from portion in Order.Wanted
            let shape = Localiser.Translate(portion.Shape.Name(portion.Count)).ToLowerInvariant()
            select Localiser.Translate("{0} {1}##pieces", portion.Count, shape),
        ];
        return portions is [var first, var second] ? Localiser.Translate("{0} and\n{1}", first, second) : string.Concat(portions);
    }

    protected virtual IEnumerator<Wait> Uncover() => OpenMat();

    /// <summary>The pieces lie ready under the mat, and the child may begin while the bowl is on its way.</summary>
    protected override IEnumerator<Wait> ComeIn()
    {
        yield return Wait.For(LayOut());
        yield return Wait.For(Uncover());
        bowl.RideIn();
    }

    protected override IEnumerator<Wait> LayPieces()
    {
        foreach (var portion in Order.Laid)
            board.Lay(portion);
        yield break;
    }

    protected string Counts(string quadrilateral) =>
        $"hexagon: {bowl.Count(FlatShape.Hexagon)}, {quadrilateral}: {bowl.Count(FlatShape.Quadrilateral)}, "
        + $"pentagon: {bowl.Count(FlatShape.Pentagon)}, triangle: {bowl.Count(FlatShape.Triangle)}";
}

public sealed class P01_GameManager_112_AL : AngleGame
{
    protected override float BeforeWrongCard => 0.3f;

    protected override (float, float) Lingering => (0.2f, 0.1f);

    protected override string AnswerText => Counts("quadrilateral");

    protected override IEnumerator<Wait> Uncover() => OpenMat(seconds: 0.3f, rest: 0.5f);
}
