namespace Tolvik.Screens.Lessons;

/// <summary>The service's reply: a whole test, in its order.</summary>
public sealed class PrePost_GetQuestion
{
    public string? status { get; set; }
    public List<PrePost_Question>? data { get; set; }
}

public sealed class PrePost_Question
{
    public string? id { get; set; }
    public string? topic { get; set; }
    public string? grade { get; set; }
    public string? question { get; set; }

    /// <summary>A picture's address, or a second line of text.</summary>
    public string? sprite_id { get; set; }

    public string? question_type_id { get; set; }

    /// <summary>The right one. Each choice is a text or a picture's address.</summary>
    public string? answer_choice_a { get; set; }

    public string? answer_choice_b { get; set; }
    public string? answer_choice_c { get; set; }
    public string? answer_choice_d { get; set; }
    public string? difficulty { get; set; }

    public static bool IsPicture(string? value) => value is not null && (value.Contains("https:") || value.Contains("http:"));

    /// <summary>The right one comes first.</summary>
    public string[] Choices() => [answer_choice_a ?? "", answer_choice_b ?? "", answer_choice_c ?? "", answer_choice_d ?? ""];

    public IEnumerable<string> PictureAddresses() => Choices().Prepend(sprite_id ?? "").Where(IsPicture);
}

public sealed class PrePost_Result
{
    public string? game_type { get; set; }
    public string? grade { get; set; }
    public string? system_id { get; set; }
    public string? total_time { get; set; }
    public string? is_completed { get; set; }
    public List<PrePost_UserAnswer> answers { get; set; } = [];
}

/// <param name="answer">The chosen text, or the chosen picture's address.</param>
/// <param name="correct">"1" or "0".</param>
public sealed record PrePost_UserAnswer(string? id, string? question, string answer, string correct);
