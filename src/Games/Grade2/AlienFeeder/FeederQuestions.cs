using Tolvik.Engine;
using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade2.AlienFeeder;

/// <summary>A question is only its level: odd numbers, even ones, both again with scattered popcorn, and sums that are even.</summary>
[QuestionsFor(Appetite.OddsAndEvens, "Alien Feeder", "Odd and even numbers", Emblem = "popcorn")]
[Meant("different questions", "a level asks for odd or for even numbers; the foods ride by in a new order each time")]
[Meant("comes twice running", "a level asks for odd or for even numbers; the foods ride by in a new order each time")]
public sealed class ParityQuestions : QuestionMaker<ParityAppetite>
{
    protected override ParityAppetite Make(int level, Random random) => new(level);

    protected override IEnumerable<ResponseQuestion> Write(ParityAppetite question) => [new() { question = question.Request[0] }];
}

/// <summary>
/// "3x4" asks for three groups of four. First there are two or three groups, then three or four, then up to five. From level 4 on
/// the groups are only written, and they have more and more pieces.
/// </summary>
[QuestionsFor("244", "Alien Tamer", "Multiplication as repeated addition", Emblem = "dragon-face")]
public sealed class GroupQuestions : QuestionMaker<GroupAppetite>
{
    protected override GroupAppetite Make(int level, Random random)
    {
        var (fewest, most, smallest) = level switch { 1 => (2, 3, 1), 2 => (3, 4, 1), 3 => (3, 5, 2), 4 => (3, 5, 3), _ => (3, 5, 4) };
        var (groups, size) = (random.Between(fewest, most), random.Between(smallest, GroupAppetite.MostInGroup));
        return new($"{groups}x{size}", groups, size, level);
    }

    protected override IEnumerable<ResponseQuestion> Write(GroupAppetite question) =>
        [new() { question = question.Product, answer = question.Answer }];

    protected override IReadOnlyList<string> Choices(GroupAppetite question, int level, Random random) => question.Foods(random);
}
