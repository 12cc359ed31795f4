using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade3.TrainCarriages;

/// <summary>
/// Up to 24 people, who stand in a column for each carriage; up to 35 in rows; up to 40 in crooked columns and then in crooked
/// rows; at last up to 48 in a crowd that shows no groups. So there are ever more people, and less help to share them.
/// </summary>
[QuestionsFor("208", "Train Carriages", "Division as equal sharing", Emblem = "train")]
public sealed class CarriageQuestions : QuestionMaker<Sharing>
{
    private static readonly (int Fewest, int Most, int MostCarriages, int MostEach)[] Levels =
        [(4, 24, 7, 5), (12, 35, 5, 10), (15, 40, 8, 6), (20, 42, 6, 10), (24, 48, 8, 10)];

    protected override Sharing Make(int level, Random random)
    {
        var (fewest, most, mostCarriages, mostEach) = Levels[level - 1];
        return random.Until(draw =>
        {
            var carriages = draw.Between(2, mostCarriages);
            return new Sharing(carriages * draw.Between(2, mostEach), carriages);
        }, sharing => sharing.People >= fewest && sharing.People <= most);
    }

    protected override IEnumerable<ResponseQuestion> Write(Sharing sharing) => [sharing.ToRecord()];

    protected override string Answer(Sharing sharing) => $"{sharing.Each}";
}
