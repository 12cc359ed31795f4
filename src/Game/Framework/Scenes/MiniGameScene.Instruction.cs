using Tolvik.Engine;
using Tolvik.Game.UiKit;
using static Tolvik.Game.Framework.GameInstructionAnimation;

namespace Tolvik.Game.Framework;

// How an adaptive build explains itself: a spoken sentence above an example in which a hand makes one move.
public abstract partial class MiniGameScene
{
    private const int ExampleTile = 170;

    /// <summary>A page that nobody closes stays at least so long, and until its sentence and its move are over.</summary>
    private const float InstructionSeconds = 6, HintSeconds = 3;

    /// <summary>By the level from which each holds.</summary>
    private readonly SortedDictionary<int, (string Text, Example Example)> instructions = [];

    private (string Text, Example Example)? hint;

    private bool HasGo => root.FindInChildren<GoButton>(hiddenToo: true) is not null;

    /// <summary>Places the pictures of an example, in 800 × 620 units, and returns the move that a hand makes with them.</summary>
    protected delegate Gesture? Example();

    /// <summary>How to play, before the first question and behind "?". Builds that aren't adaptive pass it over.</summary>
    /// <param name="fromLevel">Once more for what is new from a level on. It is also shown to who reaches that level in play.</param>
    protected void Instruction(string text, Example example, int fromLevel = 1) => instructions[fromLevel] = (text, example);

    /// <summary>What the lamp shows in place of the instruction. It comes after a wrong answer, and only at levels 1 and 2.</summary>
    protected void Hint(string text, Example example) => hint = (text, example);

    /// <summary>A hand taps the tile that belongs in place of "?", and then GO if the game has one.</summary>
    /// <param name="answer">One of the choices: <c>TapExample("2 + 1 = ?", "3", "2", "3", "4")</c>.</param>
    protected Example TapExample(string question, string answer, params string[] choices) =>
        ExampleOf(question, answer, choices, (slot, tile) =>
        {
            using (Inside(slot))
                return Gesture.Tap(tile).Shows(ExamplePiece(answer, Array.IndexOf(choices, answer), 0, 0).Hidden());
        });

    /// <summary>A hand drags the tile that belongs in place of "?" there, and then taps GO if the game has one.</summary>
    protected Example DragExample(string question, string answer, params string[] choices) =>
        ExampleOf(question, answer, choices, (slot, tile) => Gesture.Drag(tile, slot));

    /// <summary>Where a level asks in more than one way, its example answers each, one after the other.</summary>
    protected Gesture InTurn<T>(IEnumerable<T> questions, Func<T, Gesture> example)
    {
        var pages = questions.Select(question =>
        {
            using var _ = Inside(Group("question"));
            return (Move: example(question), Page: Here);
        }).ToArray();
        return pages.Aggregate((first, next) =>
            (first.Move.Rests(1).Hides(first.Page).Shows(next.Page.Hidden()).Then(next.Move), next.Page)).Move;
    }

    /// <summary>The end of an example: after this move a small GO appears, and the hand taps it.</summary>
    protected Gesture ThenGo(Gesture move, float x, float y)
    {
        var go = GoPicture(Look.Go, x, y, 300, 110).Hidden().Object;
        return move.Shows(go).Then(Gesture.Tap(go));
    }

    /// <summary>For a wheel that rolls in its place, or a board that is drawn on: an example's hand presses there and takes nothing along.</summary>
    protected SceneObject GripOn(SceneObject thing)
    {
        using (Inside(thing))
            return Group("grip");
    }

    /// <summary>A tile or button that is only a picture, as in an example.</summary>
    protected SceneObject PicturedTile(ButtonLook look, string text, float x, float y, int width = ExampleTile, int height = ExampleTile)
    {
        using (Inside(Sprite($"tile {text}", look.Up(width, height), x, y).Deep(1)))
        {
            Text("text", text, 0, look.Lift(width, height), look.Letters(MathF.Round(height * 0.55f)), width - 30, height - 40).Deep(1);
            return Here;
        }
    }

    private Example ExampleOf(string question, string answer, string[] choices, Func<SceneObject, SceneObject, Gesture> move)
    {
        if (question.Count(letter => letter == '?') != 1)
            throw new ArgumentException($"The example \"{question}\" needs one \"?\" in the place of its answer, as in \"2 + 1 = ?\".");
        if (!choices.Contains(answer))
            throw new ArgumentException($"The example \"{question}\" needs its answer \"{answer}\" among the choices.");
        return () =>
        {
            var (slot, tile) = ExampleQuestion(question, answer, choices);
            return HandsIn(move(slot, tile), slot);
        };
    }

    private Gesture HandsIn(Gesture move, SceneObject slot)
    {
        using var _ = Inside(slot.Parent!);
        if (HasGo)
            move = ThenGo(move, 0, -240);
        return move.Shows(Tick(slot.X + 80, slot.Y + 80, 84).Hidden().Object);
    }

    private (SceneObject Slot, SceneObject Right) ExampleQuestion(string question, string answer, string[] choices)
    {
        const float gap = 26;
        var (y, row) = HasGo ? (190, -50) : (150, -150);
        var words = Array.ConvertAll(question.Split('?', StringSplitOptions.TrimEntries), part =>
        {
            var label = Label("words", "", 0, y, Letters.Heading with { Size = 110 });
            label.Text = part;
            return (Label: label, Room: part.Length > 0 ? label.Width + gap : 0);
        });
        var x = (words[0].Room - words[1].Room) / 2;
        words[0].Label.At(x - (ExampleTile + words[0].Room + gap) / 2, y);
        words[1].Label.At(x + (ExampleTile + words[1].Room + gap) / 2, y);
        var slot = Sprite("gap", Look.Slot(ExampleTile, ExampleTile), x, y);
        using (Inside(slot))
            Text("unknown", "?", 0, 0, Letters.Heading.In(Tint.Orange) with { Size = 110 }, ExampleTile);
        var tiles = choices.Select((choice, i) => ExamplePiece(choice, i, (i - (choices.Length - 1) / 2f) * (ExampleTile + 30), row)).ToArray();
        return (slot.Object, tiles[Array.IndexOf(choices, answer)]);
    }

    private SceneObject ExamplePiece(string text, int index, float x, float y)
    {
        // None is green: that would say which is right.
        var look = Look.Tile((index % 4) switch { 0 => Tint.Blue, 1 => Tint.Pink, 2 => Tint.Purple, _ => Tint.Orange });
        using (Inside(Sprite("example tile", look.Up(ExampleTile, ExampleTile), x, y).Deep(1)))
        {
            Text("text", "", 0, 8, look.Letters(96), ExampleTile - 30, ExampleTile - 40).Deep(1).Text = text;
            return Here;
        }
    }

    /// <summary>The spoken sentence above its example.</summary>
    /// <returns>Whether all was said, and the move was shown to its end for so many seconds.</returns>
    private Func<float, bool> Explanation(string text, Example example)
    {
        Text("text", text, 0, 385, Letters.Heading with { Size = 60, Color = Letters.Body.Color }, 820, 180);
        Sprite("plate", Look.Rounded(860, 660, 56), 0, -50).Tinted(0xDFDCFB);
        var speech = Speaks(Here, text);
        using (Inside(Group("pictures", 0, -50)))
        {
            var gesture = example();
            var hand = NewHand(() => gesture);
            hand.isExample = true;
            return seconds => hand.SecondsShown >= seconds && speech is not { IsSpeaking: true };
        }
    }

    /// <summary>Gives the adaptive engine's hint player its pages. A scene without an instruction repeats its task.</summary>
    private void Explain(Animator player)
    {
        if (instructions.Count == 0)
            Instruction(taskLabel?.Term ?? QuestionBank.Find(Attribute.Id)?.Skill ?? "", Pondering);
        // A later level may go back to what an earlier one has shown, or only say it in other words.
        Adaptive!.levelsWithNews = [.. instructions.DistinctBy(page => page.Value.Example).Skip(1).Select(page => page.Key)];
        var sheet = player.Object.Find("card/sheet")!;
        using var _ = Inside(sheet);
        Page(Appear, "How to play", Mood.Happy, instructions, () => player.IsSet(Loop) ? float.PositiveInfinity : InstructionSeconds);
        Page("Hint_-1_Appear", "Look again!", Mood.Curious, hint is { } own ? new() { [1] = own } : instructions, () => HintSeconds);

        void Page(
            string state, string title, Mood mood, SortedDictionary<int, (string Text, Example Example)> explanations, Func<float> seconds)
        {
            using var _ = Inside(Group(state).Hidden());
            var page = Here;
            Sprite("friend", Cast.Alien(mood, 300), -375, 650).Animated().State("Stand", clip => clip.Breathe()).Loop();
            Text("title", title, 0, 530, Letters.Heading with { Size = 80 }, 520);
            var parts = explanations.Select(explanation =>
            {
                using var _ = Inside(Group("explanation").Hidden());
                return (FromLevel: explanation.Key, Object: Here, HasShown: Explanation(explanation.Value.Text, explanation.Value.Example));
            }).ToArray();
            var shown = parts[0];
            player.State(state, clip => clip.At(0, ChoosePart).On(page).Shown((0, true)).On(sheet).PopIn(0, 0.3f))
                .Then(RunOut, _ => shown.HasShown(seconds()));

            void ChoosePart()
            {
                shown = parts.Last(part => part.FromLevel <= Adaptive!.currentDifficultyLevel);
                foreach (var part in parts)
                    part.Object.Active = part == shown;
            }
        }

        Gesture? Pondering()
        {
            Image("lamp", "light-bulb", 0, 0, 360).Animated().State("Shine", clip => clip.Pulse(0, 1.2f)).Loop();
            return null;
        }
    }
}
