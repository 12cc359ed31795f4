using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Kindergarten.ShapePicker;

/// <summary>
/// 1: sizes, and the names of flat shapes among flat ones. 2: flat or solid, and those names among solids too. 3: the names of
/// solids. 4: counting up to five sides or corners. 5: corners, vertices and edges, up to twelve.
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
        (4, 0) => ByEdges(Pointed(Flats, random), "sides", random),
        (4, _) => ByCorners(Pointed([.. Flats, ShapeType.PR], random), "corners", random),
        (_, 0) => ByEdges(Pointed(ShapeTypes.All, random), "edges", random),
        (_, 1) => ByCorners(Pointed(ShapeTypes.All, random), "vertices", random),
        _ => ByCorners(Pointed(Solids, random), "corners", random),
    };

    protected override IReadOnlyList<string> Choices(ShapeOrder question, int level, Random random) =>
        random.Shuffled(question.Options.Select(shape => $"{shape}"));

    /// <summary>Each number of corners comes equally often, however many shapes have it.</summary>
    private static ShapeType Pointed(IEnumerable<ShapeType> shapes, Random random) =>
        random.Pick([.. random.Pick([.. shapes.Where(shape => shape.Corners() > 0).GroupBy(shape => shape.Corners())])]);

    private static ShapeType[] KinOf(ShapeType shape) => shape.IsSolid() ? Solids : Flats;

    /// <summary>Flat ones only: a solid looks now larger and now smaller as it turns.</summary>
    private static ShapeOrder BySize(Random random) =>
        Order(random.Next(2) == 0 ? "It's the biggest one." : "It's the smallest one.", random.Pick(Flats), Flats, random);

    private static ShapeOrder FlatOrSolid(Random random) => random.Next(2) == 0
        ? Order("It's a flat shape.", random.Pick(Flats), Solids, random)
        : Order("It's a solid shape.", random.Pick(Solids), Flats, random);

    private static ShapeOrder ByName(ShapeType wanted, IEnumerable<ShapeType> among, Random random) =>
        Order($"It's a {wanted.Word()}.", wanted, among.Where(shape => !shape.IsA(wanted)), random);

    private static ShapeOrder ByCorners(ShapeType wanted, string word, Random random) =>
        Order($"It has {wanted.Corners()} {word}.", wanted, ShapeTypes.All.Where(shape => shape.Corners() != wanted.Corners()), random);

    /// <summary>Among its own kind only: the faces of a solid are often called its sides.</summary>
    private static ShapeOrder ByEdges(ShapeType wanted, string word, Random random) =>
        Order($"It has {wanted.Edges()} {word}.", wanted, KinOf(wanted).Where(shape => shape.Edges() != wanted.Edges()), random);

    /// <summary>Where it can be, one of the others has corners and is as flat or as solid as the wanted one, so none stands out.</summary>
    private static ShapeOrder Order(string sentence, ShapeType wanted, IEnumerable<ShapeType> misfits, Random random)
    {
        var others = random.Shuffled(misfits.Where(shape => shape != wanted));
        var near = others.FirstOrDefault(shape => shape.IsSolid() == wanted.IsSolid() && shape.Corners() > 0, others[0]);
        var pair = new[] { near, random.Pick([.. others.Where(shape => shape != near)]) };
        return new(sentence, wanted, pair.Min(), pair.Max());
    }
}
