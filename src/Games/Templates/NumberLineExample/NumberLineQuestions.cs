using Tolvik.Game.Framework;

namespace Tolvik.Games.TemplateGames.NumberLineExample;

/// <summary>
/// Find a number on the line. Levels 1 and 2 go to 10, with a number at every mark and then at every second. Levels 3 to 5 go
/// to 20, with a number at every second, fifth and tenth mark, so there is ever further to count.
/// </summary>
[QuestionsFor(NumberLineScene.Planet, "Number Line Rescue", "The number line", Emblem = "hedgehog")]
public sealed class NumberLineQuestions : QuestionMaker<Rescue>
{
    protected override Rescue Make(int level, Random random)
    {
        var (total, rulerType) = level switch { 1 => (10, 1), 2 => (10, 2), 3 => (20, 2), 4 => (20, 3), _ => (20, 4) };
        // Never 0: the saucer waits there.
        return new(random.Between(1, total), total, rulerType);
    }
}
