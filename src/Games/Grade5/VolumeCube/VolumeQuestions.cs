using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade5.VolumeCube;

/// <summary>
/// Levels 1 to 3 hold piles and boxes that can be counted one by one or in layers: up to 12, 24 and 36 cubes. In levels 4 and 5 the
/// edges of a box are multiplied: up to 60 cubes, then up to 99.
/// </summary>
[QuestionsFor(VolumeScene.Planet, "Ice Blocks", "Volume in unit cubes", Emblem = "ice-cube")]
public sealed class VolumeQuestions : QuestionMaker<CubeSolid>
{
    protected override CubeSolid Make(int level, Random random)
    {
        return level switch
        {
            1 => random.Next(2) == 0 ? Pile(4, 9) : Box(1, 4, 4, 12),
            2 => random.Next(2) == 0 ? Pile(9, 15) : Box(2, 4, 12, 24),
            3 => random.Next(2) == 0 ? Pile(15, 21) : Box(2, 5, 20, 36),
            4 => Box(2, 6, 30, 60),
            _ => Box(2, 8, 56, CubeSolid.LargestAnswer),
        };

        CubeSolid Pile(int fewest, int most) => new(random.Between(fewest, most));

        // Each number of cubes is as likely as the others, however many boxes have it.
        CubeSolid Box(int shortest, int longest, int fewest, int most)
        {
            int[] edges = [.. Enumerable.Range(shortest, longest - shortest + 1)];
            var boxes = from width in edges from height in edges from length in edges select CubeSolid.Box(width, height, length);
            var volumes = boxes.Where(box => box.Volume >= fewest && box.Volume <= most).GroupBy(box => box.Volume);
            return random.Pick([.. random.Pick([.. volumes])]);
        }
    }
}
