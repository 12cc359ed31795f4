using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.SushiShapes;

/// <summary>What the builds share that order by number and name. With a timer each question has its own time.</summary>
public abstract class AngleGame : SushiGame
{
    protected override float TimerSeconds => 30;

    public override string[] SpokenOrder() => AngleOrders.Words(Order);

    protected override SushiOrder Read(ResponseQuestion_P112 question) => AngleOrders.Read(question);

    /// <summary>Word by word. Two portions take a line each, so that no number is parted from its shape.</summary>
    protected override string WriteOrder(ResponseQuestion_P112 question)
    {
        var words = (question.question ?? "").Split(' ', StringSplitOptions.RemoveEmptyEntries);
        return string.Concat(words.Select(word => Translated(word) + (word == "and" ? '\n' : ' '))).TrimEnd();
    }

    protected virtual string Translated(string word) => word.All(char.IsAsciiDigit) ? word : GameSetting.GetLocalizedString(word);

    protected override IEnumerator<Wait> LayPieces()
    {
        foreach (var portion in Order.Laid)
            board.Lay(portion);
        yield break;
    }

    protected string Counts(string quadrilateral) =>
        $"hexagon: {bowl.Count(FlatShape.Hexagon)}, {quadrilateral}: {bowl.Count(FlatShape.Quadrilateral)}, "
        + $"pentagon: {bowl.Count(FlatShape.Pentagon)}, triangle: {bowl.Count(FlatShape.Triangle)}";
}

public sealed class P01_GameManager_112_AL : AngleGame
{
    protected override Entrance Entrance => new(0.2f, 0.3f, 0.5f);

    protected override string AnswerText => Counts("quadrilateral");
}

public sealed class P01_GameManager_112 : AngleGame
{
    protected override string AnswerText => Counts("quad");

    protected override ResponseQuestion_P112 TutorialQuestion => AngleOrders.Write(AngleOrders.Of([4, 4, 4, 0], [3, 1, 0, 0]));

    /// <summary>Chinese puts a counting word after the number.</summary>
    protected override string Translated(string word) =>
        word is [>= '1' and <= '5'] && GameUtilTolv.GetSelectedLanguageCode() == "zh-CN" ? word + "个" : base.Translated(word);
}

/// <summary>The oldest build: no mat, no chef and no panel, and a bonus that runs down from the first question to the last.</summary>
public sealed class P01_DorivudizuNoTimer_GameScript : AngleGame
{
    public P01_DorivudizuNoTimer_GameScript()
    {
        (feedbackTime, timeBeforeScore, timeAfterScore, timeBeforeResult) = (2, 0, 0, 0.2f);
        rankNameArray = ["Star Gazer", "Star Finder", "Star Mapper", "Star Player", "Interstellar Ace"];
    }

    protected override int FirstRecord => 1;

    protected override bool ProgressComesFirst => true;

    protected override bool TimeBonusRuns => TimesAsked > 0 && currentGameStatus != GameStatus.GAME_ENDED;

    protected override PassingPanel? PassingPanel => null;

    protected override string AnswerText => GameJson.Write(AngleOrders.Shapes.ToDictionary(shape => $"angle{shape.Corners()}", bowl.Count));

    protected override ResponseQuestion_P112 TutorialQuestion => AngleOrders.Write(AngleOrders.Of([2, 2, 2, 2], [1, 0, 1, 0]));
}
