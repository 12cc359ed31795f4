using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade4.AngleDish;

/// <summary>
/// 1: angles up to 100°, from either end. 2: any angle. 3: any angle on a tilted protractor. 4: a sum of two angles.
/// 5: a sum or a difference, on a tilted protractor.
/// </summary>
[QuestionsFor(DishScene.Planet, "Dish Aligner", "Reading angles", Emblem = "set-square")]
public sealed class DishQuestions : QuestionMaker<Bearing>
{
    protected override Bearing Make(int level, Random random)
    {
        var isFromB = random.Next(2) == 0;
        return level switch
        {
            1 => new(Tens(1, 10), isFromB),
            2 => new(Tens(1, 17), isFromB),
            3 => new(Tens(1, 17), isFromB, Tilt: Tilted()),
            4 => Sum(Tilt.Level),
            _ => random.Next(2) == 0 ? Sum(Tilted()) : Difference(Tilted()),
        };

        int Tens(int fewest, int most) => Bearing.Step * random.Between(fewest, most);

        Tilt Tilted() => random.Pick([Tilt.Left, Tilt.Right]);

        // The angle is drawn first, so that each is asked for equally often.
        Bearing Sum(Tilt tilt)
        {
            var angle = Tens(3, 17);
            var first = Tens(1, angle / Bearing.Step - 1);
            return new(first, isFromB, angle - first, tilt);
        }

        Bearing Difference(Tilt tilt)
        {
            var angle = Tens(1, 15);
            var first = Tens(angle / Bearing.Step + 1, 17);
            return new(first, isFromB, angle - first, tilt);
        }
    }
}
