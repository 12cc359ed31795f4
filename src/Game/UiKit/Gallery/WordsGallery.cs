/*
 * Builds three scenes for judging looks by eye. The first sets kinds of lettering, a card,
 * counters, buttons, tiles and icons at fixed places; the second shows a yes-no dialog, the third
 * two panels made from prefabs. Nothing is kept after Build, and the scenes share no state.
 */
using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>Letters, cards and buttons side by side, to be looked at.</summary>
[Scene("Gallery.Words"), Meant("calls nothing", "these buttons are there to be looked at")]
sealed class WordsGallery : GameDesign
{
    protected override void Build()
    {
        Backdrop();
        IconButton("menu", -450, 860, Icon.Pause, 120);
        Counter("coins", "120", 110, 860, 270, Resources.Picture("coin"));
        Counter("stars", "12", 420, 860, 200, Look.Star(96));
        Text("title", "Title on a backdrop", 0, 720, Letters.Title, 1000);
        Text("golden", "Golden!", 0, 590, Letters.Golden, 1000, 170);
        Text("number", "3 + 4 = 7", 0, 440, Letters.Number, 1000, 170);
        Text("light", "Light words on a backdrop", 0, 340, Letters.Light);
        // Inside this block, places count from the card and not from the scene.
        using (Inside(Card("card", 0, 60, 940, 440)))
        {
            Text("heading", "Heading on a card", 0, 145, Letters.Heading, 860);
            Paragraph("body", "Words to be read on a card break into lines and grow downwards.", 0, 80, Letters.Body, 820);
            Text("value", "4 000", -200, -105, Letters.Value, 300);
            Text("small", "Small: 12 May 2024", 160, -105, Letters.Small, 420);
        }
        var looks = new[] { Look.Go, Look.Blue, Look.Orange, Look.Purple, Look.Pink, Look.Red };
        // Three to a row, with columns at -340, 0 and 340: button 4 has column 1 and row 1, so it
        // stands at 0, -470.
        for (var i = 0; i < looks.Length; i++)
            Button($"button {i}", (i % 3 - 1) * 340, -290 - i / 3 * 180, looks[i], looks[i].Tint.Name.ToUpperInvariant(), 320);
        // Stands where a seventh button of the grid would begin the third row, a little lower.
        Button("off", -340, -650, Look.Go, "OFF", 320).Enabled = false;
        // Runs from -90 to 390 in steps of 160, which leaves 16 between tiles 144 wide.
        for (var i = 0; i < 4; i++)
            Button($"tile {i}", -90 + i * 160, -660, Look.Tile(i), $"{i + 1}", 144, 160);
        var icons = new[] { Icon.Back, Icon.Home, Icon.Hint, Icon.Sound, Icon.Settings, Icon.Replay, Icon.Next };
        // The 3 is the middle index of seven icons and centres the row from -435 to 435; it has to
        // change with their number.
        for (var i = 0; i < icons.Length; i++)
            IconButton($"icon {i}", (i - 3) * 145, -850, icons[i]);
    }
}

[Scene("Gallery.Dialog")]
sealed class DialogGallery : GameDesign
{
    protected override void Build()
    {
        Backdrop(Backdrops.Space(2));
        YesNoDialog("dialog", "Leave the duel?", "It will not count.", 100);
    }
}

[Scene("Gallery.Debug"), Meant("calls nothing", "a game binds them")]
sealed class DebugGallery : GameDesign
{
    protected override void Build()
    {
        Backdrop();
        // The prefab must carry a DebugController, since the call on it is made without a check
        // for null.
        Templates.Make<Framework.DebugController>("Prefabs/Panel_Debug", Here)!.ShowSkippingButtonContainer();
        Templates.Make("Prefabs/Panel_DifficultySelection", Here);
    }
}
