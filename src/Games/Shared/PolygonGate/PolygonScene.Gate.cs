using Tolvik.Engine;

namespace Tolvik.Games.Shared;

// What the polygon unlocks.
public abstract partial class PolygonScene<TGame>
{
    private Gate Building()
    {
        const int opening = GateArt.DoorHeight / 2, lampSize = 96, lampY = GateArt.DoorHeight + GateArt.Lintel / 2;
        var gate = Part<Gate>("gate");
        gate.fireSound = Site.FireSound;
        using var _ = Inside(gate);
        using (Inside(gate.partOne = Group("building")))
        {
            using (Inside(Group("behind", 0, opening)))
            {
                Sprite("view", Site.View);
                gate.stars = Sprite("stars", null);
                gate.ride = Behind();
            }
            var door = Sprite("door", GateArt.Door(Site.DoorColor), 0, GateArt.DoorHeight);
            door.Pivot = new(0.5f, 1);
            gate.Door = door.Object;
            Sprite("frame", Site.Frame, 0, GateArt.Height / 2);
            Sprite("lamp", Look.Round(Tint.Red).Up(lampSize, lampSize), 0, lampY);
            gate.unlocked = Sprite("green lamp", Look.Round(Tint.Green).Up(lampSize, lampSize), 0, lampY).Hidden().Object;
            gate.RedCover = Sprite("alarm", Look.Glow(560), 0, lampY).Tinted(0xFF3A2E).Object;
            gate.RedCover.Get<Sprite>().Animated().State("Blink", clip => clip.Alpha((0, 0.15f), (0.5f, 0.75f), (1, 0.15f))).Loop();
            gate.Fire = Fire();
        }
        gate.partOneCharacter = Hero(Site.Who, Gate.HeroX, Gate.Feet, height: 560);
        return gate;
    }

    /// <summary>On both posts.</summary>
    private SceneObject Fire()
    {
        const int height = 240, y = GateArt.Height + 96, away = (GateArt.Width - GateArt.Post) / 2;
        using var _ = Inside(Group("fire").Hidden());
        foreach (var x in new[] { -away, away })
            Sprite("flame", Props.Flame(height), x, y).Turned(180)
                .Animated().State("Burn", clip => clip.Scale((0, 1), (0.1f, 1.12f), (0.2f, 0.95f), (0.3f, 1))).Loop();
        return Here;
    }
}
