using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.CheckIt;

/// <summary>
/// Even or odd is asked of a group at level 1, of a number at level 2 and of a sum at level 3. Level 4 doubles a group, level 5 a
/// number; a false double is the one before or after it.
/// </summary>
[QuestionsFor("141", "Vevevad Edovazavi 2", "Odd, even and doubles", Emblem = "cherries")]
public sealed class PictureStatements : QuestionMaker<ResponseQuestionsP03_i>
{
    private static readonly string[] Things = ["apple", "chick", "strawberry", "ladybird"];

    public static string Parity(int number) => number % 2 == 0 ? "EVEN" : "ODD";

    protected override ResponseQuestionsP03_i Make(int level, Random random)
    {
        var (isTrue, thing, half) = (random.Next(2) == 0, random.Pick(Things), random.Between(level == 4 ? 4 : 6, level == 4 ? 9 : 10));
        var picture = level switch
        {
            1 => new CountingPicture(thing, random.Between(1, 10)),
            2 => new(CountingPicture.Number, random.Between(1, 20)),
            3 => new(CountingPicture.Number, random.Between(1, 10), random.Between(1, 10)),
            4 => new(thing, half, half),
            _ => new(CountingPicture.Number, half, half),
        };
        var parity = Parity(isTrue ? picture.Total : picture.Total + 1);
        var total = isTrue ? picture.Total : random.Until(r => picture.Total + r.Pick([-2, 2]), near => near <= 20);
        return new()
        {
            question = level switch
            {
                1 => $"This group is {parity}",
                2 => $"This number is {parity}",
                3 => $"The sum is {parity}",
                _ => level == 5 && random.Next(2) == 0 ? $"The sum is {total}" : $"Together they make {total}",
            },
            answer = Verdict.Of(isTrue),
            answer_option_1 = Verdict.True,
            answer_option_2 = Verdict.False,
            image_id = picture.Name,
        };
    }
}
