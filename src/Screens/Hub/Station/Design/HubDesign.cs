using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Screens.Accounts;
using Tolvik.Screens.Menus;

namespace Tolvik.Screens.Hub;

/// <summary>The measures and words of all that belongs to the hub.</summary>
public abstract class HubDesign : AccountDesign
{
    /// <summary>Walls and houses stand on <see cref="GroundY"/>; the Zivorero walks below it.</summary>
    public const int RoomWidth = 1280, GroundY = -420;

    protected const int BarY = 872, BarHeight = 112, ButtonsY = -850;

    /// <summary>Of panels in the world; rooms have 0.</summary>
    public const int ZivoreroDepth = 5;

    /// <summary>Of panels on the screen.</summary>
    protected const int BarDepth = 10, PopUpDepth = 20, NoticeDepth = 70, TutorialDepth = 80, WipeDepth = 90;

    /// <summary>
    /// Prepares a scene for <see cref="Hub_GetAPI"/>. If nobody has signed in, since the scene
    /// was opened by its name, the demo player plays.
    /// </summary>
    protected void Calls()
    {
        Hub_SceneChecker.SeeToIt();
        if (UserProfileManager.GetCurrentLoggedInGameCode() == "")
            Part<DemoPlayer>("player");
        Part<Hub_GetAPI>("calls");
    }

    /// <summary>It is spoken whenever it is shown.</summary>
    protected Label Question(string text, float y, TextStyle style, int width = 860) => Spoken(Text("question", text, 0, y, style, width));

    /// <summary>Played forward it opens the view, in reverse it closes it. It begins closed.</summary>
    protected ScaleTween Wipe()
    {
        using var _ = Inside(Panel("wipe", WipeDepth));
        var tween = Part<ScaleTween>("opening").Scaled(0);
        (tween.From, tween.To, tween.Duration, tween.Method) = (default, new(1), 0.4f, Ease.InOut);
        var circle = Part<CircleWipe>("circle").Tinted(StationArt.Dark);
        (circle.opening, circle.Picture, circle.Width, circle.Height) = (tween, StationArt.Hole(), 1080, 1920);
        return tween;
    }

    /// <summary>A sheet that grows while its tween plays forward. Place its content inside the tween.</summary>
    protected ScaleTween PopUpSheet(int height, Tint? tint = null)
    {
        var tween = Sprite("sheet", Look.Dialog(940, height, tint)).Object.Add<ScaleTween>();
        (tween.From, tween.To, tween.Duration, tween.Method) = (default, new(1), 0.25f, Ease.BackOut);
        return tween;
    }

    /// <summary>What can be tapped bobs.</summary>
    protected static T Bobs<T>(T part) where T : Component
    {
        part.Animated().State("Bob", clip => clip.Hover(1.8f, 16)).Loop();
        return part;
    }

    /// <summary>A hand that keeps tapping the place where it stands.</summary>
    protected SceneObject Fingertip()
    {
        var tip = Group("fingertip");
        using var _ = Inside(tip);
        var ring = Sprite("ring", Look.Ring(110, 12)).Tinted(Tint.Orange.Lower);
        var picture = Sprite("picture", Look.Hand(180));
        picture.Pivot = new(0.28f, 0.9f);
        picture.Animated().State("Tap", clip => clip.Offset((0, 14, -30), (0.35f, 0, 0), (0.55f, 0, 0), (1, 14, -30))
            .On(ring).Scale((0, 0), (0.35f, 0), (1, 1.6f)).FadeOut(0.7f, 0.3f)).Loop();
        return tip;
    }

    /// <summary>A big picture that says what is here, with a word below it.</summary>
    protected SceneObject Signboard(Picture? picture, string caption, float x, float y, Tint tint)
    {
        var board = Group("signboard", x, y);
        using var _ = Inside(board);
        Sprite("disc", Look.Round(tint).Up(240, 240));
        Sprite("face", Look.Circle(186), 0, 6).Tinted(0xFFF8EC);
        Sprite("picture", picture, 0, 8, 146);
        Plate(caption, -140, tint);
        return board;
    }

    /// <summary>The word of a sign.</summary>
    protected void Plate(string caption, float y, Tint tint)
    {
        using var _ = Inside(Sprite("plate", Look.Button(tint).Up(330, 92), 0, y));
        Text("caption", caption, 0, 5, Look.Button(tint).Letters(52), 280);
    }

    /// <summary>The child's little ship, standing on (0, 0) of <c>Here</c>. Its flame is hidden.</summary>
    protected (TolvikMulti_ZivoreroParts Pilot, Sprite Flame) Saucer()
    {
        var flame = Sprite("flame", Props.Flame(230), 0, 0).Hidden();
        flame.Animated().State("Burn", clip => clip.Pulse(0, 0.2f, 1.15f)).Loop();
        Sprite("cabin", StationArt.Cabin(), 0, 340);
        var pilot = Zivorero("pilot", 0, 150, 310);
        Sprite("hull", StationArt.Hull(), 0, 260);
        return (pilot, flame);
    }

    /// <summary>Covers all but a circle, which is as large as the tween's object.</summary>
    private sealed class CircleWipe : Sprite
    {
        private const float Widest = 1110, Far = 1200;

        public ScaleTween opening;

        protected override void Draw(in Pen pen)
        {
            var radius = opening.Value.X * Widest;
            if (radius >= Widest)
                return;
            var whole = new Area(0, 1, 1, 0);
            pen.Rectangle(Picture, new(-radius - 1, -radius - 1, radius + 1, radius + 1), whole, Color);
            var edge = Math.Max(0, radius - 1);
            pen.Rectangle(null, new(-Far, edge, Far, Far), whole, Color);
            pen.Rectangle(null, new(-Far, -Far, Far, -edge), whole, Color);
            pen.Rectangle(null, new(-Far, -edge, -edge, edge), whole, Color);
            pen.Rectangle(null, new(edge, -edge, Far, edge), whole, Color);
        }
    }
}
