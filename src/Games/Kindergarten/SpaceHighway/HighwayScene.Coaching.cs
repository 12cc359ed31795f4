using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.SpaceHighway;

// What explains the game, and what counts the ships after a mistake.
sealed partial class HighwayScene
{
    private const int StepY = 660;
    private const string HowToPlay = "Tap the panda to line up the ships. Count them and turn the wheel.";

    private void Tutorial(HighwayGame game)
    {
        game.tutorialSteps = TutorialSteps(
            TutorialStep("Tap the panda to line up the ships.", () => Gesture.Tap(game.whistle), StepY),
            TutorialStep("Turn the wheel to the right sign. Then tap GO!", () => Turning(game), StepY));
        game.closingCards = [WaitingCard("Well done!", GoCaption)];
        game.retryCard = WaitingCard("Not quite. Try once more!", GoCaption);
    }

    /// <summary>A pull would end on another sign, and a child would take that for the answer.</summary>
    private static Gesture Turning(HighwayGame game) => Gesture.Tap(game.wheel.lines[(int)game.Meeting.Answer]).Until(game.go);

    private void Coaching(GameManager_SpaceHighway_Proto game)
    {
        game.audio_Pop = Resources.Sound("pop");
        TaskVoice!.repeat = game.OnClickQuestionAudio;
        game.planet.Ahead = [.. Enumerable.Range(2, 4).Select(HighwayArt.Planet)];
        game.wheel.Released.Add(() => game.PlaySound("tick"));
        Instruction(HowToPlay, () => Directing(hasDecoys: false));
        Instruction(HowToPlay, () => Directing(hasDecoys: true), Meeting.FirstWithDecoys);
        using (AnswerPictures())
            game.solved = Solved();
    }

    /// <summary>
    /// Three ships meet one. The panda lines them up, and the wheel is turned to "is more than". Two decoys make both rows equally long
    /// and leave after GO, so nobody learns to count them.
    /// </summary>
    private Gesture Directing(bool hasDecoys)
    {
        const float shipScale = 0.62f, wheelY = -170, wheelScale = 0.62f, iconX = 285, iconY = wheelY + 20;
        Sprite("space", Look.Rounded(800, 620, 40)).Tinted(0x33267C);
        Sprite("planet", HighwayArt.Planet(1), 0, 130).Scaled(0.4f);
        var panda = Sprite("panda", HighwayArt.Panda.Feeling(Mood.Happy, 270), 0, 130).Object;
        var scattered = Ships((-310, 240), (-205, 140), (-300, 35), (290, 170), (210, 245), (205, 60));
        var rows = Ships((-200, 30), (-200, 115), (-200, 200), (200, 30), (200, 115), (200, 200)).Hidden();
        var counted = Ships((-200, 30), (-200, 115), (-200, 200), (200, 30)).Hidden();
        foreach (var x in new[] { -iconX, iconX })
            Sprite("tile", Look.Tile(Tint.White).Up(176, 120), x, iconY - 6);
        Ships((-iconX, iconY), (iconX, iconY));
        var (before, after) = (Wheel(Relation.Equal, isChosen: false), Wheel(Relation.More, isChosen: true).Hidden());
        var turn = Gesture.Slide(Group("grip", 0, wheelY + 70), 0, -90).Shows(after).Hides(before);
        using (Inside(Part<Widget>("corner", iconX, -262).Scaled(0.6f)))
            return ThenGo(Gesture.Tap(panda).Hides(scattered).Shows(rows).Then(turn), 0, 0).Hides(rows).Shows(counted);

        SceneObject Ships(params (float X, float Y)[] places)
        {
            using var _ = Inside(Group("ships"));
            foreach (var (i, (x, y)) in places.Index().Take(hasDecoys ? 6 : 4))
            {
                var color = i > 3 ? ShipColor.Yellow : x < 0 ? ShipColor.Red : ShipColor.Blue;
                Sprite("ship", ShipArt.Ship(1, color), x, y).Scaled(shipScale).FlipX = x > 0;
            }
            return Here;
        }

        SceneObject Wheel(Relation middle, bool isChosen)
        {
            using var _ = Inside(Part<Widget>("wheel", 0, wheelY).Scaled(wheelScale));
            var (_, window, lines) = WheelFace();
            window.Active = isChosen;
            SignWheel.Arrange(lines, (int)middle, isChosen ? 1 : 0);
            return Here;
        }
    }

    private SolvedTraffic Solved()
    {
        var solved = Part<SolvedTraffic>("solved");
        using var _ = Inside(solved);
        Sprite("road", Look.Rounded(860, 480, 40), 0, -72).Tinted(0x3B3494);
        using (Inside(Group("sentence", 0, 235)))
            solved.sentence = SentenceInOneLine();
        solved.ships = Group("ships");
        var ship = solved.template = Part<SolvedShip>("ship").Hidden();
        using var __ = Inside(ship);
        ship.glow = Sprite("glow", Look.Rounded(ShipArt.Width + 50, ShipArt.Height - 4, 50), 6).Tinted(0xFFE9A8).Object;
        ship.link = Sprite("link", Look.Rectangle(10, 10)).Tinted(0xB9B2F5);
        ship.link.Pivot = new(0, 0.5f);
        ship.hull = PopsIn(Sprite("hull", ShipArt.Ship(1, ShipColor.Blue)));
        return solved;
    }
}
