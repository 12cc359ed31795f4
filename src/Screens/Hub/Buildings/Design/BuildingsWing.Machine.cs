using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.UiKit;
using static Tolvik.Screens.Hub.GachaManager;

namespace Tolvik.Screens.Hub;

// The ship's capsule machine, here with capsules that tumble.
partial class BuildingsWing
{
    private const int MachineY = 40, GlobeY = 285, MouthY = -533, Below = -1800, CapsuleSize = 112;

    private GachaManager gacha;

    private void Machine()
    {
        gacha = Part<GachaManager>("gacha");
        gacha.gachacaller = Caller(gacha.CallGacha);
        var panel = PopUp("capsules", MachineDepth);

        // No key spends coins.
        Keyboard(panel, null, gacha.ClickToClose);
        using var _ = Inside(gacha.gacha_Blocker = panel.Object);
        using (Inside(Panel("frame", MachineDepth - 1)))
        {
            gacha.coin_Border = Here.Add(new AlphaTween { From = 0, To = 1, Duration = 0.5f });
            Veil(0.75f);
            CoinCounter(-340, BarY);
        }

        using (Inside(gacha.gachabody = Group("machine", 0, MachineY).Hidden()))
        {
            Here.Animated().State("GachaIn", clip => clip.SlideIn(0, Below, seconds: SlideTime - 0.1f))
                .State(Leaves, clip => clip.SlideOut(0, Below, seconds: SlideTime - 0.1f));
            Body();
        }

        PriceBox();
        gacha.blocker = Blocker("drawing").Object;
        PrizeBall();
    }

    private void Body()
    {
        using var _ = Inside(gacha.gachabodyAnim = Group("body").Animated());
        Sprite("back", ShipArt.MachineBack, 0, 310);
        Capsules();
        Sprite("front", ShipArt.MachineFront);
        var slit = Sprite("slit", Look.Rounded(130, 26, 13), 0, -36).Tinted(StationArt.Dark);
        var knob = Sprite("knob", ShipArt.Handle(340), 0, -290);
        Tapped(knob, gacha.ClickPlayGacha).Object.Add<ChosenByDrag>();
        gacha.Knobtwrotate = knob.Object.Add(new RotationTween { To = new(0, 0, -360), Duration = 1, Method = Ease.InOut });
        var flap = Sprite("flap", Look.Rounded(164, 60, 24), 0, MouthY).Tinted(0xB4BEE0);
        var coin = Image("coin", "coin", 0, -36, 130).Faded(0);
        gacha.closeButton = IconButton("close", 400, 620, Icon.Close, 150, Tint.Red).Calls(gacha.ClickToClose).Object;
        gacha.gachabodyAnim.State("Ready", clip => clip.On(knob).Pulse(0, 1.2f, 1.06f)).Loop()
            .State(MoneyIn, PayingTime, clip => clip
                .On(coin).Alpha((0, 1), (1.15f, 1), (1.2f, 0)).Offset((0, -340, BarY), (0.6f, 0, 130), (0.85f, 0, 130), (1.2f, 0, 0))
                .Stretch((0, 1, 1), (0.6f, 1.4f, 1.4f), (0.85f, 1, 1), (1.2f, 0.9f, 0.1f))
                .On(slit).Pulse(1.15f, 0.3f, 1.3f).At(1.15f, () => Hub_SceneManager.PlaySound("coin")))
            .State(MouthOpens, clip => clip.On(flap).Stretch((0, 1, 1), (MouthTime, 1, 0)));
    }

    /// <summary>They lie on a floor that hops, inside a ring of walls.</summary>
    private void Capsules()
    {
        const int middle = 290, radius = 292, wall = 160, walls = 20, floor = 75;
        using var _ = Inside(Group("window", 0, GlobeY - middle));
        for (var i = 0; i < walls; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / walls);
            var side = Part<BoxCollider>("wall", cos * (radius + wall / 2), middle + sin * (radius + wall / 2)).Turned(i * 360f / walls);
            (side.Size, side.IsTrigger) = (new(wall), false);
        }

        var bottom = Group("bottom", 0, floor - wall / 2);
        bottom.Add(new BoxCollider { Size = new(2 * radius, wall), IsTrigger = false });
        gacha.BotColliderTWPos = bottom.Add(new PositionTween
        {
            From = bottom.LocalPosition, To = bottom.LocalPosition + new Vector3(0, 60, 0), Duration = 0.3f,
            Method = static part => 4 * part * (1 - part),
        });
        foreach (var (row, count) in new[] { 3, 4, 3 }.Index())
            for (var i = 0; i < count; i++)
                gacha.gachaballs.Add(Capsule((i - (count - 1) / 2f) * (CapsuleSize + 2), floor + CapsuleSize * (0.55f + row * 0.92f)));
    }

    private GachaPhysics Capsule(float x, float y)
    {
        var ball = Part<GachaPhysics>("capsule", x, y).Turned(x + y);
        using var _ = Inside(ball);
        Here.Add(new CircleCollider { Radius = CapsuleSize / 2f, IsTrigger = false });
        ball.rigidbody = Here.Add(new Body { GravityScale = 0.3f, Bounce = 0.35f, SpinDamping = 1 });
        ball.topcaplist = [.. ShipArt.CapsuleColors.Select(color => ShipArt.CapsuleHalf(CapsuleSize, color))];
        ball.botcaplist = [ShipArt.CapsuleHalf(CapsuleSize, Color.White), ShipArt.CapsuleHalf(CapsuleSize, 0xFFF0D0)];
        (ball.botcap, ball.topcap) = (Sprite("lower half", ball.botcaplist[0]).Turned(180), Sprite("upper half", ball.topcaplist[0]));
        return ball;
    }

    private void PriceBox()
    {
        var box = gacha.MessageBox = Part<ScaleTween>("price box", 0, -740).Scaled(0);
        (box.To, box.Duration, box.Method) = (Vector3.One, 0.25f, Ease.BackOut);
        using var _ = Inside(box);
        using var __ = Inside(gacha.playButton = Button("play", 0, 0, Look.Go, "", 600, 190).Calls(gacha.ClickPlayGacha));
        Sprite("capsule", ShipArt.Capsule(124), -200, 8);
        Image("coin", "coin", -30, 8, 104);
        gacha.price_Label = Text("price", "", 130, 8, Look.Go.Letters(96), 230);
    }

    /// <summary>It rolls out, grows, rattles and bursts. A tap anywhere collects it.</summary>
    private void PrizeBall()
    {
        const float large = 7, grown = 1.3f, bursts = 2.8f, fromMouth = MachineY + MouthY - 80;
        const int size = 90;
        using var _ = Inside(gacha.prizeball = Group("prize ball", 0, 80).Hidden().Animated());
        var shade = Veil(0.8f).Deep(0);
        shade.Object.Add<EventTrigger>().Clicked.Add(gacha.CollectGacha);
        var sound = Sound("sound").Follows(AudioSettingType.SOUND_EFFECT);
        gacha.tap_Label = Bobs(Text("hint", "Tap to collect!", 0, -600, Letters.Title, 900)).Object;
        var (light, ball) = (Group("light"), Group("ball"));
        ball.LocalScale = new(large);
        using (Inside(light))
            Rays(1100, 0);
        var confetti = WaitingConfetti(200);
        using var __ = Inside(ball);
        gacha.prize = Sprite("prize", rewards.list_Buttons[0].icon.Picture, 0, 0, gacha.maxPrizeWidth, gacha.maxPrizeHeight);
        var (lower, upper) = (Half("lower half", Color.White).Turned(180), Half("upper half", ShipArt.CapsuleColors[2]));
        gacha.prizeball
            .State(PrizeAppears, PrizeTime, clip => clip
                .On(ball).Offset((0, 0, fromMouth), (0.3f, 0, fromMouth - 170), (0.5f, 0, fromMouth - 90), (0.7f, 0, fromMouth - 170), (grown, 0, 0))
                .Scale((0, 0.1f), (0.3f, 0.22f), (0.7f, 0.22f), (grown, 1)).Wobble(grown, bursts - grown, 16)
                .On(shade).Alpha((0, 0), (0.7f, 0), (grown, 0.8f))
                .On(light).PopIn(bursts).On(gacha.prize).PopIn(bursts)
                .On(upper).Offset((bursts, 0, 0), (bursts + 0.3f, -14, 44)).Turn((bursts, 0), (bursts + 0.3f, 20))
                .On(lower).Offset((bursts, 0, 0), (bursts + 0.3f, 0, -34))
                .At(0, confetti.Clear).At(0.3f, () => Play("bounce")).At(grown, () => Play("drum-roll")).At(bursts, Burst))
            .State(PrizeLeaves, CollectingTime, clip => clip.On(ball).PopOut(0, CollectingTime).On(light).PopOut(0, CollectingTime)
                .On(upper).Shown((0, false)).On(lower).Shown((0, false)).At(0, () => Play("pop")));

        Sprite Half(string name, Color color) => Sprite(name, ShipArt.CapsuleHalf(size * large, color), 0, 0, size, size);
        void Play(string name) => sound.PlayOneShot(Resources.Sound(name));

        void Burst()
        {
            Play("level-up");
            confetti.Play();
        }
    }
}
