using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade2.MagicBalls;

// The oldest builds: the keeper who offers a hint, and the card with it.
sealed partial class OrbScene
{
    private void Keep(P17_GameManager game)
    {
        var figure = game.keeper.figure;
        Touchable(figure.Object.Get<Sprite>());
        var god = game.GodManager = figure.Object.Add(new P17_GodBehaviorManager { game = game, figure = figure });
        god.pokeSound = Resources.Sound("bounce");
        figure
            .State("Intermission", clip =>
                Feels(clip, Mood.Curious).Turn((0, 0), (0.6f, 5), (1.4f, -5), (2, 0)).At(2, god.ReturnDefaultState))
            .State("HintCheckpoint", clip => Feels(clip, Mood.Curious).Jump(30).At(0, god.ShowHintButton))
            .State("Poked", clip => Feels(clip, Mood.Surprised).Wobble(0, 0.7f, 5).At(0.7f, god.ResetAnimID));
        using (Inside(Panel("keeper's words", FrontDepth, 150, 470)))
        {
            god.ChatBox = Sprite("bubble", Look.Bubble(640, 190)).Scaled(0).Hidden().Object;
            using (Inside(god.ChatBox))
                god.words = Text("words", "", 0, 16, Letters.Body, 560, 120);
        }
        god.HintButton = IconButton("hint", BesideGo, GoRow, Icon.Hint, 160, Tint.Orange).Calls(game.TriggerHint).Hidden().Object;
        Hint(game);

        Christmas(game);

        AnimationClip Feels(AnimationClip clip, Mood mood) => clip.Pictures(1, Site.Keeper.Feeling(mood, KeeperHeight));
    }

    private void Christmas(P17_GameManager game)
    {
        var skin = Part<P17_ChristmasSkinMod>("christmas skin");
        using (Inside(game.keeper.figure.Object))
            skin.ChristmasObjects.Add(Sprite("santa's hat", OrbArt.SantaHat, 0, KeeperHeight * 0.86f).Deep(1).Hidden().Object);
        skin.ChristmasObjects.Add(Image("tree", "christmas-tree", -BesideGo - 20, GoRow + 20, 230).Hidden().Object);
        if (HasShapes)
            return;
        foreach (var orb in game.orblist.Select(OrbGame.FaceOf).Concat(game.line.places.Select(place => place.Face)))
            using (Inside(orb))
                skin.ChristmasObjects.Add(Sprite("snow", OrbArt.Snow, 0, 74).Deep(1).Hidden().Object);
    }

    private void Hint(P17_GameManager game)
    {
        using var _ = Inside(Panel("hint card", FrontDepth + 1).Scaled(0).Hidden());
        game.HintCard = Here;
        Veil();
        using var __ = Inside(Sheet("sheet", 0, 0, 980, 900));
        Text("how to play", HowToPlay, 0, 260, Letters.Heading with { Size = 56 }, 880, 160);
        game.HintCard_Img = Line("example", -14, 860, 330);
        Button("close", 0, -290, Look.Go, "OK", 460, 160).Calls(game.CloseHint);
    }
}
