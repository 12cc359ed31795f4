using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Menus;

partial class PlanetMenuScene
{
    private const int ContentsDepth = TrayDepth + 2, ContentsWidth = 1030, ContentsHeight = 1760, ContentsTitleY = 755;

    private void Contents()
    {
        var table = Menu.contents = Part<TableOfContents>("contents");
        using var _ = Inside(table);
        using (Inside(table.panelTableOfContentsButton = Panel("backdrop", ContentsDepth - 1).Hidden().Object))
            Veil();
        table.panelTableOfContentsHidePosition = new(0, -1920, 0);
        using (Inside(table.panelTableOfContents = Panel("table", ContentsDepth).At(0, table.panelTableOfContentsHidePosition.Y).Hidden().Object))
        {
            Sprite("sheet", Look.Dialog(ContentsWidth, ContentsHeight));
            Image("book", "book", -385, ContentsTitleY, 130);
            Text("title", "Contents", 0, ContentsTitleY, Letters.Heading with { Size = 84 }, 560);
            IconButton("close contents", 390, ContentsTitleY, Icon.Close, 140).Calls(Menu.HideTableOfContents);
            ContentsTabs(table);
            ContentsPages(table);
        }
        ContentsDetails(table);
    }

    private void ContentsTabs(TableOfContents table)
    {
        const int width = 440, height = 140;
        var tabs = table.tocButtonToggleListRef = Part<UIButtonToggleList>("curricula", 0, 600);
        (tabs.selectedButtonColor, tabs.deselectedButtonColor) = (0xFFC93D, 0xDDE0F4);
        using var _ = Inside(tabs);
        tabs.defaultSelectedButton = Tab("CCSS", -1, Menu.TableOfContentsChangeToCCSS);
        table.kssrButtonObject = Tab("KSSR", 1, Menu.TableOfContentsChangeType2).Object;

        Button Tab(string name, int side, Action opens)
        {
            var tab = Button(name, side * (width / 2f + 10), 0, Look.Rounded(width, height, height / 2f)).Calls(opens);
            tab.NormalColor = tabs.deselectedButtonColor;
            using var inside = Inside(tab);
            Text("name", name, 0, 0, Letters.Heading with { Size = 52 }, width - 60);
            return tab.Calls(() => tabs.SelectButton(tab));
        }
    }

    private void ContentsPages(TableOfContents table)
    {
        const int width = 960, height = 1340, middle = -150;
        var view = table.panelTableOfContentsScrollView = ScrollView("pages", 0, middle, width, height, horizontal: true);
        (view.KeepsInside, view.HasMomentum, table.panelTableOfContentsPageWidth) = (false, false, width);
        view.DragStarted.Add(Menu.TableOfContentsDragOn);
        view.DragEnded.Add(Menu.TableOfContentsDragOff);
        using (Inside(view))
            (table.ccssTocContainer, table.kssrTocContainer) = (Group("by CCSS", 0, -middle), Group("by KSSR", 0, -middle));
        // A page is awake while a part of it is in the window: less than one world unit from the middle.
        (table.tocObjectEnablerWithinRange = Part<ObjectEnablerWithinRange>("range")).rectObjectActive = new(-0.99f, -9, 0.99f, 9);
        using (Inside(table.pageArrows = Panel("arrows", ContentsDepth + 1, 0, ContentsPageTemplate.HeadingY).Object))
        {
            IconButton("page before", -380, 0, Icon.Back, 140).Calls(Menu.TableOfContentsSwitchPageLeft);
            IconButton("page after", 380, 0, Icon.Next, 140).Calls(Menu.TableOfContentsSwitchPageRight);
        }
        table.emptyNotice = Text("empty", "There are no games here yet.", 0, 0, Letters.Body).Hidden().Object;
    }

    private void ContentsDetails(TableOfContents table)
    {
        // The window ends in the middle of a row, so that a child sees there is more.
        const int step = ContentsRowTemplate.Height + 20, height = 1290;
        using (Inside(table.topicDetailsVeil = Panel("cover", ContentsDepth + 2).Hidden().Object))
            Veil(0.3f);
        using var _ = Inside(table.panelTableOfContentsTopicDetails = Panel("details", ContentsDepth + 3).Hidden().Object);
        Sprite("sheet", Look.Dialog(ContentsWidth, ContentsHeight));
        IconButton("close details", -390, ContentsTitleY, Icon.Back, 140).Calls(Menu.TableOfContents_CloseTopicDetails);
        table.labelTableOfContentsTopicDetailsHeader =
            Text("header", "", 0, ContentsTitleY, Letters.Heading with { LineSpacing = 0.86f }, 600, 150);
        table.labelTableOfContentsTopicDetailsBody = Text("body", "", 0, 600, Letters.Body, 880, 140);
        using var __ = Inside(table.scrollViewTopicDetailItem = ScrollView("rows", 0, -165, 960, height));
        (table.parentTopicDetailItem, table.topicDetailItemOtherPos) = (Group("list", 0, (height - step) / 2f), new(0, -step, 0));
    }
}
