using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade1.BreakingTens;

// The keys are those of planet 201, and so are the names.
public sealed class JsonResponse_P201 : JsonResponse<ResponseData_P201>;

public sealed class ResponseData_P201 : ResponseData<ResponseQuestion_P201>;

public sealed class ResponseQuestion_P201 : ResponseQuestion
{
    /// <summary>The number taken from.</summary>
    public string? question_option_1 { get; set; }

    /// <summary>The number taken away.</summary>
    public string? question_option_2 { get; set; }
    public string? question_option_3 { get; set; }
    public string? question_option_4 { get; set; }
    public string? question_option_5 { get; set; }
    public string? question_modifier { get; set; }
}
