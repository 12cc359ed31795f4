using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.CheckIt;

/// <summary>The pieces that all scenes of the family place.</summary>
abstract class CheckItScene<TGame, TRecord> : GameScene<TGame>
    where TGame : CheckItGame<TRecord> where TRecord : GameManager_Tolvik.ResponseQuestion, new()
{
    protected const string HowToPlay = "Is it right? Tap TRUE.\nIs it wrong? Tap FALSE.";

    protected const int KeyHeight = 220;

    private const int KeyWidth = 470, KeyX = 255, Keepsakes = 5, KeepsakeGap = 124;

    protected void Buttons(TGame game)
    {
        var buttons = game.buttons = Part<AnswerButtons>("buttons", 0, AnswerButtons.HiddenY);
        using (Inside(buttons))
        {
            buttons.button_True = Key(isTrue: true).Calls(game.Answer_True);
            buttons.button_False = Key(isTrue: false).Calls(game.Answer_False);
            buttons.marks = [Mark(-KeyX), Mark(KeyX)];
        }
        game.idleHint = IdleHint(() => Gesture.Choose(buttons.Both));
        TaskVoice?.says = () => game.Spoken;
    }

    protected Collection Shelf(float x, float y)
    {
        var shelf = Part<Collection>("collection", x, y);
        using var _ = Inside(shelf);
        Sprite("shelf", CheckItArt.Shelf(Keepsakes, KeepsakeGap), 0, -62);
        shelf.keepsakes = [.. Enumerable.Range(0, Keepsakes).Select(Keepsake)];
        shelf.stars = Part<ParticleSystem>("stars").StarBurst().Hidden().Object;
        shelf.confetti = Part<ParticleSystem>("confetti").Confetti().Hidden().Object;
        return shelf;

        Sprite Keepsake(int index)
        {
            using (Inside(Group("cushion", (index - (Keepsakes - 1) / 2f) * KeepsakeGap, 0)))
                return Sprite("keepsake", null).Deep(5).Hidden();
        }
    }

    /// <summary>The right answer on the panel that follows a wrong one.</summary>
    protected Label RightAnswer(float y, float scale = 1)
    {
        using var _ = Inside(Sprite("right answer", Look.Rounded(560, 140, 60), 0, y).Tinted(0xDDF1FF).Scaled(scale));
        Tick(200, 0, size: 100);
        return Text("word", "", -50, 0, Letters.Heading with { Size = 100 }, 380, 130);
    }

    /// <summary>A picture of a button, for an example.</summary>
    protected SceneObject KeyPicture(bool isTrue, float x, float y, float scale)
    {
        var picture = Sprite("picture of a button", LookOf(isTrue).Up(KeyWidth, KeyHeight), x, y).Scaled(scale).Object;
        Caption(picture, isTrue);
        return picture;
    }

    // Neither is green: that would say which is right.
    private static ButtonLook LookOf(bool isTrue) => isTrue ? Look.Blue : Look.Pink;

    private Button Key(bool isTrue)
    {
        var key = Button(isTrue ? "true" : "false", isTrue ? -KeyX : KeyX, 0, LookOf(isTrue), "", KeyWidth, KeyHeight);
        key.Animated().State(AnswerButtons.Still).State(AnswerButtons.Calling, clip => clip.Pulse(0, 1.6f, 1.03f)).Loop();
        Caption(key.Object, isTrue);
        return key;
    }

    private void Caption(SceneObject key, bool isTrue)
    {
        using var _ = Inside(key);
        var lift = LookOf(isTrue).Lift(KeyWidth, KeyHeight);
        Image("thumb", isTrue ? "thumbs-up" : "thumbs-down", -135, lift, 130);
        Text("word", Verdict.Of(isTrue), 66, lift, LookOf(isTrue).Letters(78), 250, 120);
    }

    /// <summary>Shows the right button once more, beside the statement: the praise may cover the real one.</summary>
    protected void Stamp(AnswerButtons buttons, float y)
    {
        const int width = 1010, margin = 30, keyRoom = 360, textRoom = width - keyRoom - 2 * margin;
        const float left = -width / 2f + margin;
        using var _ = Inside(buttons.stamp = PopsIn(Group("stamp", 0, y)).Hidden());
        Card("card", 0, 0, width, 176, Tint.Cream);
        buttons.stampKeys = [KeyPicture(isTrue: true, left + 155, 4, scale: 0.66f), KeyPicture(isTrue: false, left + 155, 4, scale: 0.66f)];
        Sprite("tick", Look.Right(90), left + 312, 50);
        buttons.statement = Text("statement", "", left + keyRoom + textRoom / 2f, 6, Letters.Heading with { Size = 80 }, textRoom, 90);
    }

    /// <summary>At a button's lower corner, which the praise leaves free.</summary>
    private Sprite Mark(float x) => PopsIn(Sprite("mark", Look.Right(110), x + 180, -90)).Hidden();
}
