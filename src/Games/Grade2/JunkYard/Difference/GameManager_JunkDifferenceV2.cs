using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.JunkYard;

/// <summary>The adaptive build: after a miss the item lies between both measures.</summary>
public sealed class GameManager_JunkDifferenceV2 : DifferenceGame
{
    private const float PanelRoom = 780;

    public Ruler[] solvedRulers = [];
    public Sprite solvedItem;

    private string Solution => $"{Told(Asked.First, Asked.FirstUnit)} = {Told(Asked.Second, Asked.SecondUnit)}";

    protected override void FillProof() => labelCurrentQuestion.Text = Solution;

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P240 question)
    {
        panel.corrAnsUi_qLabel().Text = Solution;
        var length = MathF.Min(PanelRoom, Asked.Length * 1.5f);
        solvedItem.Picture = spriteMeasureJunk[0].Kind.Picture((int)length);
        solvedItem.UseNaturalSize();
        Show(solvedRulers[0], Asked.First, Asked.FirstUnit);
        Show(solvedRulers[1], Asked.Second, Asked.SecondUnit);

        void Show(Ruler ruler, int count, JunkUnit unit)
        {
            if (unit.Thing is { } thing)
                ruler.Show(thing, length / count, count);
            else
                ruler.Show(new(count, length / count, unit.Name), 0);
        }
    }

    private static string Told(int count, JunkUnit unit) => $"{count} {Localiser.Translate(unit.WordsFor(count))}";
}
