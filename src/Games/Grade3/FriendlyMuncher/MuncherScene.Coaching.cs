using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.FriendlyMuncher;

// What explains the game, and what shows the right foods after a mistake.
sealed partial class MuncherScene
{
    private const int TotalTime = 250;
    private const string HowToPlay = "Each fruit multiplies my number. Make it the same as my friend's!";

    private void Coach(GameManager_FriendlyMuncher game, GoButton go)
    {
        game.idleHint = IdleHint(() => Gesture.Choose(game.objectFood.Select(food => food.Object)).Or(go));
        if (Attribute.Build == GameBuild.Adaptive)
        {
            game.totalGameTime = TotalTime;
            Instruction(HowToPlay, () => Feeding(1));
            Instruction(HowToPlay, () => Feeding(0, 1), GameManager_FriendlyMuncher.TwoFrom);
            using (AnswerPictures())
                game.solved = Solved();
            return;
        }
        game.hints = [HintAnimation(HowToPlay, () => Feeding(1)), HintAnimation(HowToPlay, () => Feeding(0, 1))];
        game.openingCards = [WaitingStep(HowToPlay), WaitingStep("Tap fruit to feed me. Tap its plate to get it back. Then tap GO!")];
        game.closingCards = [WaitingCard("Well done! Now there are more friends to play with.")];
        game.retryCard = WaitingCard("Not quite. Try once more!", "OK");
        using (Inside(game.windowAnswer = PopsIn(Panel("answer window", depth: 1, 0, 185)).Hidden().Object))
        using (Inside(Sprite("sheet", Look.Dialog(960, 830, Tint.Blue))))
            game.solved = Solved();
    }

    /// <summary>The hand feeds one fruit or both, and the number grows.</summary>
    private Gesture Feeding(params int[] eaten)
    {
        const int size = 330, y = 110;
        int[] multipliers = [2, 3];
        var meal = new Meal(5, 1);
        var munchers = Enumerable.Range(0, eaten.Length + 1)
            .Select(fed => Portrait(MuncherArt.Muncher, Number(fed), -210, y, size).Figure.Object).ToArray();
        foreach (var grown in munchers[1..])
            grown.Hide();
        Portrait(MuncherArt.Friend, Number(eaten.Length), 210, y, size);
        var fruits = multipliers.Select((multiplier, i) =>
        {
            var (fruit, label) = Fruit("fruit", MuncherArt.Fruits[i], i * 220 - 320, -190, 170);
            label.ShowSum($"x{multiplier}");
            return fruit.Object;
        }).ToArray();
        return ThenGo(eaten.Select((fruit, fed) => Gesture.Tap(fruits[fruit]).Hides(fruits[fruit], munchers[fed]).Shows(munchers[fed + 1]))
            .InOrder(), 190, -190);

        string Number(int fed) => $"{meal.After(eaten.Take(fed).Select(fruit => multipliers[fruit]))}";
    }

    private SolvedMeal Solved()
    {
        const int portraitX = 280, portraitY = -45, sumY = 250;
        var solved = Part<SolvedMeal>("solved");
        using var _ = Inside(solved);
        solved.sum = Sum("sum", "", -30, sumY, Letters.Heading with { Size = 100 }, 680, 120);
        solved.tick = PopsIn(Tick(380, sumY, size: 90)).Hidden().Object;
        (var _, solved.start) = Portrait(MuncherArt.Muncher, "", -portraitX - 10, portraitY - 45, 310);
        (var grown, solved.target) = Portrait(MuncherArt.Muncher, "", portraitX, portraitY, 400);
        solved.grown = PopsIn(grown).Hidden().Object;
        var fruits = MuncherArt.Fruits.Select(fruit => Fruit("fruit", fruit, 0, portraitY - 70, 140)).ToArray();
        solved.fruits = [.. fruits.Select(fruit => PopsIn(fruit.Fruit).Hidden().Object)];
        solved.labels = [.. fruits.Select(fruit => fruit.Label)];
        return solved;
    }

    private (Sprite Figure, Label Number) Portrait(Func<Mood, float, Picture> who, string number, float x, float y, int height)
    {
        var figure = Sprite("portrait", who(Mood.Happy, height), x, y);
        using (Inside(figure))
        {
            var letters = Letters.Heading with { Size = height * 0.26f };
            var label = Text("number", "", 0, -height * 0.24f, letters, height * 2 / 5, height * 2 / 7);
            label.Text = number;
            return (figure, label);
        }
    }
}
