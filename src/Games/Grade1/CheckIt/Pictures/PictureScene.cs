using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade1.CheckIt;

[Planet("141", GameBuild.First, typeof(GameManagerP03_i))]
sealed class PictureScene : CheckItScene<GameManagerP03_i, ResponseQuestionsP03_i>
{
    private static Cast.Creature Farmer => Animals.Pig.Wearing(Hat.Straw);

    protected override void Build(GameManagerP03_i game)
    {
        // Between easel and shelf: there the praise covers nothing.
        game.verdictY = -310;
        Backdrop(Backdrops.Farm(seed: 14));
        game.q_Label = Task("", height: 150);
        Sprite("easel", CheckItArt.Easel, 0, GameManagerP03_i.PictureY - 72);
        game.imgQuestion = Templates.Make<PictureCard>(PictureCard.Template, Here)!.At(PictureCard.AwayX, GameManagerP03_i.PictureY);
        Hero(Farmer, 375, -590, height: 430);
        game.collection = Shelf(-165, -490);
        Buttons(game);
        game.panelStory = StoryCard();
        game.storyCardSpriteArray = [Farmer.Feeling(Mood.Curious, 640), Farmer.Feeling(Mood.Cheering, 640), CheckItArt.EvenAndOdd];
        using (AnswerPictures())
        {
            game.rightLine = Sprite("right line", Look.Rounded(890, 132, 50)).Tinted(0xFFE9C7);
            game.neighbours = [.. new[] { 240, 100, -40 }.Select(y => Text("line", "", 0, y, Letters.Heading with { Size = 88 }, 840, 126))];
            game.correctAnsDisplay_AnsLabel = RightAnswer(-230);
        }
    }
}
