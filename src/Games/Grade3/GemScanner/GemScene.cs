using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.GemScanner;

/// <summary>What all builds show: the keeper behind the counter, the dials on it, and the scanner with its gems.</summary>
abstract class GemScene<TGame> : GameScene<TGame> where TGame : GemGame
{
    protected const int KeeperX = -300, DialsX = 215;

    private const int Pitch = 246, ScannerWidth = 1048, CounterY = -770, KeeperFeet = -700, KeeperHeight = 540;

    /// <summary>A sum has its numbers below the gems.</summary>
    private int ScannerHeight => Site.Signs == "" ? 566 : 720;

    protected GemSite Site => field ??= GemSite.Of(Attribute.Id);

    protected override void Build(TGame game)
    {
        Backdrop(Site.Place());
        game.task = Task(Site.Task, 150);
        Stage(game);
        game.gentlemanObject = Hero(Site.Keeper, KeeperX, KeeperFeet, KeeperHeight);
        Sprite("counter", GemArt.Counter(Site.Tint), 0, CounterY);
        Dials(game);
        game.submitButtonObject = Go(game.OnClickSubmitButton, () => game.HasAnswer, isOpen: () => game.MaySubmit);
        OnlyWhileOpen(game, game.tens, game.ones);
        foreach (var dial in (Dial[])[game.tens, game.ones])
            dial.Changed.Add(game.TryEntered);
    }

    protected abstract void Stage(TGame game);

    protected abstract void Dials(TGame game);

    protected SceneObject Scanner(TGame game, float y)
    {
        var look = Look.Tile(Site.Tint);
        using var _ = Inside(Sprite("scanner", look.Up(ScannerWidth, ScannerHeight), 0, y));
        Sprite("glass", Look.Display(ScannerWidth - 44, ScannerHeight - 64), 0, 8);
        using (Inside(Group("gems")))
            game.questionGemScriptArray = Gems();
        return Here;
    }

    /// <summary>Four gems side by side. In a sum, the fraction of each stands below it.</summary>
    protected P13_GemScript_128[] Gems()
    {
        const int gemInSum = 184, upper = -24, lower = -190, bar = -106;
        const int apart = 188;
        const float largeInSum = 1.06f;
        // The font draws a plus below the middle of its line.
        const int signIsLow = 11;
        var isSum = Site.Signs != "";
        var middle = isSum ? -4 : 8;
        var gems = Enumerable.Range(0, GemRow.Count).Select(View).ToArray();
        foreach (var (i, sign) in Site.Signs.Index())
            gems[i + 1].sign = Sum("sign", $"{sign}", (i - 1) * Pitch, middle + bar + signIsLow, Letters.Number with { Size = 100 }, 90, 110);
        if (isSum)
        {
            foreach (var gem in gems)
                gem.gap = Parts("gap");
            foreach (var gem in gems)
                gem.loose = Parts("loose parts");
        }
        return gems;

        P13_GemScript_128 View(int slot)
        {
            var gem = Part<P13_GemScript_128>($"gem {slot + 1}", (slot - (GemRow.Count - 1) / 2f) * Pitch, middle);
            gem.showsParts = isSum;
            using var _ = Inside(gem);
            var y = isSum ? gemInSum : 0;
            gem.lamp = Sprite("lamp", Look.Rounded(Pitch - 8, 226, 26), 0, y).Tinted(0xE9EDFF).Hidden();
            gem.stone = Sprite("stone", GemArt.Dark(Gem.Shapes[slot], P13_GemScript_128.Size), 0, y);
            gem.stone.Animated().State("Idle").State(P13_GemScript_128.Trembling, clip => clip.ShakeNo(0, 0.5f, 16)).Loop();
            using var __ = Inside(gem.mainParent = Part<Widget>("told").Hidden());
            gem.pieces = Sprite("pieces", null, 0, y, P13_GemScript_128.Size, P13_GemScript_128.Size);
            gem.upperDisplayLabelClass = Number("whole", isSum ? lower : apart);
            gem.lowerDisplayLabelClass = Number("part", isSum ? upper : -apart);
            if (isSum)
            {
                Sprite("bar", Look.Rounded(132, 12, 6), 0, bar);
                foreach (var picture in (Sprite[])[gem.stone, gem.pieces])
                    picture.Scaled(largeInSum);
                gem.eye = Sprite("eye", Look.Sign(Icon.Eye, 150), 0, upper).Hidden();
            }
            gem.mark = Text("mark", Gem.Unknown, 0, y, Letters.Number.In(Tint.Orange) with { Size = 130 }, 120, 150).Hidden();
            return gem;
        }

        Sprite Parts(string name) =>
            Sprite(name, null, 0, 0, P13_GemScript_128.Size, P13_GemScript_128.Size).Scaled(largeInSum).Hidden();

        Label Number(string name, float y) => Text(name, "", 0, y, Letters.Number with { Size = isSum ? 128 : 110 }, 190, 136);
    }

    /// <summary>The panel with the right answer: the same gems on a glass of their own.</summary>
    protected void Answer(TGame game)
    {
        const float scale = 0.8f;
        using var _ = AnswerPictures();
        var way = game.panelAnswerDisplay!.corrAnsUi_qLabel().At(0, 290);
        (way.Height, way.FontSize) = (170, 92);
        using (Inside(Sprite("glass", Look.Display(ScannerWidth, ScannerHeight - 60), 0, -60).Scaled(scale)))
            game.answerGemScriptArray = Gems();
    }
}
