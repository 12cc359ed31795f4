using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.Clocks;

[Planet("145", GameBuild.Adaptive, typeof(GameManager_TellingTimeV2))]
[Planet("145", GameBuild.Plain, typeof(GameManager_TellingTimeV2))]
[Planet("146", GameBuild.Adaptive, typeof(GameManager_DigitalTimeV2))]
[Planet("146", GameBuild.Plain, typeof(GameManager_DigitalTimeV2))]
[Planet("149", GameBuild.Adaptive, typeof(GameManager_TickTockV2))]
[Planet("149", GameBuild.Plain, typeof(GameManager_TickTockV2))]
[Planet("151", GameBuild.Adaptive, typeof(GameManager_TimeOutV2))]
[Planet("151", GameBuild.Plain, typeof(GameManager_TimeOutV2))]
sealed class NamedTimeScene : MachineScene<NamedTimeGame, ResponseQuestion_P145>
{
    protected override string HowToPlay => "Drag the clock that shows the time into the gap.";

    protected override void Build(NamedTimeGame game)
    {
        var isDigital = game is GameManager_DigitalTimeV2;
        game.machine = Machine(game);
        (var card, game.labelCurrentQuestion) = LastingCard();
        TaskVoice?.says = () => ["Find", .. NamedTime.Spoken(game.Question)];
        MachineAndTray(game, card, answerSize: 410, answerY: isDigital ? 75 : 50, hasDials: isDigital);
        game.panelAnswerDisplay!.restAfterOut = 0.5f;
        const string inWords = "Half past three";
        var (three, halfPast, halvesFrom) = isDigital ? ("Three o'clock", inWords, 3)
            : ("3 o'clock", game is GameManager_TickTockV2 ? inWords : "3:30", 2);
        const float askew = -33, onItsHead = 180;
        var tilt = game is GameManager_TimeOutV2 ? askew : 0;
        Instruction(HowToPlay, Dragging(three, new(8, 0), new(3, 0), isDigital, tilt));
        Instruction(HowToPlay, Dragging(halfPast, new(3, 0), new(3, 30), isDigital, tilt), halvesFrom);
        // Here half hours are also asked for in words.
        if (game is GameManager_TellingTimeV2)
            Instruction(HowToPlay, Dragging(inWords, new(3, 0), new(3, 30), isDigital), fromLevel: 3);
        if (game is GameManager_TickTockV2)
            Instruction(HowToPlay, Dragging("3:40", new(3, 20), new(3, 40), isDigital), fromLevel: 3);
        // From here on no clock stands upright. Who doesn't go by its own numbers would take the other one.
        Instruction(HowToPlay, isDigital
            ? Dragging("Nine o'clock", new(6, 0), new(9, 0), isDigital, onItsHead)
            : game is GameManager_TickTockV2 ? Dragging("Quarter to four", new(2, 40), new(3, 45), isDigital, askew)
            : Dragging(inWords, new(2, 25), new(3, 30), isDigital, askew), fromLevel: 4);
        Hint(isDigital ? "The hour comes first, then the minutes." : "The short hand shows the hour, the long hand the minutes.",
            Dragging(three, new(12, 15), new(3, 0), isDigital));
        if (game is GameManager_TickTockV2 or GameManager_TimeOutV2)
        {
            game.timer = Battery();
            game.closingCards = [.. game.closingCards, WaitingCard("Be quick! The battery runs down while you look.", pictures: Draining)];
        }
    }

    private void Draining()
    {
        const float emptyAfter = 5;
        using (Inside(Part<Widget>("battery").Scaled(2)))
            BatteryBar().Animated().State("Drain", clip => clip.Fill((0, 1), (emptyAfter, 0))).Loop();
    }
}
