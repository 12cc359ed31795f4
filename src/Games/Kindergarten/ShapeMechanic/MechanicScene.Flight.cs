using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.ShapeMechanic;

// What comes out of the dock after a build.
sealed partial class MechanicScene
{
    private void Flight(MechanicGame game)
    {
        using (Inside(Group("ships", 0, -ShapeMechanic.Airship.Height)))
            game.airships = [.. ShapeRules.Shapes.Select(Airship)];
        using (Inside(game.whiteLightSpriteObject = Part<Widget>("light").Hidden().Object))
        {
            using (Inside(Group("flash")))
            {
                Here.Animated().State("Swell", clip => clip.Scale((0, 0), (0.5f, 0.8f), (1.1f, 0.7f), (2, 1.25f)));
                Sprite("glow", Look.Glow(400), 0, 0, 1000, 1000);
                Sprite("core", Look.Glow(400), 0, 0, 700, 700);
            }
            game.inLight = Part<Patchwork>("built");
            using (Inside(game.inLight))
                (game.inLight.pitch, game.inLight.pieces) = (game.grid.Layout.Pitch, Pieces(game.optionObjectArray.Length));
            Image("wrench", "hammer-and-wrench", 255, -255, 150).Animated().State("Work", clip => clip.Wobble(0, 0.5f, 22)).Loop();
        }
        game.explosionParent = Sprite("bang", Props.Explosion(240)).Scaled(0).Hidden().Object;
        game.explosionParticle = Part<ParticleSystem>("smoke").Smoke().Scaled(2.2f).Hidden().Object;
        game.confetti = Part<ParticleSystem>("confetti", 0, 100).Confetti().Hidden().Object;
    }

    private Airship Airship(FlatShape shape)
    {
        const int gondolaY = -215, enginesApart = 52;
        var engines = shape switch { FlatShape.Hexagon => 4, FlatShape.Square or FlatShape.Rectangle => 3, _ => 2 };
        var ship = Part<Airship>($"{shape} ship").Hidden();
        using var _ = Inside(ship);
        using var __ = Inside(Part<Widget>("body"));
        Sprite("ropes", ShipArt.Ropes, 0, -60);
        ship.balloon = Part<Patchwork>("balloon");
        using (Inside(ship.balloon))
        {
            ship.balloon.pieces = Pieces(6);
            ship.face = PopsIn(Sprite("face", ShipArt.Face)).Hidden().Object;
        }
        (ship.shape, ship.body) = (shape, Here.Animated());
        ship.body.State(ship.StateOf(ShapeMechanic.Airship.Submitted), clip => clip.PopIn().Offset((0, 0, 0), (1.2f, 0, 18), (2.5f, 0, 0)));
        ship.body.State(ship.StateOf(ShapeMechanic.Airship.Correct), clip => clip
            .Offset((0, 0, 0), (0.3f, 0, -24), (1.3f, -20, 70), (2.2f, -60, 260), (3.2f, -300, 1400)).Turn((0, 0), (1.3f, -4), (3.2f, 8)));
        ship.body.State(ship.StateOf(ShapeMechanic.Airship.Wrong), clip => clip
            .Wobble(0, 1.2f, 12).Offset((0, 0, 0), (1.6f, 0, -110)).Scale((0, 1), (0.2f, 1.08f), (1.6f, 0.8f)));
        var pilot = PopsIn(Sprite("pilot", ShipArt.Pilot.Feeling(Mood.Cheering, 170), 0, gondolaY + 75));
        var underWay = new List<SceneObject> { ship.face, pilot.Object };
        for (var i = 0; i < engines; i++)
            using (Inside(Group("engine", (i - (engines - 1) / 2f) * enginesApart + 12, gondolaY - 62)))
            {
                var flame = Sprite("flame", Props.Flame(110), 0, -58);
                flame.Animated().State("Light", clip => clip.PopIn()).Then("Burn").State("Burn", clip => clip.Pulse(0, 0.2f, 1.2f)).Loop();
                underWay.Add(flame.Object);
                Sprite("nozzle", ShipArt.Nozzle);
            }
        Sprite("gondola", ShipArt.Gondola, 12, gondolaY);
        Sprite("propeller", ShipArt.Propeller, 190, gondolaY).Animated()
            .State("Whirl", clip => clip.Stretch((0, 1, 1), (0.12f, 1, 0.2f), (0.24f, 1, 1))).Loop();
        ship.underWay = [.. underWay];
        return ship;
    }
}
