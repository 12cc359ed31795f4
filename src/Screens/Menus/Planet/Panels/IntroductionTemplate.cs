using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Accounts;
using InteractType = Tolvik.Screens.Menus.CurrentPageScaleAdjust.InteractType;

namespace Tolvik.Screens.Menus;

/// <summary>How the menu works, in three pictures.</summary>
[Template(Name), Meant("too small", "dots and arrows grow in from nothing")]
sealed class IntroductionTemplate : AccountDesign
{
    public const string Name = "Prefabs/Introduction";

    private const int Depth = 70, ButtonsY = -560;

    protected override void Build()
    {
        var pager = Here.Add<IntroManager>();
        pager.panelIntroPanelRoot = Here;
        var panel = Panel("introduction", Depth);
        Keyboard(panel, null, null);
        using var _ = Inside(panel);
        Veil(0.85f);
        using (Inside(pager.panelMovable = Group("pages")))
        {
            Page(0, "Pick a planet", Planets);
            Page(pager.pageWidth, "Play and learn", Playing);
            Page(2 * pager.pageWidth, "Collect stars", Stars);
        }
        var handle = Blocker("handle").Object;
        var (box, drag) = (pager.draggableBox = handle.Add<DraggableBox>(), handle.Add<DragPiece>());
        drag.Pressed.Add(box.IsDraggingOn);
        drag.Released.Add(box.IsDraggingOff);

        // What is held lies in front of its panel, and a thumb may rest on the pages.
        using var __ = Inside(Panel("controls", Depth + 1));
        for (var page = 0; page < pager.numberOfPages; page++)
            Turner($"page {page + 1}", (page - 1) * 150, InteractType.singleAndFixedPage, page, () => Sprite("dot", Look.Star(110)));
        Turner("page before", -390, InteractType.moveToPreviousPage, 0, () => Arrow(Icon.Back));
        Turner("page after", 390, InteractType.moveToNextPage, pager.numberOfPages - 1, () => Arrow(Icon.Next));
        var skip = Button("skip", 0, -790, Look.Blue).Calls(pager.ClosePanel);
        using (Inside(skip))
            pager.labelCloseButton = Text("caption", "", 0, 8, Look.Blue.Letters(64), 340);

        void Turner(string name, float x, InteractType type, int page, Action face)
        {
            var turner = Part<CurrentPageScaleAdjust>(name, x, ButtonsY);
            (turner.introManager, turner.buttonType, turner.pageNumber) = (pager, type, page);
            turner.mCol = turner.Object.Add(new BoxCollider { Size = new(200, 200) });
            turner.Object.Add<EventTrigger>().Calls(turner.TappedOn);
            using (Inside(turner))
                face();
        }
    }

    private void Arrow(Icon icon)
    {
        Sprite("face", Look.Round(Tint.Orange).Up(150, 150));
        Sprite("sign", Look.Sign(icon, 84), 0, 6);
    }

    private void Page(float x, string title, Action picture)
    {
        using var _ = Inside(Card("page", x, 190, 940, 1240));
        Text("title", title, 0, -480, Letters.Heading with { Size = 92 }, 820);
        using var __ = Inside(Sprite("sky", Look.Rounded(850, 940, 56), 0, 110).Tinted(0x23307E));
        foreach (var (starX, starY) in new[] { (-340, 380), (330, 340), (-310, -370), (350, -390), (60, 410) })
            Image("sparkle", "sparkles", starX, starY, 64);
        picture();
    }

    private void Planets()
    {
        Sprite("orbit", MenuArt.Orbit(700, 300), 0, 60);
        Sprite("left", PlanetArt.Of(3, 200), -300, 150);
        Sprite("right", PlanetArt.Of(8, 200), 300, 150);
        Image("front", "planet", 0, 0, 460);
        Image("hand", "hand-up", 130, -250, 260).Turned(20);
    }

    private void Playing()
    {
        Sprite("friend", Animals.Fox.Feeling(Mood.Happy, 400), 0, 200);
        using (Inside(Sprite("play", Look.Go.Up(440, 190), 0, -170)))
            Sprite("triangle", Look.Sign(Icon.Play, 120), 0, 8);
        Image("hand", "hand-up", 190, -320, 240).Turned(20);
    }

    private void Stars()
    {
        for (var i = -2; i <= 2; i++)
            Sprite("star", Look.Star(170 - Math.Abs(i) * 14), i * 158, 290 - i * i * 26).Turned(-i * 12);
        Image("trophy", "trophy", 0, -110, 420);
        Image("coin", "coin", -270, -230, 150);
        Image("coin", "coin", 270, -230, 150);
    }
}
