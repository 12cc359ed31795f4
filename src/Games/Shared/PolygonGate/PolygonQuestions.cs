using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;
using static Tolvik.Games.Shared.PolygonKind;

namespace Tolvik.Games.Shared;

/// <summary>
/// 1: all corners are told. 2: two of them and the width. 3: one, with width and height. 4: the same where a tip stands over the
/// middle. 5: pentagons in any direction, whose square part has to be told from the roof.
/// </summary>
public abstract class PolygonQuestions : QuestionMaker<CoordinatePolygon>
{
    private const int Shortest = 2, Longest = 8;

    protected override CoordinatePolygon Make(int level, Random random) =>
        random.Until(draw => Place(Draw(draw.Pick(Kinds(level)), draw), draw), HasToBeRead);

    protected override IEnumerable<ResponseQuestion> Write(CoordinatePolygon polygon) =>
        [new PolygonRecord { question = polygon.Write(), answer = polygon.Write(), question_modifier = $"{polygon.Kind}" }];

    private static PolygonKind[] Kinds(int level) => level switch
    {
        1 => [Square, Rectangle, RightAngle, Triangle],
        // Two corners and the width leave a rectangle's height open.
        2 => [Square, RightAngle, Triangle],
        3 => [Square, Rectangle, RightAngle],
        4 => [Triangle, Triangle, PentagonUp, PentagonDown],
        _ => [PentagonUp, PentagonDown, PentagonLeft, PentagonRight, PentagonLeft, PentagonRight],
    };

    private static CoordinatePolygon Draw(PolygonKind kind, Random random)
    {
        // A tip over the middle needs an even side.
        var (side, even) = (random.Between(Shortest, Longest), random.Between(1, 3) * 2);
        var roof = random.Between(1, Math.Min(6, 2 * CoordinatePolygon.Reach - even));
        return kind switch
        {
            Square => CoordinatePolygon.Make(kind, side, side),
            Rectangle => CoordinatePolygon.Make(
                kind, side, random.Until(draw => draw.Between(Shortest, Longest), height => height != side)),
            RightAngle => CoordinatePolygon.Make(kind, side, random.Between(Shortest, Longest)),
            Triangle => CoordinatePolygon.Make(kind, random.Between(1, Longest / 2) * 2, side),
            PentagonUp or PentagonDown => CoordinatePolygon.Make(kind, even, even + roof),
            _ => CoordinatePolygon.Make(kind, even + roof, even),
        };
    }

    private static CoordinatePolygon Place(CoordinatePolygon polygon, Random random)
    {
        const int reach = CoordinatePolygon.Reach;
        return polygon.Moved(
            random.Between(-reach, reach - polygon.Corners.Max(corner => corner.Column)),
            random.Between(-reach, reach - polygon.Corners.Max(corner => corner.Row)));
    }

    /// <summary>It matters which number comes first, and which sign it has.</summary>
    private static bool HasToBeRead(CoordinatePolygon polygon) =>
        !polygon.Corners.ToHashSet().SetEquals(polygon.Corners.Select(corner => new Cell(corner.Row, corner.Column)))
        && polygon.Corners.Select(corner => (Math.Sign(corner.Column), Math.Sign(corner.Row)))
            .Where(quadrant => quadrant is { Item1: not 0, Item2: not 0 }).Distinct().Count() > 1;
}
