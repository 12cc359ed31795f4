using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.UnitConverter;

/// <summary>The adaptive build: after a miss the junk lies along whole feet or metres, one of which is told in inches or centimetres.</summary>
public sealed class GameManager_JunkConverterV2 : ConverterGame
{
    public Sprite solvedJunk, solvedUnits, oneUnit;
    public Label labelOneUnit;

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P230 question)
    {
        var answer = Asked.Unit == "cm" ? $"{question.answer_1} m" : Asked.Write(Asked.Answer);
        panel.corrAnsUi_qLabel().Text = $"{Asked.Given} = {answer}";
        var (large, _) = Asked.Pair;
        var units = large.Amount.IsWhole ? large.Amount.Whole : large.Amount.Whole + 1;
        var (unit, left) = (ConverterArt.RoomForUnits / (float)units, -ConverterArt.RoomForUnits / 2f);
        var length = unit * (float)large.Amount;
        solvedUnits.Picture = ConverterArt.Units(units);
        solvedJunk.Picture = spriteMeasureJunk[0].Kind.Picture((int)MathF.Max(length, ConverterArt.ShortestJunk));
        solvedJunk.UseNaturalSize();
        solvedJunk.At(left + solvedJunk.Width / 2f, solvedJunk.Object.LocalPosition.Y);
        oneUnit.Picture = ConverterArt.OneUnit((int)unit);
        oneUnit.UseNaturalSize();
        oneUnit.At(left + unit / 2, oneUnit.Object.LocalPosition.Y);
        labelOneUnit.Text = $"1 {large.Unit} = {new Quantity(1, large.Unit).In(large.Unit == "ft" ? "in" : "cm")}";
    }
}
