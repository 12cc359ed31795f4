/*
 * Builds the scene of the older avatar choice and wires it to its GameManagerAvatar. Build makes
 * the manager first, then the three pages, then the back button and the confirmation sheet, and
 * each step hands its objects to the manager's fields. A wheel is a scrolling list with a small
 * fixed zone behind its middle. The tag of an entry tells the zone which wheel it belongs to, and
 * its name is the value that is reported.
 */
using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.UiKit;
using static Tolvik.Screens.Hub.GameManagerAvatar;

namespace Tolvik.Screens.Hub;

[Scene(GameManagerAvatar.Scene)]
sealed class OlderAvatarScene : AvatarDesign
{
    private const int AgeGap = 240, Oldest = 12;

    private readonly List<Button> nextButtons = [];
    private GameManagerAvatar manager;

    protected override void Build()
    {
        Setting();
        // Has to exist before the pages: they write into its fields and bind its methods to their
        // buttons.
        manager = Sound("manager").Follows(AudioSettingType.SOUND_EFFECT).Tagged(Tag).Object.Add<GameManagerAvatar>();
        manager.s_whoosh = [Resources.Sound("whoosh"), Resources.Sound("whoosh-back")];
        AgePage();
        AvatarPage();
        NamePage();
        // Only after the three pages, since each adds its button to the list and this takes a copy
        // of it.
        manager.btnNextArr = [.. nextButtons];
        IconButton("back", -440, 860, Icon.Back, 140).Calls(manager.GoBack);
        // Depth 10 lifts the sheet over the pages, which lie at 0.
        using var _ = Inside(GrowingSheet(manager.panelConfirmation = Panel("confirmation", 10).Hidden().Object));
        (manager.spriteChosenAvatar, manager.labelChosenAge, manager.labelChosenNickname) =
            IsThisYou(manager.CloseConfirmation, manager.submitAvatar);
    }

    /// <summary>
    /// The page is closed again on return, so a caller has to step inside it to add its wheels. The
    /// next button is collected here for the manager, which dims them together.
    /// </summary>
    private Panel Page(string name, string question, Action next)
    {
        var page = Panel(name, 0);
        using var _ = Inside(page);
        Question(question, 700, Letters.Title);
        nextButtons.Add(Button("next", 0, -790, Look.Go, "NEXT##step", 520, 170).Calls(next));
        return page;
    }

    private void AgePage()
    {
        using var _ = Inside(manager.panelAge = Page("age page", "How old are you?", manager.SetAtAvatar));
        Hero(Cast.Robot, 0, -600, 600);
        Sprite("glow", Look.Glow(460), 0, 330, 700).Tinted(0x90FFE0A0);
        Sprite("ring", Look.Ring(262, 18), 0, 330).Tinted(Tint.Yellow.Upper);
        using var __ = Inside(manager.scrollViewAgeObj = Wheel("ages", 0, 330, 1080, 300).View);
        // The range starts at 5 and has 12 - 4 = 8 numbers, so it ends with 12. With "<5" in front
        // that makes nine entries, of which the first two both report "5".
        string[] ages = ["<5", .. Enumerable.Range(5, Oldest - 4).Select(age => $"{age}")];
        var look = Look.Round(Tint.Orange);
        // The third entry, "6", starts in the middle at 0, with "<5" at -480 and "12" at 1440.
        foreach (var (i, age) in ages.Index())
            using (Inside(Tappable(Button(age, (i - 2) * AgeGap, 0, look, "", 210, 210), LabelDetector.Age, AgeGap)))
                Text("age", age, 0, 8, look.Letters(110), 160);
    }

    private void AvatarPage()
    {
        using var _ = Inside(manager.panelAvatar = Page("avatar page", "Pick your picture!", manager.SetAtNameSelection).Hidden());
        Sprite("glow", Look.Glow(460), 0, 250, 1000).Tinted(0x70FFE0A0);
        // Picture 4 is also what the manager holds until a zone reports another, and its entry
        // starts in the middle of the wheel.
        manager.imgCircle = Sprite("picture", PictureOf("4", 620), 0, 250);
        Sprite("ring", Look.Ring(276, 18), 0, -290).Tinted(Tint.Yellow.Upper);
        using var __ = Inside(manager.scrollViewAvatarObj = Wheel("avatars", 0, -290, 1080, 300).View);
        // The size of an item must be the distance between the entries, or the row would show a
        // jump where it wraps around. The row of ages has no wrapping.
        Here.Add<WrapContent>().ItemSize = gridCellWidth;
        foreach (var id in Enumerable.Range(1, AvatarPictures.Count))
            Tappable(Button($"{id}", (id - 4) * gridCellWidth, 0, PictureOf($"{id}", 230)), LabelDetector.Avatar, gridCellWidth);
    }

    private void NamePage()
    {
        using var _ = Inside(manager.panelNameSelection = Page("name page", "Pick your nickname!", manager.OpenConfirmation).Hidden());
        Sprite("glow", Look.Glow(460), 0, 460, 1100, 420).Tinted(0x70FFE0A0);
        manager.lblNameTitle = Text("name", "", 0, 460, Letters.Golden, 980);
        using (Inside(Button("die", 0, -500, Look.Round(Tint.Orange), "", 210, 210).Calls(manager.generateRandomName)))
            Image("sign", "die", 0, 8, 140);
        using var __ = Inside(Card("card", 0, -20, 900, 640));
        // Just over one word high and at the same height as the wheels, it marks the words that
        // count.
        Sprite("window", Look.Rounded(840, WordGap + 4, 36), 0, 8).Tinted(Tint.Yellow.Upper);
        // The zones go into this group too, so hiding it takes them away together with the wheels.
        using var ___ = Inside(manager.nameWheels = Group("wheels", 0, 8));
        (manager.scrollViewFirstName, manager.firstNameDetector) = Wheel("first names", -180, 0, 460, 7 * WordGap);
        (manager.scrollViewLastName, manager.lastNameDetector) = Wheel("last names", 230, 0, 340, 7 * WordGap);
        manager.firstNameObjArr = Words(manager.scrollViewFirstName, NicknameWords.First.Count, LabelDetector.FirstName);
        manager.lastNameObjArr = Words(manager.scrollViewLastName, NicknameWords.Second.Count, LabelDetector.LastName);
    }

    /// <summary>A list that snaps, lying or upright as its window is, with a tiny zone behind its middle.</summary>
    private (ScrollView View, LabelDetector Zone) Wheel(string name, float x, float y, int width, int height)
    {
        // The zone is placed beside the list and not in it, so it stays put while the entries move
        // past.
        var zone = Part<LabelDetector>(name + " zone", x, y);
        // One unit is less than the gap of two between neighbouring entries, so the zone cannot
        // touch two of them. Words, for example, are 78 high and stand 80 apart.
        zone.Object.Add<BoxCollider>().Size = Vector2.One;
        var view = ScrollView(name, x, y, width, height, horizontal: width > height);
        view.KeepsInside = false;
        view.Object.Add<CenterOnChild>().Strength = 16;
        return (view, zone);
    }

    private Label[] Words(ScrollView wheel, int count, string tag)
    {
        using var _ = Inside(wheel);
        Here.Add<WrapContent>().ItemSize = WordGap;
        return [.. Enumerable.Range(0, count).Select(i =>
        {
            // The name counts from 1, as the zone subtracts 1 to find the word in its list. The
            // text stays empty until the manager fills it in. The third word stands at -160, so
            // moving the wheel up by 160 brings it to the middle.
            var word = Label($"{i + 1}", "", 0, -i * WordGap, Letters.Heading with { Size = 62 }).Tagged(tag);
            word.Object.Add<BoxCollider>().Size = new(WordGap, WordGap - 2);
            return word;
        })];
    }

    /// <summary>An entry of a lying wheel: a tap brings it to the middle. No two touch the zone at once.</summary>
    private Button Tappable(Button entry, string tag, float gap)
    {
        // Must be called while the wheel is the current place, as the snapping is looked up there.
        // On the age page the button is therefore made and passed through here before its text is
        // placed inside it.
        var snap = Here.Get<CenterOnChild>();
        var area = entry.Tagged(tag).Object.Get<BoxCollider>();
        (area.TouchOnly, area.Size) = (false, new(gap - 2));
        return entry.Calls(() => snap.CenterOn(entry.Object));
    }
}
