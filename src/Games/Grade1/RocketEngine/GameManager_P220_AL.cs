using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Adaptive;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.RocketEngine;

/// <summary>
/// The adaptive build: one record holds a whole question, Rocket Engine speaks, and a wrong answer is followed by the right pairs.
/// </summary>
public sealed class GameManager_P220_AL : RocketGame
{
    public const string Intro = "FindOutTheMeaningOfTheEqualSign";

    /// <summary>Only Rocket Engine has a voice.</summary>
    public SpokenSums? voice;

    /// <summary>The two halves of each pair on the panel with the right answer.</summary>
    public SceneObject correctAns_Thruster_Parent, correctAns_Port_Parent;

    /// <summary>The room that one pair takes there, before all are enlarged.</summary>
    public Vector2 pairSize;

    /// <summary>Rocket Factor: the whole sentence below a single pair.</summary>
    public Label? solvedLabel;

    private static readonly Vector2 PanelRoom = new(840, 600);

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

    /// <summary>A sum that is being read ends where the child asks for help.</summary>
    protected override void Update()
    {
        if (IsExplaining && voice is { isPlayingVO: true, isStoppingVO: false })
            voice.StartRoutine(voice.RunStopping());
    }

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

    /// <summary>The next rocket waits until this one has flown off.</summary>
    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P220 question, bool isRight)
    {
        yield return isRight ? Blast : 0;
    }

    protected override void OnCheckFinished() => AdaptiveLearningManager.Instance?.OnQuestionReadyToBeAnswered();

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P220 question)
    {
        panel.corrAnsUi_qLabel().Text = Rules is RocketFactorRules
            ? Localiser.Translate("Factors of {0}", Asked.Product)
            : GameSetting.GetLocalizedString("Find The Equal Parts");
        var count = Asked.Pairs.Count;
        var spread = Rules.PanelPlace(count - 1, count) - Rules.PanelPlace(0, count);
        var widest = Enumerable.Range(0, count).Max(i => MathF.Abs(Rules.PanelPlace(i, count).X));
        var fit = PanelRoom / (pairSize + new Vector2(2 * widest, MathF.Abs(spread.Y)));
        correctAns_Port_Parent.Parent!.LocalScale = new(MathF.Min(fit.X, fit.Y));
        ShowHalves(correctAns_Port_Parent, pair => pair.Port);
        ShowHalves(correctAns_Thruster_Parent, pair => pair.Thruster);
        foreach (var (pair, half) in Asked.Pairs.Zip(correctAns_Thruster_Parent.Children))
        {
            var played = Thrusters.First(thruster => thruster.Sum == pair.Thruster);
            half.FindInChildren<Sprite>(hiddenToo: true)!.Picture = played.Object.Get<Sprite>().Picture;
            half.FindInChildren<Label>(hiddenToo: true)!.Style = played.label.Style;
        }
        solvedLabel?.ShowSum(Asked.Pairs is [var only] ? $"?x{only.Port}={Asked.Product}" : "", Asked.Pairs[0].Thruster);
    }

    private void ShowHalves(SceneObject parent, Func<RocketPair, string> text)
    {
        foreach (var (i, half) in parent.Children.Index())
        {
            half.Active = i < Asked.Pairs.Count;
            if (!half.Active)
                continue;
            half.LocalPosition = new(Rules.PanelPlace(i, Asked.Pairs.Count), 0);
            half.FindInChildren<Label>(hiddenToo: true)!.Text = RocketPort.Written(text(Asked.Pairs[i]));
        }
    }
}
