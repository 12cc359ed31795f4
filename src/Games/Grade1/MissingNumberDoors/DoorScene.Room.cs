using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade1.MissingNumberDoors;

// The place from afar: the door, its lock and the alarm.
abstract partial class DoorScene<T>
{
    private const float DoorX = 225, Threshold = -335, AlarmY = 250, LockY = 430, PrizeY = 100;
    private const int LockSize = 160;

    /// <summary>Seconds that the door takes to open.</summary>
    protected const float DoorTime = 0.6f;

    protected static Vector2 MachineOnWall => new(-300, 90);

    private static Vector2 SolvedPlace => new(-285, 455);

    /// <summary>Place, alarm and door. What stands before the door belongs in a panel of depth 2.</summary>
    /// <returns>The door's two wings. Each stands on its outer edge.</returns>
    protected SceneObject[] Room()
    {
        Sprite("room", DoorArt.Room(Cast, new(DoorX, Threshold), MachineOnWall).In(Daylight));
        Alarm();
        using (Inside(Group("doorway", DoorX, Threshold + DoorArt.DoorHeight / 2)))
        {
            Sprite("beyond", DoorArt.Beyond);
            Sprite("rays", Look.Rays(470), 0, PrizeY).Animated()
                .State("Shine", clip => clip.Spin(0, 14).Eased(Ease.Linear)).Loop();
            Image("prize", Cast.Prize, 0, PrizeY, 240).Animated().State("Wait", clip => clip.Hover(2, 20)).Loop();
            var opening = Panel("opening", 1);
            opening.ClipSize = new(DoorArt.WingWidth * 2, DoorArt.DoorHeight);
            SceneObject halves;
            SceneObject[] wings;
            using (Inside(opening))
            using (Inside(halves = Group("doors")))
                wings = [Wing(-1), Wing(1)];
            using (Inside(Panel("front", 2)))
                Game.doorway = DoorFrame(halves);
            return wings;
        }

        SceneObject Wing(int side)
        {
            using var _ = Inside(Group("door"));
            var wing = Sprite("wing", DoorArt.Wing(Cast, side), side * DoorArt.WingWidth);
            wing.Pivot = new(side < 0 ? 0 : 1, 0.5f);
            return wing.Object;
        }
    }

    private void Alarm()
    {
        using (Inside(Sprite("alarm lamp", DoorArt.Alarm(lit: false), MachineOnWall.X, AlarmY)))
        using (Inside(Game.alarm = Group("alarm").Hidden()))
        {
            var rays = Sprite("rays", Look.Rays(620, 6)).Tinted(0xFF4A5E);
            var lamp = Sprite("lit", DoorArt.Alarm(lit: true));
            var siren = Resources.Sound("siren");
            Here.Animated().State("Flash", clip => clip.At(0, () => Game.alarmAudioSource.PlayOneShot(siren))
                .On(rays).Turn((0, 0), (1.2f, -120)).Eased(Ease.Linear).On(lamp).Pulse(0, 1.2f, 1.1f)).Loop();
        }
    }

    private Animator DoorFrame(SceneObject halves)
    {
        Sprite("frame", DoorArt.Frame(Cast), 0, 60);
        var locked = Sprite("locked", Look.Round(Icon.Lock, Tint.Red).Up(LockSize, LockSize), 0, LockY);
        var open = Sprite("open", Look.Right(LockSize), 0, LockY).Hidden();
        var refused = Sprite("refused", Look.Wrong(LockSize), 0, LockY).Hidden();
        var stars = Part<ParticleSystem>("stars", 0, LockY).StarBurst().Hidden();
        return Here.Animated().State("Locked")
            .State("Unlocked", clip => clip.On(locked).Shown((0, false))
                .On(open).Shown((0, true)).PopIn().On(stars).Shown((0, true)))
            .State("Refused", clip => clip.On(locked).Shown((0, false))
                .On(refused).Shown((0, true)).PopIn().On(halves).ShakeNo(0, 0.5f, 14));
    }

    private Label SolvedCard()
    {
        const int width = 460, height = 250;
        using (Inside(Card("solved", SolvedPlace.X, SolvedPlace.Y, width, height).Hidden()))
        {
            Here.Animated().State("Come", clip => clip.PopIn());
            return Text("sentences", "", 0, 6, Letters.Heading with { Size = 90 }, width - 50, height - 30);
        }
    }
}
