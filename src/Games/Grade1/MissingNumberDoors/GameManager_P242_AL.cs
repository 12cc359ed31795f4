using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.MissingNumberDoors;

/// <summary>The adaptive machine game: the chosen button is marked, and a wrong answer is followed by both sentences with their number.</summary>
public sealed class GameManager_P242_AL : MachineDoorGame
{
    public Label correctAnsDisplay_AnsLabel1, correctAnsDisplay_AnsLabel2;

    protected override Color? ChosenInk => 0x0097A5;

    protected override MissingNumberQuestion DummyQuestion() => MissingNumberRules.MachineSample(GameRandom.Dice);

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P242 question) =>
        (panel.corrAnsUi_qLabel().Text, correctAnsDisplay_AnsLabel1.Text, correctAnsDisplay_AnsLabel2.Text) = (q_Label1.Text, q_Label2.Text, $"{Asked.Answer}");
}
