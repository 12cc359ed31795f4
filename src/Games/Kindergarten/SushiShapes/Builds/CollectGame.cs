using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.SushiShapes;

/// <summary>What the kindergarten builds share: every piece of one shape is wanted, shown as a picture or only named.</summary>
public abstract class CollectGame : SushiGame
{
    private const float BetweenShapes = 0.1f, AfterLaying = 0.5f;

    /// <summary>The asked shape in the bubble and on the panel. A build without them names the shape.</summary>
    public Sprite[] icons = [];

    protected FlatShape Asked => Order.Wanted[0].Shape;

    protected override int BoardLevel => int.Parse(Question.difficulty ?? "");

    protected override bool PanelShowsOthers => true;

    protected override string AnswerText =>
        string.Join(", ", CollectOrders.Shapes.Select(shape => $"{shape.Name().ToLowerInvariant()}: {bowl.Count(shape)}"));

    protected override ResponseQuestion_P112? TutorialQuestion => new() { id = "1", difficulty = "1", question = "c" };

    protected override float LidTime => icons.Length > 0 ? 0.2f : base.LidTime;

    public void OnClickEndHintButton() => ProceedToPlayingGame();

    protected override SushiOrder Read(ResponseQuestion_P112 question) => CollectOrders.Read(question.question, BoardLevel, GameRandom.Dice);

    protected override string WriteOrder(ResponseQuestion_P112 question)
    {
        foreach (var icon in icons)
            icon.Picture = SushiArt.Icon(Asked);
        return icons.Length > 0
            ? Localiser.Translate("Collect ALL")
            : Localiser.Translate("Collect all the {0}", Localiser.Translate(Asked.Name(2)).ToLowerInvariant());
    }

    protected override IEnumerator<Wait> ComeIn()
    {
        yield return Wait.For(OpenMat());
        yield return Wait.For(LayAndRide());
    }

    protected override IEnumerator<Wait> LayPieces()
    {
        foreach (var portion in Order.Laid)
        {
            board.Lay(portion);
            yield return portion == Order.Laid[^1] ? AfterLaying : BetweenShapes;
        }
    }
}
