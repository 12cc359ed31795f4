using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Menus;

/// <summary>A grade's name, and below it room for five topics.</summary>
[Template(Path)]
sealed class ContentsPageTemplate : ScreenDesign
{
    public const string Path = "TableOfContents/Page";
    public const int HeadingY = 440;

    protected override void Build()
    {
        var page = Here.Add<TableOfContentsPage>();
        (page.labelGrade, page.topicStep) = (Text("grade", "", 0, HeadingY, Letters.Heading, 560), 228);
        var button = Button("topic", 0, 240, Look.Tile(Tint.Cream), "", 900, 208).Hidden();
        var topic = page.topicPrefab = button.Object.Add<TableOfContents_DisplayTopicDetails>();
        button.Calls(topic.DisplayInfo);
        using var _ = Inside(button);
        topic.icon = Sprite("picture", null, -350, 8, 138, 138).Object.Add<TopicIconChange>();
        topic.labelButton = Text("code", "", 30, 52, Letters.Heading with { Size = 56, Align = TextAlign.Left }, 580, 76);
        topic.labelStrand = Text("strand", "", 30, -30, Letters.Body with { Size = 40, LineSpacing = 0.86f, Align = TextAlign.Left }, 580, 96);
        using (Inside(Sprite("planets", Look.Circle(88), 376, 8).Tinted(Tint.Indigo.Lower)))
            topic.labelCount = Text("count", "", 0, 0, Letters.Counter with { Color = Color.White }, 76);
    }
}

/// <summary>A planet with its name, its skill and the sign of its group.</summary>
[Template(Path)]
sealed class ContentsRowTemplate : ScreenDesign
{
    public const string Path = "TableOfContents/Row";
    public const int Height = 208;

    protected override void Build()
    {
        var row = Here.Add<TableOfContents_TopicChangeOnTap>();
        using var _ = Inside(Button("button", 0, 0, Look.Tile(Tint.Cream), "", 900, Height).Calls(row.UserChangeTopic));
        // It comes to lie where the topic was.
        Here.Get<BoxCollider>().IsFinal = true;
        row.spriteRenderer = Sprite("planet", null, -340, 8, 184, 184);
        row.labelPlanetName = Text("name", "", 62, 52, Letters.Heading with { Size = 54, Align = TextAlign.Left, Markup = false }, 576, 76);
        var small = Letters.Body with { Size = 40, LineSpacing = 0.86f, Align = TextAlign.Left, Markup = false };
        row.labelSkill = Text("skill", "", 62, -30, small, 576, 96);
        row.badge = Sprite("group", null, 392, 8, 72, 72);
    }
}
