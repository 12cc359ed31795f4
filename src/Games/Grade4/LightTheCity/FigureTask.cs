using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade4.LightTheCity;

/// <summary>One question.</summary>
/// <param name="Size">Dots in a row.</param>
/// <param name="Definition">The hint that the child reads.</param>
public sealed record FigureTask(Figure Figure, int Size, string Definition) : IQuestion<ResponseQuestion_P303>
{
    public const int Small = 3, Large = 4;

    /// <summary>Throws over what nobody can draw; the host then says a kind word and leads back.</summary>
    public static FigureTask Read(ResponseQuestion_P303 record) =>
        Figures.Find(record.question) is { } figure && record.question_param_1 is "3" or "4"
        && new FigureTask(figure, record.question_param_1[0] - '0', record.question_param_2 ?? "") is { CanBeDrawn: true } task
            ? task
            : throw new FormatException($"Question {record.id} asks for no figure that can be drawn");

    /// <summary>Only the large grid has two lines side by side that go on at both ends.</summary>
    public bool CanBeDrawn => Figure != Figure.Parallel || Size == Large;

    /// <summary>One of the drawings that are right.</summary>
    public IReadOnlyList<Stroke> Solution
    {
        get
        {
            var last = Size - 1;
            return Figure switch
            {
                Figure.LineSegment => [Of(0, 1, last, 1)],
                Figure.Line => [Of(-1, 1, Size, 1)],
                Figure.Ray => [Of(0, 1, Size, 1)],
                Figure.RightAngle => [Of(0, 0, 0, last), Of(0, last, last, last)],
                Figure.AcuteAngle => [Of(last, 0, 0, last), Of(0, last, last, last)],
                Figure.ObtuseAngle => [Of(0, 0, last - 1, last - 1), Of(last - 1, last - 1, last, last - 1)],
                Figure.Perpendicular => [Of(1, 0, 1, last), Of(0, 1, last, 1)],
                _ => [Of(-1, 1, Size, 1), Of(-1, 2, Size, 2)],
            };

            static Stroke Of(int column, int row, int endColumn, int endRow) => new(new(column, row), new(endColumn, endRow));
        }
    }

    public ResponseQuestion_P303 ToRecord() => new()
    {
        difficulty = "1", question = Figure.Name(), answer = Figure.Name(),
        question_param_1 = $"{Size}", question_param_2 = Definition,
    };
}
