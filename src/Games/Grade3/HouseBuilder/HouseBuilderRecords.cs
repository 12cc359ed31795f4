using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade3.HouseBuilder;

/// <summary>The question as the service sends it, for all three games. "0" and an empty text are the same: it isn't given.</summary>
public sealed class ResponseQuestion_Construction : ResponseQuestion
{
    /// <summary>Of the first rectangle: metres upwards and across, or tiles.</summary>
    public string? question_length_a { get; set; }
    public string? question_width_a { get; set; }
    public string? question_area_a { get; set; }

    public string? question_length_b { get; set; }
    public string? question_width_b { get; set; }
    public string? question_area_b { get; set; }

    /// <summary>The number of a figure in <see cref="SquareFigures"/>, from 1; "0" for a rectangle.</summary>
    public string? question_object_1 { get; set; }

    /// <summary>Rows and columns of a rectangle: "3,4".</summary>
    public string? question_object_2 { get; set; }
}
