using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.SpaceTaxi;

/// <summary>The plain kindergarten builds: the child finds the number's own card, and after a mistake only that one stays.</summary>
public abstract class PlainFindingGame : TaxiGame
{
    protected override IReadOnlyList<Ride> BuiltIn => FindingRide.BuiltIn;

    protected override Ride Read(ResponseQuestion_P157 question) => FindingRide.Read(question, int.Parse(question.difficulty ?? ""));

    protected override IEnumerator<Wait> RunFlight(bool isRight)
    {
        if (isRight)
        {
            ClearCards();
            yield return Wait.For(RunTakeOff(beforeCheer: 1));
            yield break;
        }
        foreach (var card in Dealt)
            card.DisplayCorrectCard(card.cardIntValue == Ride.Wanted);
        yield return 1;
        yield return Wait.For(RunCall(booAudio, seconds: 2));
    }
}

public sealed class P02_SpaceShuttle_K_504_ScriptManager : PlainFindingGame
{
    public override string TutorialText1 => "Tap the right number based on the question above.";

    protected override void TakeCard(P02_NumberCardScript card) => card.Shrink();

    protected override IEnumerator<Wait> RunPracticeFlight(bool isRight)
    {
        if (isRight)
            ClearCards();
        return base.RunPracticeFlight(isRight);
    }
}

/// <summary>The same game against the clock.</summary>
public sealed class P02_SpaceShuttle_K_505_ScriptManager : PlainFindingGame
{
    public override string TutorialText1 =>
        "Using the cards below, quickly make the correct number of passengers that you see at the top.";
}
