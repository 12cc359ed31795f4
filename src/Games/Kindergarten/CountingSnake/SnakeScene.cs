/*
 * Builds the scene objects for the snake game: the lawn with its touch field and task card, the
 * jointed snake, and the panel with the right answer. Garden fills in the game's fields and calls
 * back for what lies on the lawn. Snake makes a figure that Solved uses too, with joints, labels
 * and skin discs whose counts must agree, because SnakeSkin.Stretch walks them together. Nesting
 * follows the Inside scopes: whatever is made while one is open becomes its child.
 */
using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.CountingSnake;

/// <summary>The garden, the task and the snake, as every build has them.</summary>
abstract class SnakeScene<T> : GameScene<T> where T : SnakeGame
{
    protected const int HearX = -412;

    /// <param name="onTheLawn">Places what lies there, from the lawn's middle.</param>
    /// <returns>The task's card.</returns>
    protected Sprite Garden(T game, int y, int height, Action onTheLawn)
    {
        const int blanketDepth = 5, cardDepth = 10;
        game.narrator = Narrator;
        Backdrop(GardenArt.Garden(y + height / 2, y - height / 2));
        // The field is centred on y, so its height is twice the distance to the nearer limit, −960
        // or 560. With y at −100 that is 2 * 660, which reaches from −760 to 560.
        game.field = Control<TouchField>("lawn", 0, y, 1080, 2 * Math.Min(960 + y, 560 - y));
        OnlyWhileOpen(game, game.field);
        using (Inside(Group("on the lawn", 0, y)))
            onTheLawn();
        Image("butterfly", "butterfly", -440, y - height / 2 - 10, 84).Animated().State("Flutter", clip => clip
            .Offset((0, 0, 0), (3, 150, 26), (6, 60, -14), (9, 0, 0)).Turn((0, -20), (3, 10), (6, 25), (9, -20))).Loop();
        game.blanket = Sprite("blanket", GardenArt.Blanket(Lawn.Width + 50, height + 50), 0, y).Deep(blanketDepth).Object;
        // This scope stays open to the end of the method, so the confetti and the card belong to
        // the panel and not to the lawn.
        using var _ = Inside(Panel("question", cardDepth));
        game.hurrah = Part<ParticleSystem>("hurrah", 0, 200).Confetti().Hidden().Object;
        var card = Card("task", 0, 666, 1000, 180);
        using var __ = Inside(card);
        var words = Text("words", SnakeGame.CountOnFrom, -30, 6, Letters.Heading with { Size = 80 }, 580, 120);
        game.startLabel = Number(370, 5, 150);
        ShownWithText(card, game.startLabel);
        SpeakTask(words, HearX, 2);
        // The number is read when the voice speaks, because BeginCount puts a new Count in place
        // for each question.
        TaskVoice?.says = () => [SnakeGame.CountOnFrom, $"{game.Count.Start}"];
        return card;
    }

    /// <summary>
    /// The label must be a direct child of its spot: SnakeFigure reaches the spot through the
    /// label's parent, to tint it and to keep it upright. A size of 104 gives letters of 73 in a
    /// box 83 wide.
    /// </summary>
    protected Label Number(float x, float y, int size, int depth = 0)
    {
        using var _ = Inside(Sprite("spot", SnakeArt.Spot(size), x, y).Deep(depth));
        return Text("number", "", 0, 1, Letters.Heading with { Size = MathF.Round(size * 0.7f) }, size * 4 / 5, size).Deep(depth);
    }

    /// <summary>
    /// There is one joint more than there are segments. With a numbered head there are as many
    /// labels as joints, otherwise one fewer, and then label 0 sits on joint 1.
    /// </summary>
    protected SnakeFigure Snake(int segments, bool isHeadNumbered, int headDepth = 0, int tailLength = 200)
    {
        var snake = Part<Widget>("snake").Object.Add<SnakeFigure>();
        using var _ = Inside(snake);
        snake.skin = Here.Add(new SnakeSkin { coats = [.. SnakeArt.Coats.Select(coat => Coat(coat, segments))], tailLength = tailLength });
        snake.joints = [.. Enumerable.Range(0, segments + 1).Select(i => Group($"joint {i}"))];
        var labels = new List<Label>();
        using (Inside(snake.Head))
        using (Inside(Part<Widget>("skull").Scaled(isHeadNumbered ? 1 : 0.78f)))
        {
            snake.tongue = Sprite("tongue", SnakeArt.Tongue, 0, -100).Deep(headDepth).Object;
            snake.face = Sprite("face", SnakeArt.Head(Mood.Happy)).Deep(headDepth);
            if (isHeadNumbered)
                labels.Add(Number(0, 62, 106, headDepth));
            snake.stars = Image("stars", "dizzy", -70, 10, 130).Deep(headDepth).Hidden().Object;
        }
        foreach (var joint in snake.joints.Skip(1))
            using (Inside(joint))
                labels.Add(Number(0, 0, 104));
        snake.labels = [.. labels];
        // Motions reads the face, tongue, stars and labels, so all of them must be set by now.
        Motions(snake);
        return snake;
    }

    /// <summary>The snake with all five numbers, to be read from the left.</summary>
    protected void Solved(SnakeGame game)
    {
        using var _ = AnswerPictures();
        Sprite("lawn", Look.Rounded(860, 600, 50)).Tinted(0xBDEB94);
        Tick(350, 215);
        game.meal = [.. Enumerable.Range(0, CountingOn.ToEat).Select(i => Image("fruit", SnakeArt.Fruits[i], i * 125 - 125, -190, 115))];
        // Four segments and a numbered head make five labels, one for each number of the sequence
        // that FillPanel writes.
        var snake = game.solved = Snake(CountingOn.ToEat, isHeadNumbered: true, tailLength: 135).Scaled(1.12f);
        for (var i = 0; i < snake.joints.Length; i++)
            snake[i] = SnakeFigure.InLine(i);
    }

    private static void Motions(SnakeFigure snake)
    {
        // The clips turn the skull and not the head joint, whose angle belongs to
        // SnakeFigure.Face. So the snake can sway while it points anywhere.
        var skull = snake.face.Object.Parent!;
        snake.Animated()
            .State(SnakeFigure.Normal, clip => clip.On(snake.tongue)
                .Offset((0, 0, 20), (1.2f, 0, 20), (1.35f, 0, -38), (1.5f, 0, -16), (1.65f, 0, -38), (1.85f, 0, 20))
                .On(skull).Turn((0, -2), (0.9f, 2), (1.85f, -2))).Loop()
            .State(SnakeFigure.Dizzy, clip => clip.On(skull).Wobble(0, 0.65f, 14).On(snake.stars).Turn((0, 0), (0.65f, 360))).Loop()
            .State(SnakeFigure.Lose, clip => clip.On(skull).Wobble(0, 1, 16))
            .State(SnakeFigure.Bouncing, clip =>
            {
                // Each spot starts 0.2 after the one before it, so the bounce runs from the head
                // to the tail.
                foreach (var (i, label) in snake.labels.Index())
                    clip.On(label.Object.Parent!).Pulse(i * 0.2f, 0.4f, 1.3f);
            }).Loop();
    }

    private SceneObject[] Coat((int Width, int Lift, Color Color) coat, int segments)
    {
        // The lift sits on the group because Stretch overwrites the position of each disc within
        // it.
        using var _ = Inside(Group("coat", 0, coat.Lift));
        // Stretch fills the discs in this order: six of full width for each link, then the tail's
        // 18, narrowing to a share of 0.2. Four segments need 42 in each coat, and fewer would
        // make it run past the end.
        var widths = Enumerable.Repeat(1f, segments * SnakeSkin.DiscsInLink)
            .Concat(Enumerable.Range(0, SnakeSkin.DiscsInTail).Select(SnakeSkin.Taper));
        return [.. widths.Select(share => Sprite("disc", SnakeArt.Disc(coat.Width)).Tinted(coat.Color).Scaled(share).Object)];
    }
}
