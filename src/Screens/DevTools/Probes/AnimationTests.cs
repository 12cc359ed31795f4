/*
 * Tries out two things: animations on a ship that a window clips, and a text field that reports
 * Enter. The scene builds the states and gives the animator and the field to the two test parts,
 * which play the states by name, so the names must agree.
 */
using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.DevTools.Probes;

[Tool("Tool.Animations", "Animations", "Open the box step by step; press Enter in the field")]
sealed class AnimationsScene : ToolScene
{
    protected override void BuildTrial()
    {
        var test = Part<GameManagerMaskingTest>("test");
        var field = Part<GMTest2>("field test");
        using (Inside(Panel("window", 1, 0, 230)))
        {
            // The window's lower edge is at -380. In ShipShineSlower the ship starts at -700,
            // wholly below it, and rises into view.
            Here.Get<Panel>().ClipSize = new(900, 760);
            Sprite("sky", Backdrops.Space(), 0, 0, 900, 1600);
            var ship = Image("ship", "rocket", 0, 0, 420);
            var shine = Sprite("shine", Look.Glow(500)).Faded(0);
            test.ship = ship.Animated()
                .State("Idle", clip => clip.Hover()).Loop()
                .State("OpenBox", clip => clip.PopIn().On(shine).Alpha((0, 0), (0.4f, 1), (1.2f, 0))).Then("Idle")
                .State("ShipShineSlower", clip => clip.Offset((0, 0, -700), (1.6f, 0, 0)).On(shine).Alpha((0, 0), (0.8f, 1), (1.6f, 0))).Then("Idle")
                .State("ShipShineSlower34", clip => clip.Spin().On(shine).Alpha((0, 1), (2, 0))).Then("Idle");
        }
        field.input = Field("Submit with Enter", "hello");
        Control("Next animation", test.runAnim1, Look.Go);
        Control("Shine", test.runAnim2);
    }
}

/// <summary>Plays three animations in turn on something that a window cuts off.</summary>
sealed class GameManagerMaskingTest : Behaviour
{
    public Animator ship;
    public int countShip;
    public bool is1stTimeOpen;

    /// <summary>
    /// The first call opens the box, the second and third play the two shines, and later ones only
    /// count on. runAnim2 leaves this order alone.
    /// </summary>
    public void runAnim1()
    {
        if (!is1stTimeOpen)
        {
            ship.Play("OpenBox", 0);
            is1stTimeOpen = true;
        }
        else if (countShip is 1 or 2)
            ship.Play(countShip == 1 ? "ShipShineSlower" : "ShipShineSlower34", 0);
        countShip++;
    }

    public void runAnim2() => ship.Play("ShipShineSlower", 0);
}

/// <summary>Hears when the text in a field is confirmed.</summary>
sealed class GMTest2 : Behaviour
{
    public InputField input;

    /// <summary>
    /// The field has to be set before Start.
    /// </summary>
    protected override void Start() => input.Submitted.Add(Submited);

    public void Submited() => GameLog.Debug("Submited !");
}
