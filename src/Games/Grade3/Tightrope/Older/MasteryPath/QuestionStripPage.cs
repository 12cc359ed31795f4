using Tolvik.Engine;
using Tolvik.Games.Shared.Gallery;

namespace Tolvik.Games.Grade3.Tightrope;

/// <summary>The strip of answers, to be tried out: each tap adds one.</summary>
[Scene("Gallery.QuestionStrip")]
sealed class QuestionStripPage : PiecePage
{
    private const int Marks = 6, InSight = 5, Size = 90;

    protected override void Place()
    {
        Backdrop(Backdrops.Fair(seed: 4));
        var strip = Part<ProgressionBar_QS>("strip", 0, 400);
        using (Inside(strip))
        {
            strip.progressionHolder = Sprite("holder", Look.Bar(820, 130));
            strip.progressionMask = Panel("window", 1);
            using (Inside(strip.progressionMask))
                strip.progressionStatus = [.. Enumerable.Range(1, Marks).Select(Mark)];
            strip.SetupProgressionBar(InSight);
        }
        var given = 0;
        Button("right", -230, 0, Look.Go, "RIGHT").Calls(() => strip.UpdateProgressionBar(true, given++ % Marks, isEndGame: false));
        Button("wrong", 230, 0, Look.Orange, "WRONG").Calls(() => strip.UpdateProgressionBar(false, given++ % Marks, isEndGame: false));
    }

    private ProgressionStatus_QS Mark(int number)
    {
        var mark = Part<ProgressionStatus_QS>($"mark {number}");
        using var _ = Inside(mark);
        mark.highlightBackground = Sprite("highlight", Look.Circle(Size)).Tinted(0x40FFFFFF);
        mark.background = Sprite("background", Look.DotEmpty(Size - 14)).Tinted(0xC0C0D8);
        mark.condition = Sprite("condition", null, 0, 0, Size - 20, Size - 20);
        mark.highlightSprite = Look.Ring(Size, 8);
        (mark.correctConditionSprite, mark.wrongConditionSprite) = (Look.Right(Size - 20), Look.Wrong(Size - 20));
        (mark.backgroundScale, mark.conditionScale) = (Popping(mark.background), Popping(mark.condition));
        return mark;
    }

    private static ScaleTween Popping(Widget thing) =>
        thing.Object.Add(new ScaleTween { From = new(0.8f), To = new(1), Duration = 0.3f, Method = Ease.BackOut, Enabled = false });
}
