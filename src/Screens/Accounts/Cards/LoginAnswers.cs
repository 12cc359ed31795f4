using static Tolvik.Game.Core.WWWProcessor;

namespace Tolvik.Screens.Accounts;

/// <summary>Whom an answer names.</summary>
static class LoginAnswers
{
    /// <summary>Null for a failure, and for a success that names nobody.</summary>
    public static JsonResponse_StudentGameProfile? Profile(this Answer<JsonResponse_StudentLogin> answer) =>
        First(answer.Succeeded, answer.Reply.data?.game_profile);

    /// <inheritdoc cref="Profile(Answer{JsonResponse_StudentLogin})"/>
    public static JsonResponse_StudentGameProfile? Profile(this Answer<JsonResponse_ParentListOfStudent> answer) =>
        First(answer.Succeeded, answer.Reply.data?.game_profiles);

    /// <summary>An answer that names nobody, as the failure to tell: a success is then trouble with the service.</summary>
    public static Answer<T> NamingNobody<T>(this Answer<T> answer) where T : ServerResponse, new() =>
        answer.Succeeded ? answer with { Status = ResponseStatusType.FAILED_WITH_TECHNICAL_ISSUE } : answer;

    private static JsonResponse_StudentGameProfile? First(bool succeeded, JsonResponse_StudentGameProfile[]? profiles) =>
        succeeded && profiles is [{ id.Length: > 0, username.Length: > 0 } first, ..] ? first : null;
}
