using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.ExpressionTiles;

[Planet(Planet, GameBuild.Adaptive, typeof(GameManager_P324_AL))]
sealed class ExpressionScene : GameScene<GameManager_P324_AL>
{
    public const string Planet = "324";

    private const string HowToPlay = "Drag the tiles into order, then tap GO!";
    private const int PhraseY = 500, GateX = 170, GateY = 70, Ground = -250, PlateX = -120;
    private const int HeroX = -330, HeroHeight = 400, KeyX = -195, KeyY = 0;
    private const int RowY = -470, TileWidth = 158, TileHeight = 210, Cell = 168;

    private static readonly TextStyle PhraseLetters = Letters.Heading with { Size = 72 };

    protected override void Build(GameManager_P324_AL game)
    {
        Backdrop(Backdrops.Meadow(seed: 6));
        var ui = game.gameUI = Part<P324_Ui>("ui");
        ui.task = Task(P324_Ui.Task, height: 150);
        (ui.pickUpAudio, ui.dropAudio, ui.submitAudio) = (Resources.Sound("pick-up"), Resources.Sound("drop"), Resources.Sound("submit"));
        ui.stage = Gate(ui);
        using (Inside(Card("phrase", 0, PhraseY, 1000, 190, Tint.Cream)))
            ui.questionLabel = Text("text", "", 0, 4, PhraseLetters, 920, 170);
        ui.grid = Row(ui);
        ui.submitButton = Go(ui.OnSubmitButtonClick, () => ui.HasAnswer);
        OnlyWhileOpen(game, ui.grid);
        game.idleHint = IdleHint(ui.NextGesture);
        Instruction(HowToPlay, () => Sorting("-3n", 'n', '-', "SUBTRACT", "n", "3"));
        Instruction(HowToPlay, () => Sorting("2-3n", 'n', '-', "MULTI_SUBTRACT", "2", "n", "3"), fromLevel: 2);
        Instruction(HowToPlay, () => Sorting("2n(-3)", '(', 'n', "SUBTRACT_MULTI", "n", "3", "2"), fromLevel: 4);
        Answer(game);
    }

    private P324_StageAnimator Gate(P324_Ui ui)
    {
        using var _ = Inside(Group("stage"));
        var stage = Here.Add(new P324_StageAnimator { ui = ui });
        stage.world = Sprite("world", GateArt.Behind(GateArt.Worlds[0]), GateX, GateY);
        stage.somebody = Image("somebody", GateArt.Worlds[0].Somebody, GateX + 96, GateY - 34, 170);
        var iris = Sprite("iris", GateArt.Iris, GateX, GateY).Object;
        Sprite("ring", GateArt.Ring, GateX, GateY + GateArt.Middle - GateArt.Height / 2);
        var plate = Sprite("plate", GateArt.Plate, PlateX, Ground - 4).Object;
        SceneObject traveller, key;
        using (Inside(traveller = Group("traveller", HeroX, Ground)))
            stage.hero = Hero(GateArt.Traveller, 0, 0, HeroHeight);
        using (Inside(key = Group("key", KeyX, KeyY)))
        {
            Sprite("glow", Look.Glow(230)).Tinted(0xC0FFF3B0);
            Image("key", "key", 0, 0, 130);
        }

        const float slotted = 0.9f, pressed = 1.6f, opens = 1.9f, open = 2.5f, inside = 3.3f, smacked = 2.9f, rests = 3.4f;
        const float toPlate = PlateX - HeroX, toGate = GateX - HeroX, sill = 66, small = 0.62f;
        stage.anim = Here.Animated()
            .State(P324_StageAnimator.Intro, 3.67f, clip => clip
                .On(traveller).Offset((0, -420, 0), (0.25f, -315, 40), (0.5f, -210, 0), (0.75f, -105, 40), (1, 0, 0))
                .On(key).Scale((0, 0), (1, 0), (1.4f, 1)).Eased(Ease.BackOut)
                .At(2, stage.IntroFadeInGameplay))
            .State(P324_StageAnimator.Opened, 6, clip => Submits(clip)
                .On(iris).Scale((0, 1), (opens, 1), (open, 0)).Turn((opens, 0), (open, 120))
                .On(traveller).Offset((0, 0, 0), (slotted, 0, 0), (1.25f, toPlate / 2, 110), (pressed, toPlate, 20), (open, toPlate, 20),
                    (2.9f, (toPlate + toGate) / 2, 230), (inside, toGate, sill))
                .Scale((0, 1), (open, 1), (inside, small))
                .At(opens, stage.PortalOpened).At(inside, stage.CorrectResult))
            .State(P324_StageAnimator.Shut, 6, clip => Submits(clip)
                .On(iris).Scale((0, 1), (opens, 1), (2.3f, 0.7f), (smacked, 1)).Turn((opens, 0), (2.3f, 40), (smacked, 0))
                .On(traveller).Offset((0, 0, 0), (slotted, 0, 0), (1.25f, toPlate / 2, 110), (pressed, toPlate, 20), (smacked, toPlate, 20),
                    (3.15f, toPlate / 2, 90), (rests, 0, 0))
                .At(opens, stage.PortalOpened).At(smacked, stage.PortalClosed).At(smacked, stage.Smacked).At(rests, stage.WrongResult));
        return stage;

        // The key flies into the top of the ring, and he hops on the plate.
        AnimationClip Submits(AnimationClip clip) => clip
            .On(key).Offset((0, 0, 0), (0.45f, 150, 360), (slotted, GateX - KeyX, GateY + GateArt.Radius - KeyY))
            .Scale((0, 1), (slotted, 0.8f))
            .On(plate).Offset((0, 0, 0), (pressed, 0, 0), (pressed + 0.1f, 0, -10))
            .At(slotted, stage.KeySlotted).At(pressed, stage.StepOnButton);
    }

    private TileRow Row(P324_Ui ui)
    {
        Sprite("tray", Look.Tray(1040, 290), 0, RowY);
        var row = Part<TileRow>("tiles", 0, RowY);
        using var _ = Inside(row);
        row.cellWidth = Cell;
        row.placeholder = Sprite("placeholder", Look.Slot(TileWidth, TileHeight)).Hidden().Object;
        row.tileSlots = [.. Enumerable.Range(1, Phrase.MostTiles).Select(number =>
        {
            var face = Face($"tile {number}", 0, 0, TileWidth, TileHeight);
            Touchable(face.tile);
            face.Object.Hide();
            var tile = face.Object.Add(new P324_TileDragDrop { row = row, face = face });
            tile.Pressed.Add(ui.OnPickedUp);
            tile.Released.Add(ui.OnDropped);
            return tile;
        })];
        return row;
    }

    private TileFace Face(string name, float x, float y, int width, int height)
    {
        var tile = Sprite(name, Look.Tile(Tint.Navy).Up(width, height), x, y);
        using var _ = Inside(tile);
        var label = Text("character", "", 0, Look.Tile(Tint.Navy).Lift(width, height), Letters.Heading, width - 20, height - 20);
        return tile.Object.Add(new TileFace { tile = tile, charLabel = label, width = width, height = height });
    }

    private void Answer(GameManager_P324_AL game)
    {
        using var _ = AnswerPictures();
        var phrase = game.panelAnswerDisplay!.corrAnsUi_qLabel();
        (phrase.Style, phrase.Height) = (PhraseLetters with { Size = 64 }, 170);
        game.tileSlots = [.. Enumerable.Range(1, Phrase.MostTiles).Select(number => Face($"tile {number}", 0, 110, 128, 170))];
        game.written = Sum("written", "", 0, -110, Letters.Heading with { Size = 130 }, 760, 170);
    }

    /// <summary>The instruction's example, a phrase of its level. One tile goes to the place of another, and the row is right.</summary>
    private Gesture Sorting(string row, char moved, char target, string key, params string[] vars)
    {
        const int rowY = -30, widest = 170, room = 780;
        var (phrase, apart) = (Phrase.Of(key, vars), Math.Min(widest, room / row.Length));
        using (Inside(Card("phrase", 0, 205, 780, 160, Tint.Cream)))
            Text("text", "", 0, 4, PhraseLetters with { Size = 60 }, 740, 150).ShowPhrase(phrase);
        var (dealt, sorted) = (Lay(row), Lay(phrase.Expression));
        foreach (var tile in sorted)
            tile.Hide();
        return ThenGo(Gesture.Drag(dealt[row.IndexOf(moved)], dealt[row.IndexOf(target)]).Hides(dealt).Shows(sorted), 0, -240);

        SceneObject[] Lay(string characters) => [.. characters.Select((character, place) =>
        {
            var face = Face($"{character}", (place - (row.Length - 1) / 2f) * apart, rowY, apart - 20, 190);
            face.SetData(character, fadeOutAlpha: false);
            return face.Object;
        })];
    }
}
