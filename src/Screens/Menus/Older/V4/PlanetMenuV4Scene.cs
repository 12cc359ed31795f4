using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.UiKit;
using static Tolvik.Game.Core.GameSetting;

namespace Tolvik.Screens.Menus;

/// <summary>Who plays, the grades, and a grade's topics one below the other.</summary>
[Scene("PlanetSelectionMenuV4")]
sealed class PlanetMenuV4Scene : MenuDesign<PlanetSelectionMenuV4>
{
    protected override void Build()
    {
        base.Build();
        Backdrop(Backdrops.Space());
        Header();
        var list = Part<TopicSelectionList>("topics").Hidden();
        (list.menu, Menu.listObjectEnableOnLoadUsermap) = (Menu, [list.Object]);
        using (Inside(list))
        {
            list.gradeButtons = [.. Enumerable.Range(0, PlanetTree.Grades).Select(grade => Grade(list, grade))];
            using (Inside(list.scrollView = ScrollView("boxes", 0, -55, 1080, 1340)))
                (list.boxPrefab, list.boxStep) = (Box(), 380);
        }
        IconButton("back", 430, BandY, Icon.Back, 150).Calls(() => Menu.LeaveFor(SCENE_OF_PLANET_SELECTION_MENU));
        Menu.listTweenerPlayOnLoadUsermap = [SlidesIn("band", 0, -OffStage, HubAndClaimButtons)];
        CoinsArriveAt(Menu, Menu.userCoinLabel.Object.Parent!.Find("sign")!);
        PracticePopUps(Menu, DialogDepth);
    }

    private void Header()
    {
        using var _ = Inside(Group("header", 0, HeaderY));
        Menu.userProfileImage = Sprite("avatar", null, -430, 0, 130, 130);
        Menu.totalBestStarLabel = CoinsAndStars();
    }

    private SceneObject Grade(TopicSelectionList list, int grade)
    {
        const int size = 132;
        var name = PlanetTree.NameOfGrade(grade);
        using var _ = Inside(Part<Widget>("grade " + name, (grade - 3) * 148, GradesY));
        Sprite("chosen", Look.Circle(size + 16)).Hidden();
        Button("button", 0, 0, Look.Round(Tint.Navy), name, size, size).Calls(() => list.ShowGrade(grade));
        return Here;
    }

    private TopicSelectionBox Box()
    {
        var box = Card("box", 0, 480, 940, 350).Hidden().Object.Add<TopicSelectionBox>();
        using var _ = Inside(box);
        box.icon = Sprite("picture", null, -335, 8, 190, 190).Object.Add<TopicIconChange>();
        box.labelSystemName = Text("name", "", 100, 100, Letters.Heading with { Size = 60, Markup = false }, 660);
        box.subsystemButtons = [.. Enum.GetValues<PlanetGroup>().Select(GroupButton)];
        return box;
    }

    private TopicSelectionButton GroupButton(PlanetGroup group)
    {
        const int size = 140;
        var area = Part<Widget>(group.ToString(), 100 + ((int)group - 2.5f) * 166, -48);
        area.Width = area.Height = size;
        Touchable(area);
        var button = area.Object.Add<TopicSelectionButton>();
        AddButton(area.Object).Calls(button.OnSelected);
        using var _ = Inside(area);
        button.buttonInNormal = Sprite("normal", MenuArt.Badge(group, size)).Object;
        using (Inside(button.buttonInSelected = PopsIn(Sprite("selected", Look.Circle(size + 24))).Tinted(0xFFC93D).Hidden().Object))
            Sprite("sign", MenuArt.Badge(group, size));
        button.animatorEnvelope = Image("envelope", "envelope", 0, 0, 120).Faded(0).Hidden().Animated()
            .State("clip", clip => clip.Wobble().Alpha((0, 0), (0.1f, 1), (0.9f, 1), (1.2f, 0)));
        return button;
    }
}
