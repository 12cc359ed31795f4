using Tolvik.Engine;

namespace Tolvik.Games.Grade4.ToyFactory;

/// <summary>The adaptive build. It records the whole table.</summary>
public class P44_GameManager_231_AL : ToyGame
{
    public P44_GameManager_231_AL() => (totalGameTime, feedbackTime, timeBeforeScore, timeAfterScore) = (330, 1.5f, 0.5f, 0.2f);

    protected override float ShowTime => ShortShow;

    /// <summary>From the lowest row up.</summary>
    protected sealed override string AnswerText => string.Join(" , ",
        Enumerable.Range(0, ToyTable.Height).Reverse().Select(row => RowText(Part(new(row, false)), Part(new(row, true)))));

    protected virtual string RowText(ToyPart left, ToyPart right) => $"{Word(left)} {left.Amount} : {Word(right)} {right.Amount}";

    /// <summary>What a blank counts that was left empty.</summary>
    protected virtual ToyPart Nothing(ToyPlace place) => machine.At(place).Expected with { Amount = 0 };

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_Toy question, bool isRight)
    {
        machine.CloseDoors();
        yield return 0.1f;
        yield return CardIsRead;
        yield return 0.1f;
        StartRoutine(machine.cover!.Close(0.1f));
        yield return 0.3f;
    }

    private static string Word(ToyPart part) => part.Kind == ToyPart.Gear ? "Gear" : "Nut";

    private ToyPart Part(ToyPlace place) => machine.At(place).Part ?? Nothing(place);
}
