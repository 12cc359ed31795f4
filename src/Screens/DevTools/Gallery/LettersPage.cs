using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.DevTools.Gallery;

/// <summary>How the game writes, and what gives way when there is no room.</summary>
[Template("Gallery/Letters")]
sealed class LettersPage : GalleryPage
{
    protected override void Build()
    {
        Page(Backdrops.Space(5), "Letters", "Write something!");
        var field = InputField("field", 0, 620, "Tap here and write", 900);
        field.Limit = 40;

        // The letters shrink so that the whole text stays inside.
        var golden = Text("golden", "", 0, 460, Letters.Golden, 1000, 170);

        // The width is fixed, lines break, and the card grows with them.
        var card = Card("card", 0, 0, 940, 210);
        card.Pivot = new(0.5f, 1);
        card.At(0, 355);
        var story = Paragraph("story", "", 0, 325, Letters.Body, 840);

        field.Changed.Add(() =>
        {
            var name = field.Value.Length > 0 ? field.Value : "Somebody";
            golden.Text = name;
            story.Text = $"{name} went to the moon and met a green friend there. {name} waved.";
            card.Height = story.Height + 75;
        });
        field.Changed.Call();

        using (Inside(Sprite("display", Look.Display(940, 180), 0, -95)))
            Text("sum", "3² + 4² = 5²    ½ ≤ √2 ≠ π", 0, 0, Letters.Number with { Size = 70 }, 860);

        // Signs in square brackets colour, underline and raise letters.
        Card("marks card", 0, -275, 940, 140);
        Text("marks", "[E54888]pink[-], [u]underlined[/u], [s=E23C44]struck out[/s], 12 cm[sup]2[/sup]", 0, -268, Letters.Body, 880);

        var styles = new[] { Letters.Heading, Letters.Body, Letters.Value, Letters.Small };
        Card("styles card", 0, -540, 940, 340);
        for (var i = 0; i < styles.Length; i++)
            Text("style", new[] { "Heading", "Body", "Value", "Small" }[i], (i % 2 - 0.5f) * 440, -465 - i / 2 * 135, styles[i], 400);
    }
}
