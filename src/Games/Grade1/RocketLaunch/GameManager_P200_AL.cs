using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.RocketLaunch;

/// <summary>The adaptive build: it speaks, shows GO once there is an answer, and follows a wrong one with the solved tanks.</summary>
public sealed class GameManager_P200_AL : LaunchGame
{
    public const string Intro = "Time to fuel the rocket!";

    public Narrator narrator;
    public FuelTanks solvedTanks;
    public Label correctAnsDisplay_AnsLabel;

    public GameManager_P200_AL() => totalGameTime = 320;

    /// <summary>The speaker beside the sentence says what the sentence asks.</summary>
    public void OnClickQuestionAudio2()
    {
        if (MayRepeatQuestion && !isPlayingQuestionAudio)
            Speak(narrator.RunLines([HowMuch]));
    }

    public override void OnAnswerChanged()
    {
        if (answer.Value > 0)
            button_Submit.Object.Show();
    }

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P200 question)
    {
        button_Submit.Object.Hide();
        return base.BringIn(question);
    }

    protected override void OnTanksIn()
    {
        if (isIntro)
            SpeakQuestion();
        else
            Speak(RunGreetingAgain());
    }

    protected override void OnSentenceIn() => Speak(RunQuestionAudio());

    protected override IEnumerator<Wait> RunIntroAudio() => narrator.RunLines([Intro], before: 0.5f);

    protected override IEnumerator<Wait> RunQuestionAudio() => narrator.RunLines([Request]);

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P200 question)
    {
        panel.corrAnsUi_qLabel().ShowSum(Held.Sentence);
        correctAnsDisplay_AnsLabel.ShowSum($"{Held.Result}");
        solvedTanks.Show(Held);
    }

    protected override IEnumerator<Wait> ShowOnPanel(CorrectAnswerDisplay panel, ResponseQuestion_P200 question)
    {
        const float look = 0.8f;
        yield return look;
        panel.corrAnsUi_qLabel().ShowSum(Held.Sentence, $"{Held.Result}");
        panel.corrAnsUi_qLabel().Object.Pop();
        PlaySound("tick");
    }

    private IEnumerator<Wait> RunGreetingAgain()
    {
        yield return Wait.For(RunIntroAudio());
        yield return Wait.For(RunQuestionAudio());
    }
}
