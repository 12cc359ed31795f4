using System.Text.Json.Nodes;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.ShoppingTrolley;

/// <summary>The child goes shopping with a list and a budget: everything on the list, for no more than that.</summary>
public sealed class GameManagerP124 : QuestionGame<ResponseQuestionP124>
{
    public Label task;
    public BuyList buyList;
    public Label lblBudget, lblSpending, lblBalance;
    public Sprite spentBar;
    public Receipt receipt;
    public Shelf parentBlock;
    public SnapBoard board;
    public SnapSlot parentBucket;
    public SceneObject shuffleButton;

    private PriceRange prices = PriceRange.Usual;

    public GameManagerP124() => (feedbackTime, timeBeforeScore, timeAfterScore, timeBeforeResult, timeBonus) = (1.5f, 0, 0, 0.3f, 180);

    [NotCopied] public ShoppingList List { get; private set; } = new([], 0);

    /// <summary>The names of all that lies in the trolley.</summary>
    public IReadOnlyList<string> Bought => [.. Trolley.Select(item => item.Good)];

    /// <summary>What is left of the budget, below 0 when more was spent.</summary>
    public int Left => List.Budget - Spent;

    /// <summary>What is left can't pay for the rest of the list, however cheap: something has to go back.</summary>
    public bool HasOverspent => Left < Missing.Count * prices.Lowest;

    /// <summary>Of what the list doesn't ask for, or not so often, or else of all in the trolley, where no price can be seen.</summary>
    public SnapPiece Dearest => Trolley.MaxBy(item =>
        (List.Entries.All(entry => entry.Good != item.Good || entry.Missing(Bought) < 0), item.Price))!.piece;

    /// <summary>A missing good on the shelf, cheap enough for the rest of the list still to be paid.</summary>
    public SnapPiece? Bargain
    {
        get
        {
            var missing = Missing;
            return board.Pieces.FirstOrDefault(piece => piece.Slot is null && piece.Object.Get<SmartShopItemScript>() is var item
                && missing.Contains(item.Good) && item.Price * missing.Count <= Left);
        }
    }

    /// <summary>All prices added up, and set against the money if that is too little: "$4+$2=$6" or "$9+$8=$17>$15".</summary>
    private string Bill => string.Join('+', Trolley.Select(item => $"${item.Price}")) + $"=${Spent}" + (Left < 0 ? $">${List.Budget}" : "");

    private List<string> Missing => [.. List.Entries.SelectMany(entry => Enumerable.Repeat(entry.Good, Math.Max(0, entry.Missing(Bought))))];

    private int Spent => Trolley.Sum(item => item.Price);

    protected override bool TimeBonusRuns => false;

    protected override bool ScorePulsesAlways => true;

    protected override string AnswerText => string.Join(", ", Bought.CountBy(good => good).Select(good => $"{good.Value} {good.Key}"));

    private IEnumerable<SmartShopItemScript> Trolley => parentBucket.Pieces.Select(piece => piece.Object.Get<SmartShopItemScript>());

    /// <summary>Other goods, or the same at other prices. The trolley keeps what it has.</summary>
    public void shuffle()
    {
        if (!IsOpen)
            return;
        PlaySound("swap");
        parentBlock.Fill(List, prices);
    }

    /// <summary>The shop opens with a card that says how to play. Nobody is asked whether to see it.</summary>
    protected override IEnumerator<Wait> TellStory()
    {
        var ui = UiManager_Tolvik.Instance!;
        var instruction = ui.instructionAnimation!;
        ui.instructionAnimation = null;
        return instruction.ShowAnimationOfInstruction(isLoop: true);
    }

    protected override void OnStart()
    {
        board.Changed.Add(CountUp);
        board.Dropped.Add(piece =>
        {
            if (piece.Slot is null)
                parentBlock.TakeBack(piece.Object.Get<SmartShopItemScript>());
        });
    }

    /// <summary>Reads the price list, which comes together with the questions.</summary>
    protected override void DeserializeObjectFromJson(string jsonString)
    {
        var reply = JsonNode.Parse(jsonString)!;
        if (reply["data"] is JsonObject data && data["questions"] is JsonObject parcel)
        {
            var read = GameJson.Read<ResponseQuestionsP124>(parcel.ToJsonString())!;
            prices = PriceRange.Of([.. (read.price_list ?? []).Select(price => price.item_price)]);
            data["questions"] = parcel["question"]?.DeepClone();
        }
        base.DeserializeObjectFromJson(reply.ToJsonString());
    }

    protected override IEnumerator<Wait> BringIn(ResponseQuestionP124 question)
    {
        List = ShoppingList.Read(question, prices);
        foreach (var item in Trolley.ToArray())
            item.Object.DestroyNow();
        buyList.Show(List);
        lblBudget.Text = $"${List.Budget}";
        parentBlock.Fill(List, prices);
        CountUp();
        yield break;
    }

    protected override bool Judge(ResponseQuestionP124 question) => List.IsFilledBy(Bought) && Left >= 0;

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestionP124 question, bool isRight)
    {
        buyList.CrossMissing();
        if (Bought.Count > 1)
            task.ShowSum(Bill);
        yield break;
    }

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestionP124 question)
    {
        panel.corrAnsUi_qLabel().ShowTerm(Left < 0 ? "That costs too much" : "Something is still missing");
        receipt.Show(List, Bought, Spent);
    }

    private void CountUp()
    {
        lblSpending.Text = $"${Spent}";
        spentBar.Object.FillTo(Math.Min(1, (float)Spent / Math.Max(List.Budget, 1)), Feel.GlideTime);
        lblBalance.Text = Left < 0 ? $"−${-Left}" : $"${Left}";
        lblBalance.Color = Receipt.ColorOf(isEnough: Left >= 0);
        buyList.Count(Bought);
        foreach (var piece in board.Pieces)
            piece.Object.Get<SmartShopItemScript>().ShowTag();
    }
}
