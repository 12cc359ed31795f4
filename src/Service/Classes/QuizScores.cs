using System.Text.Json;
using Tolvik.Game.Contract;
using Tolvik.Service.Data;
using Tolvik.Service.Play;

namespace Tolvik.Service.Classes;

/// <param name="Player">The player's id.</param>
/// <param name="Name">First name and initial, or a guest's nickname: all that other children learn.</param>
/// <param name="Place">From 1; no two share one.</param>
sealed record Standing(string Player, string Name, int Score, int Place, bool IsGuest, bool HasClaimed)
{
    /// <summary>Coins for the first places.</summary>
    public static IReadOnlyList<int> Prizes { get; } = [300, 200, 100];

    public int Prize => Prizes.ElementAtOrDefault(Place - 1);
}

/// <summary>Each child's best score in a quiz, and the places that follow from them.</summary>
sealed class QuizScores(Database data, Players players)
{
    /// <summary>A score that is no better changes nothing, so one that is sent twice counts once.</summary>
    public void Keep(Quiz quiz, Player player, int score) => data.Run($"""
        insert into quiz_score(quiz, player, score, turn)
        values ({quiz.Id}, {player.Id}, {score}, (select coalesce(max(turn), 0) + 1 from quiz_score where quiz = {quiz.Id}))
        on conflict(quiz, player) do update set score = excluded.score, turn = excluded.turn where excluded.score > score
        """);

    /// <summary>For the day on which the teacher's file doesn't have it any more.</summary>
    public void Remember(Quiz quiz) => data.Run($"""
        insert into quiz(id, content) values ({quiz.Id}, {JsonSerializer.Serialize(quiz)})
        on conflict(id) do update set content = excluded.content where content <> excluded.content
        """);

    /// <summary>As the teacher's file last had them.</summary>
    public List<Quiz> BegunBy(Player player) => Kept($"select content from quiz join quiz_start on quiz = id where player = {player.Id}");

    /// <summary>What the player has played and not been told the outcome of, whether the teacher's file still has it or not.</summary>
    public List<Quiz> Untold(Player player) =>
        Kept($"select content from quiz join quiz_score on quiz = id where player = {player.Id} and claimed = 0");

    /// <summary>Best first.</summary>
    public List<Standing> Board(Quiz quiz) => data.All($"""
        select p.id, p.first_name, p.initial, p.nickname1, p.nickname2, s.score, row_number() over (order by s.score desc, s.turn) as place,
            exists(select 1 from quiz_guest g where g.player = p.id and g.quiz = s.quiz), s.claimed
        from quiz_score s join player p on p.id = s.player where s.quiz = {quiz.Id} order by place
        """, row => new Standing(
            row.GetString(0), Name(AccountRules.NameOf(row.GetString(1), Nicknames.Chosen(row.GetInt32(3), row.GetInt32(4))), row.GetString(2)),
            row.GetInt32(5), row.GetInt32(6), row.GetBoolean(7), row.GetBoolean(8)));

    /// <summary>Null for who hasn't played it.</summary>
    public Standing? Of(Quiz quiz, Player player) => Board(quiz).Find(standing => standing.Player == player.Id);

    /// <summary>Pays the first time.</summary>
    public void Claim(Quiz quiz, Player player, Standing standing)
    {
        if (data.Run($"update quiz_score set claimed = 1 where quiz = {quiz.Id} and player = {player.Id} and not claimed") > 0)
            players.Pay(player, standing.Prize);
    }

    private List<Quiz> Kept(FormattableString select) => data.All(select, row => JsonSerializer.Deserialize<Quiz>(row.GetString(0))!);

    private static string Name(string first, string lastName) => AccountRules.InitialOf(lastName) is { Length: > 0 } initial ? $"{first} {initial}." : first;
}
