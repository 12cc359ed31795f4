using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade1.RocketEngine;

// Ports and thrusters. The game, its instruction and the panel with the right answer show the same pictures.
sealed partial class RocketScene
{
    private const int SocketDepth = 1, ThrusterDepth = 2, PortDepth = 3, WritingDepth = 4;

    /// <summary>From a port's middle to its thruster.</summary>
    private const float ThrusterX = -RocketEnginNear_Thruster.Reach;

    private const int SocketAndFace = RocketArt.SocketWidth + RocketPort.Width;

    /// <summary>None is green: that would say which is right.</summary>
    private static Tint ThrusterTint(int index) => new[] { Tint.Blue, Tint.Pink, Tint.Orange, Tint.Purple, Tint.Red, Tint.Yellow }[index];

    /// <summary>A wide port grows to the right, away from its thruster.</summary>
    private float FaceX => (Site.PortWidth - RocketPort.Width) / 2f;

    private (Sprite Face, Label Label, Sprite Sign) PortPictures()
    {
        const int clearOfSign = 32;
        var sign = Sprite("sign", RocketArt.Sign(Site.Multiplies), RocketPort.SignX).Deep(WritingDepth);
        using var _ = Inside(Group("plate"));
        var face = Sprite("face", RocketArt.Port(Site.PortWidth, Site.PortHeight), FaceX).Deep(PortDepth);
        var letters = Letters.Number with { Size = Site.PortLetters };
        var label = Text("label", "", FaceX + clearOfSign, 0, letters, Site.PortWidth - 140, Site.PortHeight - 40).Deep(WritingDepth);
        return (face, label, sign);
    }

    private (Sprite Body, Label Label) ThrusterPictures(int index, float x = 0, float y = 0, string text = "")
    {
        var tint = ThrusterTint(index);
        var body = Sprite($"Thruster {index}", RocketArt.Thruster(tint, Site.ThrusterHeight), x, y).Deep(ThrusterDepth);
        var letters = Look.Tile(tint).Letters(Site.ThrusterLetters);
        using (Inside(body))
            return (body, Sum("label", text, x: -8, y: 10, letters, width: 388, Site.ThrusterHeight - 40).Deep(WritingDepth + 2));
    }

    private Sprite Socket() => Sprite("socket", RocketArt.Socket(Site.ThrusterHeight), ThrusterX).Deep(SocketDepth);

    private RocketPort Port(RocketGame game, int index)
    {
        var port = Part<RocketPort>($"Port {index}").Scaled(game.Rules.PieceScale).Hidden();
        using var _ = Inside(port);
        (var face, port.label, var sign) = PortPictures();
        sign.Animated().State("Pop", clip => clip.Pulse(0, 0.4f, 1.3f));
        (port.sign, port.plate) = (sign.Object, face.Object.Parent!);
        if (!Site.Multiplies)
            using (Inside(sign))
                port.slash = Sprite("slash", RocketArt.Slash).Deep(WritingDepth + 1).Hidden().Object;
        port.tick = PopsIn(PairTick(RocketPort.PushIn)).Hidden().Object;
        port.socket = Socket();
        // A thruster that is let go on the port's face counts too.
        port.socket.Object.Add(new BoxCollider { Size = new(SocketAndFace, 200), Center = new(-ThrusterX / 2, 0) });
        using (Inside(port.socket))
            port.middle = Group("middle");
        if (game is GameManager_P220_AL { Rules.HasDispenser: true } speaking)
        {
            Touchable(face);
            AddButton(face.Object).Calls(() => speaking.PlayQuestionAudio(port.Sum));
        }
        return port;
    }

    private RocketEnginNear_Thruster Thruster(RocketGame game, int index)
    {
        var (body, label) = ThrusterPictures(index);
        Touchable(body.Hidden());
        var thruster = body.Object.Add(game is GameManager_P220_AL ? new RocketEnginNear_Thruster_AL() : new RocketEnginNear_Thruster());
        (thruster.gameManager, thruster.label) = (game, label);
        var drag = body.Object.Add<DragPiece>();
        drag.Pressed.Add(thruster.SaveStart);
        drag.DragStarted.Add(() => game.tutorialSteps?.Done(0));
        drag.Released.Add(thruster.OnRelease);
        using (Inside(body))
            thruster.flame = Flame(size: 460, x: -470, y: 0).Turned(-90).Object;
        thruster.figure = body.Animated().State("Still").State("Misfit", clip => clip.Wobble(0, 1.2f, 9)).Then("Still");
        return thruster;
    }

    private Sprite Flame(int size, float x, float y)
    {
        var flame = Sprite("flame", Props.Flame(size), x, y).Hidden();
        flame.Animated().State("Burn", clip => clip.Pulse(0, 0.16f, 1.15f)).Loop();
        return flame;
    }
}
