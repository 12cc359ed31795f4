using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Hub;

namespace Tolvik.Screens;

// What the screens for choosing and dressing a Zivorero place alike.
public abstract partial class ScreenDesign
{
    /// <summary>Three parts on a shelf between two arrows, 1040 × 210.</summary>
    /// <param name="buy">Hears a locked card that was tapped.</param>
    protected PartCarousel PartShelf(string name, float y, Tint tint, Action previous, Action next, Action<ItemParent> buy)
    {
        var carousel = Part<PartCarousel>(name, 0, y);
        using var _ = Inside(carousel);
        var shelf = Touchable(Sprite("shelf", Look.Rounded(1040, 210, 60)).Tinted(0x50120A33)).Object;
        shelf.Add<EventTrigger>().Calls(() => Move(PartCarousel.WayAsked(PartCarousel.Gap)));
        shelf.Add<ChosenByDrag>();
        IconButton("previous", -425, 0, Icon.Back, 150, tint).Calls(previous);
        IconButton("next", 425, 0, Icon.Next, 150, tint).Calls(next);
        var window = Panel("window", Here.FindInParents<Panel>()?.Depth ?? 0);
        window.ClipSize = new(3 * PartCarousel.Gap + 12, 220);
        using var __ = Inside(window);
        using var ___ = Inside(Group("row"));
        carousel.slide = Here.Add(new PositionTween { Duration = 0.18f, Method = Ease.Out });
        carousel.cards = [.. Enumerable.Range(0, PartCarousel.Places).Select(place => ShelfCard(place, Touch))];
        return carousel;

        void Move(int way)
        {
            if (way != 0 && !Pointer.TapsAgain())
                (way > 0 ? next : previous)();
        }

        void Touch(ItemParent card)
        {
            if (PartCarousel.Swiped is var way and not 0)
                Move(way);
            else
                buy(card);
        }
    }

    private ItemParent ShelfCard(int place, Action<ItemParent> touch)
    {
        const int size = 196;
        var button = Button($"card {place}", (place - PartCarousel.MiddlePlace) * PartCarousel.Gap, 0, Look.Rounded(size, size, 44));
        var card = button.Object.Add<ItemParent>();
        button.Calls(() => touch(card)).Object.Add<ChosenByDrag>();
        using var _ = Inside(button);
        card.highlight = Sprite("frame", Look.Rounded(size, size, 44));
        Sprite("ground", Look.Rounded(size - 24, size - 24, 34)).Tinted(0xFFF6E6);
        card.itemParent = PreviewOfPart<PartPreview>("preview", 0, 0, 160);
        using var __ = Inside(card.lock_Obj = Group("locked").Hidden());
        Image("padlock", "lock", 62, 60, 68);
        card.price = CoinPrice("price", 0, -68, 54);
        foreach (var widget in card.lock_Obj.AllInChildren<Widget>(true))
            widget.Depth = OverPreview;
        return card;
    }

    /// <summary>A coin and a number on a dark tag, 2.8 times as wide as high.</summary>
    protected Label CoinPrice(string name, float x, float y, int height)
    {
        using var _ = Inside(Sprite(name, Look.Rounded(height * 2.8f, height, height / 2f), x, y).Tinted(Tint.Night.Upper));
        Image("coin", "coin", -height * 0.9f, 0, height * 9 / 10);
        return Label("number", "", height * 0.4f, 0, Letters.Counter with { Size = height * 0.74f }, height * 8 / 5, height);
    }

    /// <summary>The switch between the two cuts: trousers for "M", a dress for "F". Returns its white sign.</summary>
    protected Sprite CutButton(string gender, float x, float y, Action<SceneObject> choose)
    {
        var button = Button(gender, x, y, Look.Round(Tint.Indigo), "", 170, 170);
        using var _ = Inside(button.Calls(() => choose(button.Object)));
        return Sprite("sign", CutSign(gender), 0, 6);
    }

    private static Picture CutSign(string gender) => Look.Paint($"cut {gender}", 104, 104, canvas =>
    {
        var drawing = gender == ZivoreroOutfit.Male
            ? "M28 10H76L84 94H61L52 42L43 94H20Z"
            : "M36 8Q52 24 68 8L70 28L64 44L92 88Q52 104 12 88L40 44L34 28Z";
        using var fill = Brush.Fill(Color.White);
        canvas.Draw(drawing, fill);
        canvas.Line(drawing, 7, Color.White);
    });

    /// <summary>Yes is green with a tick, no is red with a cross.</summary>
    protected Button TickOrCross(string word, float x, float y, bool isYes, int width = 380)
    {
        var look = isYes ? Look.Go : Look.Red;
        var button = Button(word, x, y, look, "", width, 170).Final();
        using var _ = Inside(button);
        Sprite("sign", Look.Sign(isYes ? Icon.Check : Icon.Close, 90, Color.White), 95 - width / 2f, 8);
        Text("label", word, 50, 8, look.Letters(76), width - 190);
        return button;
    }

    /// <summary>A veil in the group, and over it a sheet. What is placed in that grows out of the middle with the tween.</summary>
    protected ScaleTween GrowingSheet(SceneObject group, float veil = 0.75f)
    {
        using var _ = Inside(group);
        Veil(veil);
        return Group("sheet").Add(new ScaleTween { From = new(0.05f), To = Vector3.One, Duration = 0.3f, Method = Ease.BackOut });
    }
}
