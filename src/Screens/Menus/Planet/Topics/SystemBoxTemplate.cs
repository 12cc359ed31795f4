using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Menus;

/// <summary>A topic in the strip: its picture, its name, and a button for each of the four groups.</summary>
[Template(Path)]
sealed class SystemBoxTemplate : ScreenDesign
{
    public const string Path = "Prefabs/SystemBox";
    public const int Width = 692, Height = 332;

    protected override void Build()
    {
        var box = Here.Add<SubsystemSelectModifier>();
        var glass = Sprite("glass", Glass());
        Touchable(glass).IsFinal = true;
        glass.Object.Add<EventTrigger>().Calls(box.ClickToCome);
        using (Inside(box.details = Part<Widget>("details")))
        {
            box.labelSystemName = Text("name", "", 78, 82, Letters.Title with { Size = 66, LineSpacing = 0.86f, Markup = false }, 476, 136);
            box.subsystemButtonList = [.. Enum.GetValues<PlanetGroup>().Select(GroupButton)];
        }
        box.icon = Sprite("picture", null, -243, 82, 138, 138).Object.Add<TopicIconChange>();
        var arrows = Here.Add<SeperatorArrow>();
        (arrows.Leftarrows, arrows.Rightarrows) = (Arrow(Icon.Back, 1), Arrow(Icon.Next, -1));
    }

    private SubsystemSelect GroupButton(PlanetGroup group)
    {
        const int size = 140;
        using var _ = Inside(Group(group.ToString(), ((int)group - 2.5f) * 162, -72));
        var mark = PopsIn(Sprite("chosen", Look.Circle(size + 16))).Hidden();
        var button = Button("button", 0, 0, MenuArt.Badge(group, size));
        var select = button.Object.Add<SubsystemSelect>();
        (select.subsystemNumber, select.objectEnableOnSelect) = ((int)group, [mark.Object]);
        button.Calls(select.SendInfo);
        return select;
    }

    /// <summary>On the edge that is seen while the box peeps in.</summary>
    private Sprite Arrow(Icon icon, int edge) =>
        Sprite(icon.ToString(), Look.Sign(icon, 64, Color.White), edge * SubsystemSelectModifier.PeepingX, -100).Faded(0);

    private static Picture Glass() => Look.Paint("topic glass", Width, Height, canvas =>
    {
        using var shape = Brush.Rounded(3, 3, Width - 3, Height - 3, 64);
        using var fill = Brush.Vertical(0, Height, Color.White.WithAlpha(0.2f), Color.White.WithAlpha(0.07f));
        using var rim = Brush.Vertical(0, Height, Color.White.WithAlpha(0.5f), Color.White.WithAlpha(0.16f)).Stroked(4);
        canvas.DrawPath(shape, fill);
        canvas.DrawPath(shape, rim);
    });
}
