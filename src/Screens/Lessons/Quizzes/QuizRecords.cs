namespace Tolvik.Screens.Lessons;

// The service's replies about class quizzes.
public sealed partial class _QuizControl
{
    public sealed record JsonQuiz(string? status, QuizListData? data);

    public sealed record QuizListData(
        List<QuizRewards?>? quiz_reward_coins, List<QuizListItem?>? active_quiz, int active_quiz_count,
        List<QuizListItem?>? expired_quiz, int expired_quiz_count);

    /// <param name="difficulty">The game's level, 1 to 5.</param>
    /// <param name="type">"guest" for a quiz that was joined by its code.</param>
    /// <param name="rank">The child's place; "none" without a result.</param>
    /// <param name="remaining_time">In hours.</param>
    public sealed record QuizListItem(
        int quiz_id, int planet_id, int difficulty, string? type, string? title, string? note, string? code,
        string? start_date, string? end_date, string? rank, int remaining_time, int remaining_days);

    public sealed record QuizRewards(string? first_position, string? second_position, string? third_position);

    public sealed record QuizScore(string? status, QuizScoreData? data);

    /// <param name="status">"empty" while nobody has a result.</param>
    /// <param name="leader_board">In the order in which it is shown.</param>
    public sealed record QuizScoreData(
        string? status, List<QuizScoreDataQuizInfo?>? quiz_info, List<QuizScoreDataGameInfo?>? game_info,
        List<QuizScoreDataLeaderboard?>? leader_board);

    public sealed record QuizScoreDataQuizInfo(
        int quiz_id, int created_by, int difficulty, int total_invited_players, string? title, string? code, string? note,
        string? type, string? status, string? start_date, string? end_date, QuizRewards? reward);

    public sealed record QuizScoreDataGameInfo(int planet_id, string? common_core_code);

    /// <param name="student_id">A game code, which the service tells of the asker alone.</param>
    public sealed record QuizScoreDataLeaderboard(int score, string? student_id, string? student_name, string? type, string? position);
}
