using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Kindergarten.SpaceTaxi;

// What explains the game, and what shows the right cards.
sealed partial class TaxiScene
{
    /// <summary>Over the taxi's lower edge, so that the number stays in sight.</summary>
    private const int StepY = -90;

    private void Tutorial(TaxiGame game)
    {
        game.tutorialSteps = TutorialSteps(TutorialStep(game.TutorialText1, StepY), TutorialStep(TaxiGame.TutorialText2, StepY));
        game.tutorialSteps.retryStep = TutorialStep(TaxiGame.TutorialWrongFeedback, StepY);
        game.closingCards = [WaitingCard(TaxiGame.TutorialCorrectFeedback)];
    }

    private void Coaching(TaxiGame game)
    {
        if (game is P02_SpaceShuttle_K_504_Proto speaking)
            (speaking.narrator, TaskVoice!.repeat) = (Narrator, speaking.OnClickQuestionAudio);
        else
            TaskVoice!.says = () => [TaxiGame.LeadIn, $"{game.Ride.Wanted}"];
        if (IsKindergarten)
            Instruction("Tap the card with the number of passengers. Then tap Fly.", () => Boarding(new FindingRide(3, [2, 3, 5])));
        else
            Instruction("Tap cards that add up to the number. Then tap Fly.", () => Boarding(new AddingRide(5, [2, 4, 3])));
        game.idleHint = IdleHint(() => NextGesture(game));
        using (AnswerPictures())
            game.solved = Solved();
    }

    /// <summary>One card is never a whole sum, so the hand doesn't send such a taxi off.</summary>
    private Gesture NextGesture(TaxiGame game)
    {
        var lying = game.Dealt.Where(card => !game.Tapped.Contains(card)).Select(card => card.Object);
        var choosing = Gesture.Choose(lying.OrderByDescending(card => card.LocalPosition.Y).ThenBy(card => card.LocalPosition.X));
        return IsKindergarten || game.Tapped.Count > 1 ? choosing.Until(game.submitButton) : choosing;
    }

    /// <summary>The seats that wait are marked; each right card fills some of them.</summary>
    private Gesture Boarding(Ride ride)
    {
        const int cardsY = -50, flyY = -240;
        var seats = Cabin([new(0, 195)]).passengers;
        foreach (var seat in seats[..ride.Wanted])
            using (Inside(seat.Object.Parent!))
                Sprite("waiting", TaxiArt.Missing);
        var cards = ride.Cards.Select((_, i) => NumberCard("example card", (i - 1) * 250, cardsY)).ToArray();
        foreach (var (i, card) in cards.Index())
            card.Write(ride.Cards[i], TaxiArt.CardTints[i]);
        var (moves, seated) = (new List<Gesture>(), 0);
        foreach (var card in ride.Solution().Select(i => cards[i]))
        {
            var group = seats[seated..(seated += card.cardIntValue)];
            foreach (var passenger in group)
                passenger.Picture = TaxiArt.Passenger(card.Tint);
            moves.Add(Gesture.Tap(card.Object).Shows([.. group.Select(passenger => passenger.Object)]));
        }
        return ThenGo(moves.Aggregate((first, next) => first.Then(next)), 0, flyY);
    }

    private SolvedRide Solved()
    {
        var solved = Part<SolvedRide>("solved");
        using var _ = Inside(solved);
        using (Inside(Part<Widget>("decks", 0, -150).Scaled(0.84f)))
            solved.cabin = Cabin([new(-260, 0), new(260, 0)]);
        using var __ = Inside(solved.row = Group("row", 0, 120));
        solved.cards = [.. Enumerable.Range(0, Ride.MostCards).Select(i => NumberCard($"right card {i}"))];
        foreach (var card in solved.cards[1..])
            using (Inside(card))
                Sprite("plus", Look.Sign(Icon.Plus, 70), -SolvedRide.Pitch / 2).Tinted(Letters.Heading.Color);
        solved.tick = PopsIn(Tick(0, 0, size: 84)).Hidden().Object;
        return solved;
    }
}
