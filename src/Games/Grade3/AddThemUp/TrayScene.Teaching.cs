using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade3.AddThemUp;

// The story, the tutorial, and the tray that is counted after a mistake.
sealed partial class TrayScene
{
    private void Teach(P09_ScriptManager game)
    {
        game.narrator = Narrator;
        game.story = StoryCard();
        game.storyCardSpriteArray = [FoodArt.Chef.Feeling(Mood.Happy, 640), FoodArt.Chef.Feeling(Mood.Curious, 640)];
        game.tutorial = Tutorial();
        using (AnswerPictures())
            game.solved = Tray("solved", 0, -20).Scaled(0.85f);
    }

    /// <summary>Two, three and two foods, and four customers: the second has the 7.</summary>
    private FoodTutorial Tutorial()
    {
        const float cell = 120, foodsY = 150, padsY = -230, padPitch = 200;
        using var _ = Inside(Panel("tutorial", PanelDepths.Story).Hidden());
        var tutorial = Here.Add(new FoodTutorial { narrator = Narrator });
        Veil();
        using var __ = Inside(Sheet("sheet", 0, 0, 940, 1240));
        tutorial.tutorialLabelObject = Text("text", "", 0, 440, Letters.Heading with { Size = 64 }, 800, 190);
        Sprite("plate", Look.Rounded(840, 330, 50), 0, foodsY).Tinted(0xFFF0DC);
        FoodPiece[] pieces = [new(0, 0, 2, IsUpright: false), new(3, 0, 3, IsUpright: false), new(2, 1, 2, IsUpright: false)];
        tutorial.foods = [.. pieces.Zip(FoodArt.Napkins, Example)];
        var pads = new[] { 4, 7, 12, 20 }.Select((number, i) => Pad(number, FoodArt.Guests[i + 1], (i - 1.5f) * padPitch)).ToArray();
        tutorial.tutorialAnswerNumberPadObject = pads[1];
        var hand = Sprite("finger", Look.Hand(190), 320, -400);
        // It points from below, so that the number stays in sight.
        hand.Pivot = new(0.28f, 1.15f);
        tutorial.tutorialFingerObject = hand.Object;
        Button("skip", 0, -490, Look.Blue, "SKIP", 420, 150).Calls(tutorial.Skip);
        return tutorial;

        Animator Example(FoodPiece piece, Color napkin)
        {
            var strip = Strip(napkin, hasBadge: false).At((piece.Column - 2.5f) * cell, foodsY + (0.5f - piece.Row) * cell);
            strip.Object.Show();
            strip.Lay(piece, cell);
            return strip.Animated().State(FoodTutorial.Rest).State(FoodTutorial.Blink, clip => clip.Blink()).Loop();
        }

        Sprite Pad(int number, Cast.Creature guest, float x)
        {
            var look = Look.Tile(Tint.White);
            Sprite("guest", guest.Feeling(Mood.Happy, 240), x, padsY + 90);
            var pad = Sprite("pad", look.Up(160, 130), x, padsY - 30);
            using (Inside(pad))
                Text("number", $"{number}", 0, look.Lift(160, 130), Letters.Heading with { Size = 84 }, 130, 100);
            return pad;
        }
    }
}
