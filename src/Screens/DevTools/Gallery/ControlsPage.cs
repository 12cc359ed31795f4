using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.DevTools.Gallery;

/// <summary>What holds a value: a field to write in, a slider, boxes to tick, choices of which one is on, and a list to choose from.</summary>
[Template("Gallery/Controls")]
sealed class ControlsPage : GalleryPage
{
    protected override void Build()
    {
        Page(Backdrops.Candy(), "Controls", "Make a friend!");
        var friend = Part<Friend>("friend", 0, 370);
        using (Inside(friend))
        {
            friend.figure = Sprite("figure", Look.Glow(480));
            friend.crown = Image("crown", "crown", 0, 250, 170).Hidden();
            friend.glasses = Image("glasses", "sunglasses", 0, 105, 190).Hidden();
        }
        friend.greeting = Text("greeting", "", 0, 45, Letters.Light);

        Card("card", 0, -370, 1000, 690, Tint.Indigo);
        friend.name = InputField("name", -210, -130, "Who is it?", 500);
        friend.name.Limit = 12;
        friend.name.Calls(friend.Greet);
        friend.name.Changed.Add(friend.Greet);
        friend.kind = PopupList("kind", 260, -130, ["Alien", "Robot", "Monster", "Astronaut", "Spy"], width: 380).Calls(friend.Dress);

        // A value that is set calls its handlers at once, so it is set before there are any.
        friend.size = Slider("size", 0, -290, 800);
        friend.size.Value = 0.7f;
        friend.size.Calls(friend.Dress);

        friend.hasCrown = Toggle("crown box", -390, -440, "Crown").Calls(friend.Dress);
        friend.hasGlasses = Toggle("glasses box", -60, -440, "Glasses").Calls(friend.Dress);

        // Toggles of one group: choosing one lets go of the others.
        friend.moods = [Toggle("happy", -390, -590, "Happy"), Toggle("surprised", -60, -590, "Oh!"), Toggle("sad", 190, -590, "Sad")];
        friend.moods[0].IsOn = true;
        foreach (var mood in friend.moods)
        {
            mood.Group = 1;
            mood.Calls(friend.Dress);
        }
    }
}

sealed class Friend : Behaviour
{
    public Sprite figure, crown, glasses;
    public Label greeting;
    public InputField name;
    public PopupList kind;
    public Slider size;
    public Toggle hasCrown, hasGlasses;
    public Toggle[] moods;

    protected override void Start() => kind.Value = kind.Items[0];

    public void Greet() => greeting.Text = name.Value.Length > 0 ? $"Hello, {name.Value}!" : "";

    /// <summary>Every control calls this; it reads what all of them say.</summary>
    public void Dress()
    {
        var mood = moods[1].IsOn ? Mood.Surprised : moods[2].IsOn ? Mood.Sad : Mood.Happy;
        figure.Picture = kind.Value switch
        {
            "Robot" => Cast.Robot(mood, 560),
            "Monster" => Cast.Monster(mood, 560),
            "Astronaut" => Cast.Astronaut(mood, 560),
            "Spy" => Cast.Spy(mood, 560),
            _ => Cast.Alien(mood, 560),
        };
        figure.UseNaturalSize();
        crown.Object.Active = hasCrown.IsOn;
        glasses.Object.Active = hasGlasses.IsOn;
        Object.ScaleTo(0.5f + size.Value * 0.6f, 0.2f, Ease.Out);
    }
}
