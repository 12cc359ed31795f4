using Tolvik.Engine;
using Tolvik.Game.Adaptive;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.RocketEngine;

/// <summary>The adaptive build: one record holds a whole question, Rocket Engine speaks, and a wrong answer is followed by the right pairs.</summary>
public sealed class GameManager_P220_AL : RocketGame
{
    public const string Intro = "FindOutTheMeaningOfTheEqualSign";

    /// <summary>Only Rocket Engine has a voice.</summary>
    public SpokenSums? voice;

    /// <summary>The two halves of each pair on the panel with the right answer.</summary>
    public SceneObject correctAns_Thruster_Parent, correctAns_Port_Parent;

    protected override float RocketStart => -2500;

    protected override float TimeBeforeCheck => 0;

    protected override string AnswerText =>
        string.Join(", ", Ports.Select(port => port.Sum + (Rules is RocketFactorRules ? "*" : " = ") + port.Thruster!.Sum));

    public string GetPlanetID() => planetID;

    /// <summary>A tap on a port.</summary>
    public void PlayQuestionAudio(string text)
    {
        if (voice is { isPlayingVO: false } && !bool_Submitting)
            voice.Read(text);
    }

    public void ReadAloud(string text) => voice?.Read(text);

    protected override RocketQuestion? Read(ResponseQuestion_P220 record) => Rules.Read(record);

    protected override IEnumerator<Wait> Anim_Start()
    {
        yield return Wait.For(base.Anim_Start());
        voice?.gameVoiceOverHandler.PlayVoiceOverByContext(Intro);
    }

    protected override IEnumerator<Wait> Anim_Submit(bool isRight)
    {
        if (voice is not null)
            yield return Wait.For(voice.RunStopping());
        yield return Wait.For(base.Anim_Submit(isRight));
    }

    protected override void OnCheckFinished() => AdaptiveLearningManager.Instance?.OnQuestionReadyToBeAnswered();

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P220 question)
    {
        panel.corrAnsUi_qLabel().Text = Rules is RocketFactorRules
            ? GameSetting.GetLocalizedString("Find The Factors of ") + Asked.Product
            : GameSetting.GetLocalizedString("Find The Equal Parts");
        // A single pair has the panel to itself.
        correctAns_Port_Parent.Parent!.LocalScale = new(Asked.Pairs.Count == 1 && Rules is RocketFactorRules ? 2.2f : 1.2f);
        ShowHalves(correctAns_Port_Parent, pair => pair.Port);
        ShowHalves(correctAns_Thruster_Parent, pair => pair.Thruster);
    }

    private void ShowHalves(SceneObject parent, Func<RocketPair, string> text)
    {
        foreach (var (i, half) in parent.Children.Index())
        {
            half.Active = i < Asked.Pairs.Count;
            if (!half.Active)
                continue;
            half.LocalPosition = new(Rules.PanelPlace(i, Asked.Pairs.Count), 0);
            half.FindInChildren<Label>(hiddenToo: true)!.ShowSum(text(Asked.Pairs[i]));
        }
    }
}
