using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.ShapePicker;

[Planet(Planet, GameBuild.Adaptive, typeof(P44_GameManager_289_Proto), "P44_ShapePicker_289_Proto")]
[Planet(Planet, GameBuild.Plain, typeof(P44_GameManager_289))]
sealed partial class PickerScene : GameScene<PickerGame>
{
    public const string Planet = "289";

    private const int FigureX = 335, Feet = 190, FigureHeight = 540, BubbleY = 610, ArrowX = 405, ButtonsY = -790, ArrowSize = 190, Swipe = 50;

    /// <summary>The row is seen from so far that all three plates are in sight.</summary>
    private const float RowScale = 0.57f;

    /// <summary>The row above the middle of the glass, and a plate in the row.</summary>
    private const float RowY = 25, PlateY = Showcase.PlateTop - 38;

    protected override void Build(PickerGame game)
    {
        // The tutorial's first card ends with a tap anywhere.
        Touchable(Backdrop(ShopArt.Room));
        using (Inside(Group("chef", -FigureX, Feet)))
            Chefs(game);
        game.customers = Queue();
        game.showcase = ShopCounter(game);
        Controls(game);
        game.idleHint = IdleHint(() => NextMove(game));
        if (game is P44_GameManager_289_Proto adaptive)
            Coaching(adaptive);
        else if (game is P44_GameManager_289 plain)
        {
            (plain.speechLabelObject, plain.voice) = (Greeting(), TaskVoice);
            Tutorial(plain);
        }
    }

    private void Chefs(PickerGame game)
    {
        if (game is P44_GameManager_289_Proto adaptive)
            adaptive.chefs = [.. ShopArt.Chefs.Select(chef => Hero(chef, 0, P44_GameManager_289_Proto.Ducked, FigureHeight).Hidden())];
        else if (game is P44_GameManager_289 plain)
            plain.chef = Hero(ShopArt.Chefs[0], 0, 0, FigureHeight);
    }

    private Customers Queue()
    {
        var customers = Part<Customers>("customers", FigureX, Feet);
        using var _ = Inside(customers);
        using var __ = Inside(customers.walker = Group("walker"));
        customers.queue = [.. ShopArt.Customers.Select(who => Hero(who, 0, 0, FigureHeight - 40).Hidden())];
        customers.queue[0].Object.Show();
        using var ___ = Inside(Panel("arms", depth: 1));
        customers.gift = Image("taken gift", "gift", 0, 0, 300).Hidden().Object;
        customers.treats = Treats(onPlates: false);
        return customers;
    }

    private Showcase ShopCounter(PickerGame game)
    {
        Sprite("counter", ShopArt.Counter, 0, ShopArt.GlassY);
        var light = Sprite("light", ShopArt.Light, 0, ShopArt.GlassY).Object;
        var showcase = Part<Showcase>("showcase", 0, ShopArt.GlassY + RowY).Scaled(RowScale);
        using (Inside(showcase))
        using (Inside(showcase.optionParent = Group("row")))
        {
            foreach (var slot in Enumerable.Range(0, Showcase.Slots))
            {
                Sprite("plate", ShopArt.Plate, Showcase.XOf(slot), PlateY);
                using (Inside(Group($"plate {slot}", Showcase.XOf(slot))))
                {
                    var touch = Blocker("touch", TreatArt.Room, TreatArt.Room).Object.Add<EventTrigger>();
                    touch.Clicked.Add(() => game.OnTapPlate(slot));
                    // A swipe over it is no tap, but many a child draws the treat to its customer, or her finger slips.
                    touch.DragEnded.Add(() =>
                    {
                        var stroke = Pointer.Stroke;
                        var isSwipe = stroke.Length() > Swipe && Math.Abs(stroke.X) > Math.Abs(stroke.Y);
                        if (!isSwipe || Pointer.Position.Y > ShopArt.GlassTop)
                            game.OnTapPlate(slot);
                    });
                }
            }
            // Where the menu's children count corners, the cakes stand still.
            showcase.treats = Treats(onPlates: true, turning: game is P44_GameManager_289);
            showcase.giftObject = Image("gift", "gift", 0, 0, 500).Hidden().Object;
            showcase.giftParticle = Part<ParticleSystem>("stars").StarBurst().Scaled(1.8f).Hidden().Object;
            showcase.correctIconSprite = Mark("right mark", Look.Right(190));
            showcase.wrongIconSprite = Mark("wrong mark", Look.Wrong(190));
        }
        var shutter = Sprite("shutter", ShopArt.Shutter, 0, ShopArt.GlassTop);
        shutter.Pivot = new(0.5f, 1);
        (showcase.light, showcase.shutter) = (light, shutter.Object);
        return showcase;
    }

    private SceneObject Mark(string name, Picture sign)
    {
        using var _ = Inside(PopsIn(Group(name)).Hidden());
        Sprite("sign", sign, 160, -200);
        return Here;
    }

    private P44_OptionScript_289[] Treats(bool onPlates, bool turning = false) =>
        [.. ShapeTypes.All.Select(shape => Treat(shape, onPlates, turning && shape.IsSolid()).Hidden())];

    private P44_OptionScript_289 Treat(ShapeType shape, bool onPlate, bool turns)
    {
        var treat = Part<P44_OptionScript_289>(shape.Word());
        using var _ = Inside(treat);
        (treat.optionShapeType, treat.isOnRotatingMode) = (shape, turns);
        var y = onPlate && !turns ? Standing(shape) : 0;
        treat.body = shape.IsSolid() ? Cake(shape, y) : Sprite("biscuit", TreatArt.Biscuit(shape, 0), 0, y);
        treat.corners = TreatFrame.Of(shape).Corners;
        treat.cherries = [.. treat.corners.Select(_ => Sprite("corner", TreatArt.Cherry).Hidden())];
        return treat;
    }

    private SolidView Cake(ShapeType shape, float y)
    {
        var cake = Group("cake", 0, y).Add(new SolidView { Shape = TreatArt.Cake(shape), Lines = 0xFFF8EC });
        if (shape == ShapeType.CL)
            cake.Faces = [TreatArt.Sprinkles, TreatArt.Sprinkles];
        else
            cake.Picture = TreatArt.Sprinkles;
        return cake;
    }

    /// <summary>How high a treat's middle is when it stands on its plate.</summary>
    private static float Standing(ShapeType shape)
    {
        if (!shape.IsSolid())
            return Showcase.PlateTop - TreatArt.Outline(shape).Min(point => point.Y);
        // It is seen a little from above, so its front corner is the lowest one.
        var size = TreatArt.Size(shape);
        return Showcase.PlateTop - 25 + 0.47f * size.Y + 0.23f * size.X;
    }

    private void Controls(PickerGame game)
    {
        game.leftButton = IconButton("left", -ArrowX, ButtonsY, Icon.Back, ArrowSize, Tint.Pink).Calls(game.OnClickLeftButton);
        game.rightButton = IconButton("right", ArrowX, ButtonsY, Icon.Next, ArrowSize, Tint.Pink).Calls(game.OnClickRightButton);
        game.submitButton = Go(game.OnClickSubmitButton, () => game.showcase.HasChosen, isOpen: () => game.TakesMove);
        ShinesOnceChosen(game.showcase.light, game.submitButton);
        // It comes up in front of GO.
        using (Inside(game.bottomQuestionPanel = Card("order", 0, PickerGame.TicketOutside, 1000, 190).Object))
        {
            game.questionLabel = Text("question", "", 60, 6, Letters.Heading with { Size = 80 }, 800, 140);
            SpeakTask(game.questionLabel, -410, 2);
            TaskVoice?.says = () => [PickerGame.CustomerLine, .. game.Order.Lines];
        }
        foreach (var treat in game.showcase.treats)
            Beckons(treat.Object, () => game.submitButton.State == GoState.Quiet);
        Group("swipes").Add(new InputManager
        {
            isEnableSwipe = true, isEnableSwipeHorizontal = true, minimumSwipeDistance = Swipe, maximumSwipeTime = float.PositiveInfinity,
            OnSwipeRight = () => game.OnSwipe(-1), OnSwipeLeft = () => game.OnSwipe(1),
        });
    }

    private SceneObject Greeting()
    {
        using var _ = Inside(Sprite("speech", Look.Bubble(330, 250), 0, BubbleY).Scaled(0));
        Text("words", "Which one is it?", 0, 22, Letters.Heading with { Size = 60 }, 280, 170);
        return Here;
    }
}
