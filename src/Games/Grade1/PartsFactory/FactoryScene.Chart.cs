using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade1.PartsFactory;

// The chart of what was caught: pictures and numbers in the first factory, bars in the second.
sealed partial class FactoryScene
{
    private const int BarZero = -232, BarUnit = 48, ScaleStep = 2;

    private PartsChart Chart(string name, float y)
    {
        var chart = Part<PartsChart>(name, 0, y);
        using (Inside(chart))
        {
            Card("card", 0, 0, width: 780, height: HasBars ? 326 : 304);
            using (Inside(Group("rows", 0, HasBars ? 26 : 6)))
            {
                if (HasBars)
                    Scale();
                chart.groupPartsDisplay = [.. FactoryOrder.Letters.Select((_, kind) => Row(chart, kind))];
            }
        }
        return chart;
    }

    private void Scale()
    {
        const float height = 3 * PartsChart.RowPitch - 14;
        for (var count = 0; count <= FactoryOrder.MostOfAKind; count++)
        {
            var (x, isNumbered) = (BarZero + count * BarUnit, count % ScaleStep == 0);
            Sprite("line", Look.Rectangle(isNumbered ? 4 : 2, height), x, -2).Tinted(isNumbered ? 0xA9A4DCu : 0xDAD7F5u);
            if (isNumbered)
                Text("number", $"{count}", x, -height / 2 - 26, Letters.Heading with { Size = 44 }, 70, 56);
        }
    }

    private SceneObject Row(PartsChart chart, int kind)
    {
        const int firstPicture = -293, picturePitch = 44, five = 5, gapAfterFive = 12;
        var tint = FactoryArt.TintOf(kind);
        using (Inside(Part<Widget>("row", 0, PartsChart.RowY(kind))))
        {
            if (HasBars)
                Sprite("kind", FactoryArt.Part(kind, 54), -270, 0);
            else
            {
                Sprite("strip", Look.Rounded(740, 74, 30)).Tinted(tint.Upper.WithAlpha(0.25f));
                chart.labelPartsQuantity.Add(Sum("count", "0", 314, 2, Letters.Heading with { Size = 68 }, 90, 80));
            }
            Sprite("badge", Look.Circle(68), -334, 0).Tinted(tint.Upper);
            Text("letter", "", -334, 2, Letters.Heading with { Size = 54 }, 66, 68).Text = $"{FactoryOrder.Letters[kind]}";
            var row = Here;
            using (Inside(Group("marks", HasBars ? BarZero : firstPicture, 0)))
                for (var i = 0; i < FactoryOrder.MostOfAKind; i++)
                {
                    var mark = HasBars
                        ? Sprite("bar", Look.Rounded(BarUnit - 2, 56, 6), (i + 0.5f) * BarUnit, 0).Tinted(tint.Lower)
                        : Sprite("picture", FactoryArt.Part(kind, picturePitch - 2), (i + 0.5f) * picturePitch + i / five * gapAfterFive, 0);
                    chart.marks.Add(PopsIn(mark).Hidden().Object);
                }
            return row;
        }
    }
}
