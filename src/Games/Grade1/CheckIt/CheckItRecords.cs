using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade1.CheckIt;

/// <summary>A statement about a shape, a clock or nothing but itself, as the service sends it.</summary>
public sealed class ResponseQuestion_CorrectCollector_New : ResponseQuestion
{
    /// <summary>"A" for an analog clock, "D" for a digital one.</summary>
    public string? question_type { get; set; }
    public string? shapeID { get; set; }

    /// <summary>The shape's number from 1, or the hour.</summary>
    public string? question_object_1 { get; set; }

    /// <summary>The minutes.</summary>
    public string? question_object_2 { get; set; }
    public string? image_id { get; set; }
}

/// <summary>A statement about a picture, as the service sends it.</summary>
public sealed class ResponseQuestionsP03_i : ResponseQuestion
{
    public string? answer_option_1 { get; set; }
    public string? answer_option_2 { get; set; }

    /// <summary>See <see cref="CountingPicture"/>.</summary>
    public string? image_id { get; set; }
}
