using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade5.ShapeMagician;

[Planet("271", GameBuild.Plain, typeof(P55_GameManager_271))]
sealed class WizardScene : MagicianScene<P55_GameManager_271>
{
    private const int WizardX = 424, WizardHeight = 300;

    protected override void Build(P55_GameManager_271 game)
    {
        Backdrop(MagicPlace.Clearing(seed: 5));
        game.task = Task(MagicArt.Task, height: 150);
        game.leftWizard = Hero(MagicArt.LeftWizard, -WizardX, FeetY + 40, WizardHeight);
        game.rightWizard = Hero(MagicArt.RightWizard, WizardX, FeetY + 40, WizardHeight);
        Circle(game, trayX: 0, apart: 194);
        game.board.Changed.Add(game.CloseGaps);
        using (Inside(game.conjuring = Group("conjuring").Hidden()))
            foreach (var (x, y) in new[] { (-330, -330), (-200, -270), (200, -270), (330, -330) })
                Sprite("spark", Look.Star(110), x, y).Deep(2).Animated().State("Blink", clip => clip.Pulse(0, 0.6f, 1.4f)).Loop();
        game.treasureBox = TreasureChest(0, CircleY - 90, 1.6f);
        Magic(game);
        Go(game);
        Tutorial(game);
    }
}
