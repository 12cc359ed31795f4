using Tolvik.Engine;

namespace Tolvik.Screens.Menus;

[Scene(Christmas)]
partial class PlanetMenuScene
{
    public const string Christmas = "Gallery.ChristmasMenu";

    /// <summary>Around the ring, in place of its rocket and its moon.</summary>
    private SceneObject ChristmasOrnaments()
    {
        using var _ = Inside(Group("christmas").Hidden());
        Image("tree", "christmas-tree", -250, 170, 130).Turned(8).Deep(3);
        Image("snowman", "snowman", 240, 172, 110).Turned(-8).Deep(3);
        foreach (var (x, y, size) in new[] { (-480, 190, 56), (-330, -190, 44), (330, -180, 52), (470, 170, 44) })
            Image("snowflake", "snowflake", x, y, size);
        return Here;
    }

    /// <summary>The greeting stands in the band for a moment, where it covers nothing and takes no touch.</summary>
    private void Season()
    {
        Menu.currentSeason = Attribute.Name == Christmas ? SeasonEvent.ChristmasTheme : SeasonEvent.None;
        var greeting = Sprite("greeting", Look.Orange.Up(560, 120), -50, BandY).Hidden();
        greeting.Animated().State("Greet", clip => clip.PopIn().FadeOut(4));
        using (Inside(Menu.notificationGreetingChristmas = greeting.Object))
            Text("words", "Merry Christmas!", 0, 4, Look.Orange.Letters(56), 500);
    }
}
