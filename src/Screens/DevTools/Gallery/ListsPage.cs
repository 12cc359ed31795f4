using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.DevTools.Gallery;

/// <summary>What is too long for the screen, endless, or to be put in order.</summary>
[Template("Gallery/Lists")]
sealed class ListsPage : GalleryPage
{
    protected override void Build()
    {
        Page(Backdrops.Meadow(), "Lists", "Scroll, spin and sort!");
        AnimalList();
        DigitWheel();
        NumberRow();
    }

    /// <summary>A window with more in it than fits: drag it, turn the wheel, or pull the bar.</summary>
    private void AnimalList()
    {
        var call = Sound("call");
        Sprite("board", Look.Board(660, 640), -170, 350);
        var list = ScrollView("animals", -195, 355, 560, 560);
        list.VerticalBar = ScrollBar("bar", 112, 355, 460);
        using (Inside(list))
        using (Inside(Grid("cells", -185, 185, 185, 185, perLine: 3)))
            foreach (var animal in (string[])["ant", "bear", "cat", "dog", "elephant", "fox", "giraffe", "horse", "koala", "lion", "monkey", "owl", "panda", "rabbit", "sheep", "tiger", "unicorn", "whale"])
            {
                var button = Button(animal, 0, 0, Resources.Picture(animal), 150);
                button.Animated().State("Null").State("Joy", clip => clip.Joy());
                button.Calls(() => button.Animated().Play("Joy")).Calls(() => call.PlayOneShot(Resources.Sound("pop")));
            }
    }

    /// <summary>A list that snaps to the nearest digit and has no end.</summary>
    private void DigitWheel()
    {
        Sprite("drum", Look.Display(230, 640), 360, 350);
        var wheel = ScrollView("wheel", 360, 350, 230, 590);
        using (Inside(wheel))
        using (Inside(Grid("digits", 0, 0, 200, 200, perLine: 1)))
        {
            Here.Add<CenterOnChild>();
            Here.Add<WrapContent>().ItemSize = 200;
            for (var digit = 0; digit < 10; digit++)
                Touchable(Text($"{digit}", $"{digit}", 0, 0, Letters.Number, 200, 190));
        }
        Sprite("here", Look.Frame(230, 210), 360, 350);
    }

    /// <summary>Pieces that find a place between their neighbours.</summary>
    private void NumberRow()
    {
        Sprite("tray", Look.Tray(1000, 260), 0, -180);
        var row = Part<SortedRow>("row", 0, -180);
        row.sign = Text("sign", "From small to large", 0, -390, Letters.Light);
        row.hurrah = Part<ParticleSystem>("hurrah", 0, -200).Confetti().Hidden();
        var grid = row.Object.Add<Grid>();
        (grid.CellSize, grid.Order, grid.Centered, grid.Smooth) = (new(185, 200), GridOrder.ByX, true, true);
        using (Inside(row))
            foreach (var number in (int[])[8, 3, 12, 5, 1])
            {
                var tile = Sprite($"{number}", Look.Tile(number).Up(165, 185), Here.ChildCount, 0);
                Touchable(tile);
                using (Inside(tile))
                    Label("label", $"{number}", 0, 8, Look.Tile(number).Letters(84));
                tile.Object.Add<DragItem>().Released.Add(row.Look);
            }
    }
}

sealed class SortedRow : Behaviour
{
    public Label sign;
    public ParticleSystem hurrah;

    /// <summary>
    /// Checks the order of the pieces. The grid has sorted its children by their places, so their order can be read there.
    /// </summary>
    public void Look() => After(0.1f, () =>
    {
        var numbers = Object.Children.Select(static tile => int.Parse(tile.Name)).ToList();
        var isSorted = numbers.SequenceEqual(numbers.Order());
        sign.Text = isSorted ? "Well sorted!" : "From small to large";
        hurrah.Object.Active = isSorted;
    });
}
