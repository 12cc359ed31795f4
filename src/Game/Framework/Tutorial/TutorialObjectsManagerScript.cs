using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.Framework;

/// <summary>What a game's own tutorial lays over the game: two boxes of text, marks on what matters, and a card that ends it.</summary>
public sealed class TutorialObjectsManagerScript : Behaviour
{
    public SceneObject mainParent, tutorialObjectsParent, continueGamePanel, tutorialTextParent1, tutorialTextParent2;
    public SceneObject tutorialLabelObject, tutorialLabel2Object, continueGameLabelObject;

    /// <summary>The games switch these themselves.</summary>
    public SceneObject? submitButtonHighlightObject, resetButtonHighlightObject, questionHighlightObject, optionHighlightObject, extraHighlightObject;

    protected override void Start() => OffInteractiveTutorialMainPanel();

    public void SetupTutorialLabelPanel()
    {
        mainParent.Show();
        tutorialObjectsParent.Show();
        continueGamePanel.Hide();
    }

    /// <param name="in_id">1 for the upper box, 2 for the lower one.</param>
    public void OnOffTutorialTextParentWithText(int in_id, string in_string)
    {
        if (in_id is not (1 or 2))
            return;
        tutorialTextParent1.Active = in_id == 1;
        tutorialTextParent2.Active = in_id == 2;
        SetLabelObjectText(in_id == 1 ? tutorialLabelObject : tutorialLabel2Object, in_string);
    }

    public void SetLabelObjectText(SceneObject in_labelObject, string in_string) =>
        in_labelObject.Get<Label>().Text = GameSetting.GetLocalizedString(in_string);

    public void SetupContinueGameLabelPanel(string in_continueGameText)
    {
        mainParent.Show();
        continueGamePanel.Show();
        tutorialObjectsParent.Hide();
        SetLabelObjectText(continueGameLabelObject, in_continueGameText);
    }

    public void OffInteractiveTutorialMainPanel()
    {
        mainParent.Hide();
        tutorialObjectsParent.Hide();
        continueGamePanel.Hide();
    }
}
