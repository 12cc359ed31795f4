using Tolvik.Engine;

namespace Tolvik.Games.Grade2.JunkYard;

/// <summary>The first-generation build: its junk lies in all directions, and the right difference flashes after a miss.</summary>
public sealed class GameManager2_JunkRecycler : ComparatorGame
{
    /// <summary>In degrees. Two pieces with a larger angle between them don't both fit on the stage.</summary>
    private const float MostApart = 25;

    protected override (float First, float Second) Tilts(int level)
    {
        var shared = GameRandom.Range(25f, 65f);
        var straight = GameRandom.Pick([0, 90]);
        return level switch
        {
            1 => (90, 90),
            2 => (shared, shared),
            4 => (straight, straight),
            5 => Near(GameRandom.Range(0f, 90f), 0, 90),
            _ => Near(shared, 25, 65),
        };
    }

    protected override IEnumerator<Wait> RunMistake(ResponseQuestion_P228 question)
    {
        readouts[2].Text = $"{Asked.Difference} {measuringUnit}";
        return Flash(readouts[2]);
    }

    private static (float First, float Second) Near(float angle, float from, float to) =>
        (angle, GameRandom.Range(MathF.Max(from, angle - MostApart), MathF.Min(to, angle + MostApart)));
}
