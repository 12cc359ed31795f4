using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.DevTools.Gallery;

/// <summary>
/// Everything that a scene can be made of, at work, to be touched and turned page by page. It is the engine's manual too:
/// find what you need on a page, then read that page's file for the words.
/// </summary>
[Scene("Gallery")]
sealed class GalleryScene : ScreenDesign
{
    protected override void Build()
    {
        var book = Part<Book>("book");
        book.pages =
        [
            "Buttons", "Controls", "Lists", "Dragging", "Pictures", "Letters", "Panels", "Backdrops",
            "Tweens", "Curves", "Motions", "Particles", "Physics", "Solids", "Cameras", "Sounds",
        ];
        using (Inside(Panel("frame", 1)))
        {
            Button("Back", -345, -850, Look.Blue, "BACK", 350).Calls(book.Back);
            Button("Next", 345, -850, Look.Go, "NEXT", 350).Calls(book.Next);
            book.number = Counter("page", "1/1", 0, -850, 230);
        }
    }
}

/// <summary>Turns the pages.</summary>
sealed class Book : Behaviour
{
    public string[] pages;
    public Label number;

    private int page;
    private SceneObject? open;

    public void Next() => Turn(1);

    public void Back() => Turn(-1);

    protected override void Start() => Turn(0);

    private void Turn(int way)
    {
        page = (page + way + pages.Length) % pages.Length;
        number.Text = $"{page + 1}/{pages.Length}";
        if (open.Exists())
        {
            Object.Need<AudioSource>().PlayOneShot(Resources.Sound("page"));
            open.MoveTo(-1080 * way, 0, 0.35f, Ease.OutQuart).Finished.AddOnce(open.Destroy);
        }
        // A page is a packed template: made when it is needed, gone when it is turned.
        open = Templates.Make($"Gallery/{pages[page]}", Object);
        if (open is null || way == 0)
            return;
        open.LocalPosition = new(1080 * way, 0, 0);
        open.MoveTo(0, 0, 0.35f, Ease.OutQuart);
    }
}

/// <summary>What every page has: a place, a name, and something to do.</summary>
abstract class GalleryPage : ScreenDesign
{
    protected void Page(Place place, string title, string task) => Page(place.In(Daylight), title, task);

    protected void Page(Picture backdrop, string title, string task)
    {
        Backdrop(backdrop);
        using (Inside(Card("heading", 0, 825, 960, 220)))
        {
            Text("title", title, 0, 45, Letters.Heading, 860);
            Text("task", task, 0, -40, Letters.Body, 860);
        }
    }
}
