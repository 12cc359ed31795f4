using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Game.UiKit;

// What the frame lays over a game after an answer, alike in every build.
public abstract partial class GameDesign
{
    /// <summary>Seconds between the jingle and the word, which would drown in it.</summary>
    private protected const float SpokenAfterJingle = 0.4f;

    /// <summary>The friend, and beside it a card with one word. A wrong answer gets <see cref="Mood.Curious"/>, and never green.</summary>
    private protected (Sprite Friend, Sprite Card, Label Word) Verdict(string word, Mood mood)
    {
        var tint = mood == Mood.Curious ? Tint.Blue : Tint.Green;
        var card = Sprite("card", Look.Dialog(700, 200, tint), VerdictCard.CardX, -10).Deep(1);
        var friend = Sprite("friend", Cast.Alien(mood, 350), VerdictCard.FriendX, 50).Deep(3);
        Here.Add(new VerdictCard { friend = friend.Object, card = card.Object });
        using (Inside(card))
            return (friend, card, Text("word", word, 14, 6, Letters.Heading with { Size = 96, Color = tint.Ink }, 580).Deep(2));
    }

    /// <summary>Darkens the game and leaves the bar bright, with the heart that was just lost. It takes the touches of both.</summary>
    private protected SceneObject VeilBelowBar(float strength)
    {
        Blocker("blocker");
        using (Inside(Panel("below the bar", PanelDepths.Bar - 1)))
        {
            Veil(strength);
            return Here;
        }
    }
}
