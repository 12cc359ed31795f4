using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.UiKit;

public abstract partial class GameDesign
{
    /// <summary>The card that asks for a rating, with the gate that its pages lie behind.</summary>
    protected RatingPageScript RatingRequest(string name, int depth)
    {
        var rating = Part<RatingPageScript>(name);
        using var _ = Inside(rating);
        var gate = ParentalGate(rating, depth + 10);
        var card = Panel("Card", depth);
        rating.RatingCard = card.Object;
        card.Object.LocalPosition = rating.RatingCard_OffScreenPos;
        using (Inside(card))
        {
            Veil();
            Sprite("Sheet", Look.Dialog(940, 1180, Tint.Purple));
            foreach (var (x, y, size) in new[] { (-330, 555, 170), (330, 555, 170), (-185, 600, 220), (185, 600, 220), (0, 630, 290) })
                Image("Star", "star", x, y - 60, size).Turned(-x / 16f);
            Text("Title", "Do you like Tolvik?", 0, 330, Letters.Heading with { Size = 80 }, 780);
            rating.UpdatedTextLbl = Paragraph("Text", "A few kind words help other families to find us.", 0, 250, Letters.Body, 760);
            var hasFeedback = Installation.FeedbackPage != "";
            Button("Rate", 0, hasFeedback ? -50 : -120, Look.Go, "RATE US", 620, 160).Calls(rating.StoreRedirectLink).Calls(gate.Open);
            if (hasFeedback)
                Button("Feedback", 0, -235, Look.Blue, "WRITE TO US", 620, 140).Calls(rating.FeedbackRedirectLink).Calls(gate.Open);
            Button("No thanks", 0, hasFeedback ? -410 : -340, Look.Grey, "NO, THANKS", 480, 120).Calls(rating.NoThanksDisable);
        }
        return rating;
    }

    /// <summary>The sum that a grown-up solves before the game opens a page or speaks for the family. What it guards is said by who opens it.</summary>
    protected ParentalGateManager ParentalGate(RatingPageScript? rating, int depth)
    {
        var gate = Part<ParentalGateManager>("Parental gate");
        gate.ratingPageScript = rating;
        using var _ = Inside(gate);
        using var __ = Inside(gate.verifyPanel = Panel("Gate", depth).Object);
        Veil();
        using var ___ = Inside(Sheet("Sheet", 0, 0, 940, 1080, Tint.Teal));
        Badge("Badge", "lock-and-key", 515, Tint.Teal);
        IconButton("Close", 420, 490, Icon.Close, 120, Tint.Red).Calls(gate.Close);
        Text("Title", "For grown-ups", 0, 330, Letters.Heading with { Size = 80 }, 780);
        using (Inside(Sprite("Display", Look.Display(800, 170), 0, 160)))
            gate.verificationQuestionTXT = Text("Question", "", 0, 0, Letters.Light, 730, 130);
        var answer = InputField("Answer", 0, -40, "?", 500, 140).Calls(gate.VerifyTheAnswer);
        (gate.inputVanswer, gate.VerificationAnswerTxt, gate.answerField) = (answer, answer.Label!, answer.Object);
        gate.verificationNegativeFeedback = Text("Wrong answer", "That is not the answer. Here is another sum.", 0, -195,
            Letters.Body with { Size = 44, Weight = 700, Color = Tint.Red.Lower }, 620, 120).Object.Hidden();
        Button("Confirm", 0, -365, Look.Go, "OK", 420, 160).Calls(gate.VerifyTheAnswer);
        return gate;
    }
}
