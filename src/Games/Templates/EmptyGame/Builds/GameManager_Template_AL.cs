using Tolvik.Game.UiKit;

namespace Tolvik.Games.TemplateGames.EmptyGame;

/// <summary>An adaptive build. The scene's attribute makes it one; here are only the voices that such games speak with.</summary>
public sealed class GameManager_Template_AL : GameManager_Template
{
    public VoiceOverAssetBundleHandler? gameVoiceOverHandler, numberVoiceOverHandler;
    public NumberStatementVoiceOver? numberStatementVO;
    public AudioClipData? questionAudioClipData;

    public GameManager_Template_AL() => feedbackTime = 1.5f;

    protected override void GenerateDummyQuestions() => dummyQuestionList = GameManager_Template2.DummyQuestions();
}
