/*
 * Lays out a crowded scene of faulty labels and buttons next to similar ones that are right, then
 * compares the stage's layout faults with a fixed list. Names tie the two together: each expected
 * line begins with the name given in Build. Whoever adds or moves something here must keep it
 * clear of its neighbours, or it brings a fault of its own.
 */
using Tolvik.Engine;
using Tolvik.Stage;

namespace Tolvik.Games.Tests.House;

/// <summary>A scene with one of each fault of layout, and beside each something like it that is right.</summary>
[Scene("Test.Crowded")]
[Meant("fine print: is too small", "nobody has to read it", InPlay = true)]
public sealed class CrowdedScene : SceneDesign
{
    protected override void Build()
    {
        TextStyle letters = new() { Size = 60 };
        Label("cut", "Unbreakable", -300, -800, letters).Width = 200;
        Label("peeking", "Half outside", 540, 850, letters);
        Label("waiting", "All outside", 1000, 700, letters);
        // Starts partly off the stage but is moving in, so it isn't reported, unlike "peeking".
        Label("arriving", "On its way", -540, 780, letters).Object.MoveTo(0, 780, 1);
        Label("shrunk", "These words have far too little room", -250, 550, letters, 300, 50);
        // Size 60 at half scale gives the 30 units that the test expects.
        Label("scaled", "Small by its scale", 250, 550, letters).Scaled(0.5f);
        // Would be 6 units high now, but it is growing to full scale and so passes.
        Label("popping", "Grows", 0, 450, letters).Scaled(0.1f).Object.ScaleTo(1, 0.5f);
        Label("fine print", "Small on purpose", 300, 450, letters with { Size = 20 });
        Label("sign", "3 \u2A01 4", -300, 350, letters);
        Label("key", "999_SUM", 0, 350, letters);
        Label("gap", "3 + _ = 4", 350, 350, letters);
        Label("long", "4200 m", -300, 270, letters);
        // Neither the four decimals nor the digits in the colour mark may be taken for a number
        // that lacks a comma.
        Label("long enough", "4,200.0625 m [E54888]2[-]", 200, 270, letters);

        Sprite("light card", Look.Card(1000, 120), 0, 680);
        Label("pale", "Pale", -400, 680, letters with { Color = 0xFF932A });
        // The label's own colour is dark enough; the fault lies in the mark around "?", which has
        // the same colour as "pale".
        Label("pale sign", "3 + [FF932A]?[-]", -150, 680, letters with { Color = 0x3A2A8C });
        Label("dark", "3 + [orange]?[-]", 150, 680, letters with { Color = 0x3A2A8C });
        Label("rimmed", "Rimmed", 400, 680, letters with { Outline = 5 });

        // "above" is only 50 to the right and 10 higher, so the two collide. "next line" is 60
        // lower, a full letter size, and passes.
        Label("below", "12 + 3", -300, 200, letters);
        Label("above", "15", -250, 210, letters);
        Label("next line", "Close below", -300, 140, letters);
        // The card made after it hides it wholly, which is no fault, and "on the card" comes later
        // still and lies in front.
        Label("hidden", "Behind a card", 250, 200, letters);
        Sprite("card", Look.Card(460, 140), 250, 200);
        Label("on the card", "In front", 250, 200, letters with { Color = 0x3A2A8C });

        Label("read aloud", "Count the stars", 0, -650, letters);
        Button("hear", -190, -650, Look.Go, "", 100, 100);

        Button("blocked", -300, -100, Look.Go, "", 200, 200);
        // Has no picture, only an area for touches from -430 to -130 across, which takes in the
        // button's -400 to -200.
        Group("blocker", -280, -100).Add<BoxCollider>().Size = new(300, 300);
        Button("unseen", 200, -100, Look.Go, "", 200, 200);
        Sprite("poster", Look.Card(320, 320), 220, -100);
        Button("under a star", -300, -500, Look.Go, "", 200, 200);
        // Covers just a corner of the button, which is allowed, while "poster" hides all of
        // "unseen".
        Sprite("star", Look.Star(80), -240, -440);
        Button("piled", 200, -500, Look.Go, "1", 200, 200);
        Button("on top", 200, -500, Look.Go, "2", 200, 200);
    }
}

public class LayoutCheckTests
{
    [Fact]
    public void Each_fault_is_named_and_nothing_else()
    {
        using var stage = new PlayStage().Open("Test.Crowded");
        // Compared pair by pair after sorting, so a new line must go in at its sorted place. An
        // extra finding fails as surely as a missing one; only the beginning of each has to match.
        Assert.Equal(
        [
            "above: lies over below \"12 + 3\"",
            "blocked: is covered by blocker",
            "cut: is cut",
            "key: shows a key",
            "long: lacks a comma in 4200",
            "pale sign: hardly stands out: 2",
            "pale: hardly stands out: 2",
            "peeking: is partly off the stage",
            "read aloud: is partly covered by hear",
            "scaled: is too small: 30 units",
            "shrunk: is too small",
            "sign: has a sign that no font has: U+2A01",
            "unseen: is covered by poster",
        ], stage.LayoutFaults().Order(), (expected, found) => found.StartsWith(expected, StringComparison.Ordinal));
    }
}
