using static Tolvik.Game.Core.WWWProcessor;

namespace Tolvik.Screens.Accounts;

/// <summary>Finds out which player a service's answer is about.</summary>
static class LoginAnswers
{
    /// <summary>Null for a failure, and for a success that names nobody.</summary>
    public static JsonResponse_StudentGameProfile? Profile(this Answer<JsonResponse_StudentLogin> answer) =>
        First(answer.Succeeded, answer.Reply.data?.game_profile);

    /// <inheritdoc cref="Profile(Answer{JsonResponse_StudentLogin})"/>
    public static JsonResponse_StudentGameProfile? Profile(this Answer<JsonResponse_ParentListOfStudent> answer) =>
        First(answer.Succeeded, answer.Reply.data?.game_profiles);

    /// <summary>For a success that names nobody: the same answer as a failure of the service, to be shown to the player.</summary>
    public static Answer<T> NamingNobody<T>(this Answer<T> answer) where T : ServerResponse, new() =>
        answer.Succeeded ? answer with { Status = ResponseStatusType.FAILED_WITH_TECHNICAL_ISSUE } : answer;

    private static JsonResponse_StudentGameProfile? First(bool succeeded, JsonResponse_StudentGameProfile[]? profiles) =>
        succeeded && profiles is [{ id.Length: > 0, username.Length: > 0 } first, ..] ? first : null;
}
