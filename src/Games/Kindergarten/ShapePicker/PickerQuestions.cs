using Tolvik.Game.Framework;

namespace Tolvik.Games.Kindergarten.ShapePicker;

/// <summary>
/// 1: sizes, and the names of flat shapes among flat ones. 2: flat or solid, and those names among solids too. 3: the names of
/// solids. 4: counting up to five sides or corners. 5: mostly the corners of solids, up to eight, of which some are at the back.
/// </summary>
[QuestionsFor(PickerScene.Planet, "Shape Picker", "Properties of flat and solid shapes", Emblem = "cupcake")]
public sealed class PickerQuestions : QuestionMaker<ShapeOrder>
{
    private static readonly ShapeType[] Flats = [.. ShapeTypes.All.Where(shape => !shape.IsSolid())];
    private static readonly ShapeType[] Solids = [.. ShapeTypes.All.Where(shape => shape.IsSolid())];

    protected override ShapeOrder Make(int level, Random random) => (level, random.Next(3)) switch
    {
        (1, 0) => BySize(random),
        (1, _) => ByName(random.Pick(Flats), Flats, random),
        (2, 0) => FlatOrSolid(random),
        (2, _) => ByName(random.Pick(Flats), ShapeTypes.All, random),
        (3, _) => ByName(random.Pick(Solids), ShapeTypes.All, random),
        (4, 0) => BySides(Pointed(Flats, random), random),
        (4, _) => ByCorners(Pointed([.. Flats, ShapeType.PR], random), random),
        (_, 0) => ByCorners(Pointed(Flats, random), random),
        _ => ByCorners(random.Pick([ShapeType.BX, ShapeType.LBX, ShapeType.PR]), random),
    };

    protected override IReadOnlyList<string> Choices(ShapeOrder question, int level, Random random) =>
        random.Shuffled(question.Options.Select(shape => $"{shape}"));

    /// <summary>Each number of corners comes equally often, however many shapes have it.</summary>
    private static ShapeType Pointed(IEnumerable<ShapeType> shapes, Random random) =>
        random.Pick([.. random.Pick([.. shapes.Where(shape => shape.Corners() > 0).GroupBy(shape => shape.Corners())])]);

    /// <summary>Flat ones only: a solid looks now larger and now smaller as it turns.</summary>
    private static ShapeOrder BySize(Random random) =>
        Order(random.Next(2) == 0 ? "It's the biggest one." : "It's the smallest one.", random.Pick(Flats), Flats, random);

    private static ShapeOrder FlatOrSolid(Random random) => random.Next(2) == 0
        ? Order("It's a flat shape.", random.Pick(Flats), Solids, random)
        : Order("It's a solid shape.", random.Pick(Solids), Flats, random);

    private static ShapeOrder ByName(ShapeType wanted, IEnumerable<ShapeType> among, Random random) =>
        Order($"It's a {wanted.Word()}.", wanted, among.Where(shape => !shape.IsA(wanted)), random);

    private static ShapeOrder ByCorners(ShapeType wanted, Random random) =>
        Order($"It has {wanted.Corners()} corners.", wanted, ShapeTypes.All.Where(shape => shape.Corners() != wanted.Corners()), random);

    /// <summary>Among flat ones only: the faces of a solid are often called its sides.</summary>
    private static ShapeOrder BySides(ShapeType wanted, Random random) =>
        Order($"It has {wanted.Edges()} sides.", wanted, Flats.Where(shape => shape.Edges() != wanted.Edges()), random);

    /// <summary>Where it can be, one of the others has corners and is as flat or as solid as the wanted one, so none stands out.</summary>
    private static ShapeOrder Order(string sentence, ShapeType wanted, IEnumerable<ShapeType> misfits, Random random)
    {
        var others = random.Shuffled(misfits.Where(shape => shape != wanted));
        var near = others.FirstOrDefault(shape => shape.IsSolid() == wanted.IsSolid() && shape.Corners() > 0, others[0]);
        var pair = new[] { near, random.Pick([.. others.Where(shape => shape != near)]) };
        return new(sentence, wanted, pair.Min(), pair.Max());
    }
}
