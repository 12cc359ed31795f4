using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.DevTools.Audio;

[Tool("Tool.Statements", "Spoken sums", "Write a sum with a blank between its parts, and hear it")]
sealed class StatementsScene : ToolScene
{
    protected override void BuildTrial()
    {
        Sprite("speaker", Look.Sign(Icon.Sound, 400), 0, 440);
        var speaker = Part<NumberStatementVoiceOverDemo>("demo");
        speaker.voiceOver = NumberVoice("voice", 0, 100, "+-*/");
        // An open list lies over the log.
        using (Inside(Panel("picker", 60)))
        using (Inside(Card("languages", 0, -40, 960, 400)))
        {
            var picker = Part<VoiceOverHandlerDemo>("languages");
            picker.selectedLanguageLabel = Text("language", "", 0, 90, Letters.Heading, 860);
            picker.codeLabel = Text("code", "", 0, 10, Letters.Body, 860);
            var list = PopupList("choose", 0, -105, [.. VoiceOverHandlerDemo.Languages.Select(static language => language.Name)], "Choose a language", 620);
            list.Calls(() => picker.OnLanguageChanged(list.Index));
        }
        speaker.field = Field("Sum", "12 + 3 * 4");
        Control("Say it", speaker.Say, Look.Go);
    }
}

/// <summary>Speaks its sum as soon as the voices are there.</summary>
sealed class NumberStatementVoiceOverDemo : Behaviour
{
    public NumberStatementVoiceOver voiceOver;
    public string numberStatement = "";
    public InputField field;

    public void Say()
    {
        numberStatement = field.Value;
        StopAllRoutines();
        StartRoutine(RunPlayingNumberStatementVO());
    }

    protected override void Start()
    {
        voiceOver.Initialize();
        VoiceOverAssetBundleManager.Instance!.Initialize();
        Say();
    }

    private IEnumerator<Wait> RunPlayingNumberStatementVO()
    {
        yield return Wait.Until(static () => VoiceOverAssetBundleManager.Instance is { } voices && voices.GetIsReady());
        yield return 0.5f;
        voiceOver.PlayNumberStatementVO(numberStatement);
    }
}

/// <summary>Gives each language of a list its code.</summary>
sealed class VoiceOverHandlerDemo : Behaviour
{
    public static readonly IReadOnlyList<(string Name, string Code)> Languages =
    [
        ("English (US)", "en-us"), ("French", "fr"), ("German", "de"), ("Chinese", "zh-CN"), ("Spanish", "es"), ("Portugese", "pt"), ("Italian", "it"),
        ("Korean", "ko"), ("Japanese", "ja"),
    ];

    public Label selectedLanguageLabel, codeLabel;
    public string selectedLanguageCode = "en-us";

    public void OnLanguageChanged(int languageIndex)
    {
        if (languageIndex < 0 || languageIndex >= Languages.Count)
            return;
        (selectedLanguageLabel.Text, selectedLanguageCode) = Languages[languageIndex];
        codeLabel.Text = selectedLanguageCode;
    }

    protected override void OnCreated() => OnLanguageChanged(0);
}
