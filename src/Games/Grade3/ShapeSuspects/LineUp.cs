using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade3.ShapeSuspects;

/// <summary>One question: what is known of the culprit, and the three who may have been it.</summary>
public sealed record LineUp(string Description, Suspect Culprit, Suspect One, Suspect Other) : IQuestion<ResponseQuestion_P257>
{
    public IReadOnlyList<Suspect> Suspects => [Culprit, One, Other];

    /// <summary>The family of all three suspects. It is the title, so it mustn't tell who the culprit is.</summary>
    public string Family =>
        Suspects.Any(suspect => suspect.Shape.Sides != Culprit.Shape.Sides) ? "Shape"
        : Culprit.Shape.Sides == 3 ? "Triangle" : "Quadrilateral";

    /// <summary>Throws over a question that can't be answered; the host then says a kind word and leads back.</summary>
    public static LineUp Read(ResponseQuestion_P257 record, string planet)
    {
        Suspect[] suspects =
            [.. new[] { record.answer, record.answer_option_1, record.answer_option_2 }.Select(id => Gang.Find(planet, id))];
        var areThree = suspects.DistinctBy(suspect => suspect.CodeName).Count() == suspects.Length;
        return areThree && record.question_2 is { Length: > 0 } description
            ? new(description, suspects[0], suspects[1], suspects[2])
            : throw new FormatException($"Question {record.id} has no three suspects to tell apart");
    }

    public ResponseQuestion_P257 ToRecord() => new()
    {
        difficulty = "1", question = Description, question_1 = Family, question_2 = Description,
        answer = Culprit.Id, answer_option_1 = One.Id, answer_option_2 = Other.Id,
    };
}
