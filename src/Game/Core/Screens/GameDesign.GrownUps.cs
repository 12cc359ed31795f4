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
            Sprite("Sheet", Look.Dialog(940, 1240, Tint.Yellow));
            Image("Star", "star", 0, 470, 260).Animated().State("Float", clip => clip.Hover()).Loop();
            Text("Title", "Do you like Tolvik?", 0, 260, Letters.Heading, 780);
            rating.UpdatedTextLbl = Paragraph("Text", "A few kind words help other families to find us.", 0, 170, Letters.Body, 760);
            Button("Rate", 0, -110, Look.Go, "RATE US", 620, 160).Calls(rating.StoreRedirectLink).Calls(gate.Open);
            Button("Feedback", 0, -290, Look.Blue, "WRITE TO US", 620, 140).Calls(rating.FeedbackRedirectLink).Calls(gate.Open);
            Button("No thanks", 0, -455, Look.Grey, "NO, THANKS", 480, 120).Calls(rating.NoThanksDisable);
        }
        return rating;
    }

    /// <summary>The gate at work: what it guards is said by who opens it.</summary>
    protected ParentalGateManager ParentalGate(RatingPageScript? rating, int depth)
    {
        var manager = Part<ParentalGateManager>("Parental gate");
        using var _ = Inside(manager);
        var parts = ParentalGate("Gate", depth);
        manager.verifyPanel = parts.Panel.Object;
        manager.verificationNegativeFeedback = parts.WrongAnswer.Object;
        manager.verificationQuestionTXT = parts.Question;
        (manager.inputVanswer, manager.VerificationAnswerTxt, manager.answerField) = (parts.Answer, parts.Answer.Label!, parts.Answer.Object);
        manager.ratingPageScript = rating;
        parts.Confirm.Calls(manager.VerifyTheAnswer);
        parts.Close.Calls(manager.Open);
        return manager;
    }
}
