using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade1.Clocks;

[Planet("235", GameBuild.Adaptive, typeof(GameManager_TimesUpV2)), Planet("235", GameBuild.Newer, typeof(GameManager_TimesUpV2))]
sealed class TimesUpMachineScene : MachineScene<GameManager_TimesUpV2, ResponseQuestion_P235>
{
    protected override string HowToPlay => "Add the time. Drag the clock that shows the answer into the gap.";

    protected override void Build(GameManager_TimesUpV2 game)
    {
        game.machine = Machine(game);
        (var card, game.labelCurrentQuestion) = LastingCard(duration => game.labelCurrentQuestionAdd = duration);
        MachineAndTray(game, card, answerSize: 330, answerY: 115);
        using (AnswerPictures())
            game.labelWorking = Text("working", "", 0, -248, Letters.Heading with { Size = 60 }, 880, 140);
        game.panelAnswerDisplay!.restAfterOut = 0;
        Instruction(HowToPlay, Dragging("3:00 + 20 minutes", new(5, 0), new(3, 20), isDigital: true));
        var pastTheHour = Dragging("3:30 + 40 minutes", new(3, 10), new(4, 10), isDigital: true);
        Instruction(HowToPlay, pastTheHour, fromLevel: 2);
        Instruction(HowToPlay, Dragging("3:30 + 40 minutes", new(3, 10), new(4, 10), isDigital: false), fromLevel: 3);
        Hint("Sixty minutes make one hour.", pastTheHour);
    }
}
