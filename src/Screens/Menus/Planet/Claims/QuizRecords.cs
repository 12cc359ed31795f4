using static Tolvik.Game.Core.WWWProcessor;

namespace Tolvik.Screens.Menus;

// What the menu reads of the service's replies about class quizzes.
public sealed partial class UserInformationWindow
{
    public sealed class QuizList : ServerResponse
    {
        public QuizListData? data { get; set; }
    }

    public sealed record QuizListData(List<QuizListItem?>? active_quiz, List<QuizListItem?>? expired_quiz);

    /// <param name="rank">"none" until the child has played it.</param>
    public sealed record QuizListItem(int quiz_id, string? rank);

    public sealed class QuizNotification : ServerResponse
    {
        public QuizNotificationData? data { get; set; }
    }

    public sealed record QuizNotificationData(List<QuizNotificationReward?>? reward);

    /// <param name="position">"First", "Second", "Third" or another word; also a term.</param>
    public sealed record QuizNotificationReward(string? username, string? quiz_title, string? coins, string? position, string? status);
}
