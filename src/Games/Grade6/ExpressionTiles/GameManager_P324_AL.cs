using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.ExpressionTiles;

/// <summary>The child puts tiles in order until they say what a phrase says. After a miss the panel lays them out.</summary>
public sealed class GameManager_P324_AL : UiGame<P324_Ui, ResponseQuestion_P324, string>
{
    private const float TileTime = 0.2f;
    private const int PanelCell = 136;

    /// <summary>The tiles on the panel with the right answer.</summary>
    public TileFace[] tileSlots = [];

    /// <summary>Below the tiles: the expression as it is written on paper.</summary>
    public Label written;

    public GameManager_P324_AL() => totalGameTime = 310;

    protected override bool EntranceCountsAsAnswerTime => false;

    protected override bool CheckAnswer(ResponseQuestion_P324 question, string answer) => Phrase.Read(question).IsWrittenBy(answer);

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P324 question)
    {
        var phrase = Phrase.Read(question);
        panel.corrAnsUi_qLabel().ShowPhrase(phrase);
        written.Text = "";
        foreach (var (i, tile) in tileSlots.Index())
        {
            tile.Object.Hide();
            if (i >= phrase.Expression.Length)
                continue;
            tile.SetData(phrase.Expression[i], fadeOutAlpha: false);
            tile.Object.LocalPosition = new((i - (phrase.Expression.Length - 1) / 2f) * PanelCell, tile.Object.Y, 0);
        }
    }

    protected override IEnumerator<Wait> ShowOnPanel(CorrectAnswerDisplay panel, ResponseQuestion_P324 question)
    {
        var phrase = Phrase.Read(question);
        foreach (var tile in tileSlots.Take(phrase.Expression.Length))
        {
            tile.Object.Show();
            tile.Object.Pop();
            PlaySound("tick");
            yield return TileTime;
        }
        written.ShowExpression(phrase.Expression);
        written.Object.Pop();
    }
}
