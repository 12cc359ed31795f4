using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade1.RocketEngine;

public sealed class JsonResponse_P220 : JsonResponse<ResponseData_P220>;

public sealed class ResponseData_P220 : ResponseData<ResponseQuestion_P220>;

/// <summary>
/// The plain build takes several records for one question, with one port each. The adaptive build takes one record
/// that lists them all, separated by commas.
/// </summary>
public sealed class ResponseQuestion_P220 : ResponseQuestion
{
    /// <summary>Rocket Engine: what the port shows.</summary>
    public string? question_option_1 { get; set; }

    /// <summary>Rocket Engine: what the matching thruster shows.</summary>
    public string? question_option_2 { get; set; }
}
