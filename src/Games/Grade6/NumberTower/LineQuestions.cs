using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade6.NumberTower;

/// <summary>
/// 1: up to three more or less, on a line of ones. 2: opposites. 3: between two numbers, in fives. 4: the distance from 0, which isn't in
/// the middle. 5: more or less across 0, on a line that doesn't show it.
/// <para>Wrong ones stand beside the right one, and where a forgotten sign or the wrong direction leads.</para>
/// </summary>
[QuestionsFor(LineScene.Planet, "Number Line Friends", "Values on a number line", Emblem = "cat-face")]
public sealed class LineQuestions : QuestionMaker<LineQuestions.Asked>
{
    /// <param name="Values">Places on the line of those who stand there, from the left.</param>
    public sealed record Asked(
        string Text, int? First, int? Second, int Lowest, int Step, IReadOnlyList<int> Values, int Answer, int Environment)
    {
        public int LabelOf(int place) => Lowest + place * Step;
    }

    protected override Asked Make(int level, Random random)
    {
        // Neither the outer ones nor those in the middle are asked for more often.
        var rank = random.Next(Count(level));
        return random.Until(dice => Draw(level, dice), asked => asked.Values.Order().ElementAt(rank) == asked.Answer);
    }

    protected override IEnumerable<ResponseQuestion> Write(Asked asked) =>
    [
        new ResponseQuestion_P75_New
        {
            question = string.Join(',', asked.Values.Select(asked.LabelOf)),
            answer = $"{asked.LabelOf(asked.Answer)}",
            questionparam_1 = asked.Text,
            questionparam_2 = $"{asked.First}",
            questionparam_3 = $"{asked.Second}",
            questionparam_4 = $"{asked.Environment}",
            questionparam_5 = string.Join(',', Enumerable.Range(0, Lineup.Places).Select(asked.LabelOf)),
        },
    ];

    protected override string Identity(Asked asked) =>
        $"{asked.Text} {asked.First} {asked.Second} {asked.Lowest} {string.Join(' ', asked.Values)}";

    protected override IReadOnlyList<string> Choices(Asked asked, int level, Random random) =>
        [.. asked.Values.Select(place => $"{asked.LabelOf(place)}")];

    private static int Count(int level) => level < 3 ? 3 : Lineup.MostValues;

    private static Asked Draw(int level, Random dice)
    {
        int[] places = [.. Enumerable.Range(0, Lineup.Places)];
        var environment = dice.Between(1, 3);
        switch (level)
        {
            case 1:
                return More(-3, 1, furthest: 3);
            case 2:
            {
                const int zero = Lineup.Places / 2;
                var (step, side) = (dice.Pick([1, 2, 3]), dice.Pick([places[..zero], places[(zero + 1)..]]));
                var answer = dice.Pick(side);
                var itself = Lineup.Places - 1 - answer;
                var values = StandOn(side, answer, mistake: itself);
                return new(Lineup.Opposite, (itself - zero) * step, null, -zero * step, step, values, answer, environment);
            }
            case 3:
            {
                var (lowest, lower, width) = (dice.Pick([-25, -20, -15, -10]), dice.Next(5), dice.Between(2, 3));
                var upper = Math.Min(lower + width, 6);
                var answer = dice.Between(lower + 1, upper - 1);
                var values = Stand(answer, dice.Shuffled(places.Where(place => place < lower || place > upper)));
                var (first, second) = (lowest + lower * 5, lowest + upper * 5);
                return new(Lineup.Between, first, second, lowest, 5, values, answer, environment);
            }
            case 4:
            {
                var (lowest, isFurthest) = (dice.Pick([-50, -40, -20, -10]), dice.Next(2) == 0);
                int Distance(int place) => Math.Abs(lowest + place * 10);
                // Nobody stands at 0: he would always be the closest.
                var values = dice.Until(each => Stand(each.Next(Lineup.Places), each.Shuffled(places)),
                    drawn => drawn.All(place => Distance(place) > 0)
                        && drawn.Select(Distance).Order().ToArray() is [var closest, var second, var third, var furthest]
                        && closest < second && third < furthest);
                var answer = isFurthest ? values.MaxBy(Distance) : values.MinBy(Distance);
                var text = isFurthest ? Lineup.Furthest : Lineup.Closest;
                return new(text, null, null, lowest, 10, values, answer, environment);
            }
            default:
                return dice.Until(_ => More(dice.Pick([-36, -28, -20]), 8, furthest: 5),
                    asked => Math.Sign(asked.LabelOf(asked.Answer)) != Math.Sign(asked.Second!.Value));
        }

        Asked More(int lowest, int step, int furthest)
        {
            var sides = from start in places
                        from way in new[] { -1, 1 }
                        select (start, places.Where(place => (place - start) * way >= 1 && (place - start) * way <= furthest).ToArray());
            var (from, side) = dice.Pick([.. sides.Where(each => each.Item2.Length > 1)]);
            var answer = dice.Pick(side);
            var text = answer > from ? Lineup.More : Lineup.Less;
            var values = StandOn(side, answer, mistake: 2 * from - answer);
            return new(text, Math.Abs(answer - from) * step, lowest + from * step, lowest, step, values, answer, environment);
        }

        // One or two others stand on the side that is meant, so that the side alone doesn't tell who.
        IReadOnlyList<int> StandOn(IEnumerable<int> side, int answer, int mistake) =>
            Stand(answer, [.. dice.Shuffled(side.Where(place => place != answer)).Take(dice.Between(1, 2)), mistake]);

        // The answer, the likeliest mistakes, and then anybody.
        IReadOnlyList<int> Stand(int answer, params IEnumerable<int> others) =>
            [.. others.Where(places.Contains).Concat(dice.Shuffled(places)).Prepend(answer).Distinct().Take(Count(level)).Order()];
    }
}
