using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade2.SandBuilder;

// Dealing the cards, loading them, and taking them back.
public abstract partial class SandGame
{
    /// <summary>The table's middle is the origin of their places.</summary>
    public P02_OptionScript_107[] optionScriptArray = [];

    private readonly List<P02_OptionScript_107> chosen = [];

    public IEnumerable<P02_OptionScript_107> Dealt => optionScriptArray.Take(Order.Cards.Count);

    public IReadOnlyList<P02_OptionScript_107> Chosen => chosen;

    /// <summary>The first of them that together make the amount.</summary>
    public IEnumerable<P02_OptionScript_107> RightCards =>
        Order.Ways().First().Select(value => Dealt.First(card => card.optionIntValue == value));

    /// <summary>With fewer cards than it takes there is no answer yet.</summary>
    public bool HasAnswer => chosen.Count >= fewestCards;

    protected IEnumerable<int> ChosenValues => chosen.Select(card => card.optionIntValue);

    public void OnClickOption(P02_OptionScript_107 card)
    {
        if (!IsOpen || chosen.Contains(card))
            return;
        chosen.Add(card);
        card.ResetOptionObject();
        crane.Load(card);
    }

    /// <summary>A tap or a drag down takes this bucket off the plate. Who draws it up to the building is shown GO.</summary>
    public void TakeBack(P02_OptionScript_107 loaded)
    {
        if (!IsOpen)
            return;
        if (Pointer.Stroke.Y > P02_OptionScript_107.Height / 4f)
        {
            RandomTScaleScript.ShowHandNow();
            return;
        }
        PlaySound("whoosh-back");
        var place = Array.IndexOf(crane.loadedOptions, loaded);
        chosen[place].PutOptionOnScreen();
        chosen.RemoveAt(place);
        crane.Unload(loaded);
    }

    public void OnClickResetButton()
    {
        if (!IsOpen)
            return;
        PlaySound("whoosh-back");
        ResetQuestion();
    }

    protected override void Update() => resetButtonObject.Active = IsOpen && !IsTutorial;

    protected void ResetQuestion()
    {
        chosen.Clear();
        crane.Clear();
        PutOptionOnScreen();
    }

    /// <summary>All at once, those on the plate too.</summary>
    protected virtual void PutOptionOnScreen()
    {
        foreach (var card in Dealt)
            card.PutOptionOnScreen();
    }

    protected void HideOptions()
    {
        foreach (var card in optionScriptArray)
            card.ResetOptionObject();
    }

    /// <summary>Gives each card a place by lot. They stay out of sight.</summary>
    private void DealOptions()
    {
        chosen.Clear();
        HideOptions();
        var count = Order.Cards.Count;
        foreach (var (i, place) in GameRandom.Dice.Shuffled(Enumerable.Range(0, count)).Index())
        {
            optionScriptArray[i].SetUpOption(Order.Cards[i], Order.Rank(Order.Cards[i]));
            PutAt(optionScriptArray[i], place, count);
        }
    }

    /// <summary>Up to four cards stand in one row, more in two.</summary>
    private static void PutAt(P02_OptionScript_107 card, int place, int count)
    {
        const int longestRow = 4, upperRow = 3, roomyPitch = 320;
        const float rowPitch = 188, middle = 6, largest = 1.3f;
        var isOneRow = count <= longestRow;
        var (inRow, column, y) = isOneRow ? (count, place, 0f)
            : place < upperRow ? (upperRow, place, middle + rowPitch / 2)
            : (count - upperRow, place - upperRow, middle - rowPitch / 2);
        var (pitch, scale) = !isOneRow ? (roomyPitch, 0.85f) : count == longestRow ? (248, 1) : (roomyPitch, largest);
        card.SetPlace((column - (inRow - 1) / 2f) * pitch, y, scale);
    }
}
