using Tolvik.Game.Core;

namespace Tolvik.Games.Kindergarten.SushiShapes;

public sealed class P01_GameManager_112 : AngleGame
{
    protected override string AnswerText => Counts("quad");

    protected override ResponseQuestion_P112 TutorialQuestion => AngleOrders.Write(AngleOrders.Of([4, 4, 4, 0], [3, 1, 0, 0]));

    /// <summary>Chinese puts a counting word after the number.</summary>
    protected override string Translated(string word) =>
        word is [>= '1' and <= '5'] && GameUtilTolv.GetSelectedLanguageCode() == "zh-CN" ? word + "个" : base.Translated(word);
}
