using Tolvik.Engine;
using Tolvik.Game.Adaptive;
using Tolvik.Game.Core;
using Tolvik.Screens.Accounts;

namespace Tolvik.Screens.Menus;

// Pages for grown-ups, and the ways out.
public sealed partial class SystemMenuV4
{
    public SceneObject panelSettings, panelSettingsNameChange;
    public FormField inputSettingsNameChange;
    public ScaleTween tweenerWindowNameChangeConfirm, tweenerWindowExitConfirm, tweenerWindowResetConfirm;

    public SceneObject objectWindowResetParentGate;

    /// <summary>The grown-up beside the sum.</summary>
    public ScaleTween[] tweenerWindowResetParentGateParentSpriteNormal = [];
    public Label labelWindowParentGateMessage;
    public InputField inputWindowParentGateAnswer;
    public ScaleTween tweenerNotificationWindow;
    public Label labelNotificationWindow;

    /// <summary>Opens the panel below; both are for the development build.</summary>
    public SceneObject objectDebug, panelDebugMenu;

    [NotCopied] public int intWindowParentGateAnswer;
    [NotCopied] public bool boolWindowParentGateAnswerSubmit;

    [NotCopied] private Routine? gate, notice;
    [NotCopied] private ZEza_LanguagePopUp? languagePopUp;

    public bool CheckIfWindowIsOpen() => panelSettingsNameChange.Active || panelSettings.Active || objectPanelPlayerRecordsCategoryProgressDisplay.Object.Active
        || objectPanelPlayerRecords.Active || panelJigsawPuzzlePieces.Active || tweenerWindowResetConfirm.Object.Active || tweenerWindowExitConfirm.Object.Active
        || displayMap || tweenerPanelCongratulations.Object.Active;

    public void PanelSettingsOpen()
    {
        if (enteringPlanet || CheckIfWindowIsOpen())
            return;
        Track("OpenSettingsMenu");
        PlaySound(clipButtonAdvance);
        Open(panelSettings);
    }

    public void PanelSettingsClose()
    {
        PlaySound(clipButtonBack);
        panelSettings.Hide();
    }

    public void PanelSettingsNameChangeOpen()
    {
        PlaySound(clipButtonAdvance);
        inputSettingsNameChange.Value = stringPlayerName;
        Open(panelSettingsNameChange);
        inputSettingsNameChange.input.Select();
    }

    /// <summary>Takes the new name.</summary>
    public void PanelSettingsNameChangeClose()
    {
        var name = inputSettingsNameChange.Value;
        if (name == "")
        {
            inputSettingsNameChange.input.Select();
            return;
        }
        Track("ChangedNameInSettingsMenu");
        // The next visit takes it from the title's field.
        Data.playerName = stringPlayerName = TitleMenuV4.userName = name;
        ShowName();
        StoredSettings.SetText(TitleMenuV4.NameKey, name);
        KeepPlace();
        PlaySound(clipButtonBack);
        panelSettingsNameChange.Hide();
        Open(tweenerWindowNameChangeConfirm.Object);
    }

    public void PanelSettingsNameChangeCloseNoAlter()
    {
        inputSettingsNameChange.Value = stringPlayerName;
        PlaySound(clipButtonBack);
        panelSettingsNameChange.Hide();
    }

    public void CloseNameChangeConfirm()
    {
        PlaySound(clipButtonBack);
        tweenerWindowNameChangeConfirm.Object.Hide();
    }

    /// <summary>Opens the choice of language. Another language builds the scene anew, so the ship's place is kept.</summary>
    public void PanelSettingsLanguageSelectionOpen()
    {
        PlaySound(clipButtonAdvance);
        KeepPlace();
        languagePopUp = ZEza_LanguagePopUp.InstantiateLanguagePopUp(uiRootReference, true);
    }

    public void GoToCreditsScene()
    {
        PlaySound(clipButtonAdvance);
        Leave(creditsSceneName);
    }

    public void ReturnToTitle()
    {
        if (enteringPlanet)
            return;
        Track("ReturnToTitleScreen");
        Leave(stringSceneNameTitle);
    }

    public void PanelExitConfirmOpen() => Open(tweenerWindowExitConfirm.Object);

    public void PanelExitConfirmClose() => Close(tweenerWindowExitConfirm);

    public void PanelResetConfirmOpen() => Open(tweenerWindowResetConfirm.Object);

    public void PanelResetConfirmClose() => Close(tweenerWindowResetConfirm);

    /// <summary>Only a grown-up may begin anew.</summary>
    public void PerformGameReset()
    {
        Close(tweenerWindowResetConfirm);
        gate?.Stop();
        gate = StartRoutine(RunParentGate());
    }

    public void SubmitParentGateAnswer() => boolWindowParentGateAnswerSubmit = true;

    public void ParentGateCancel()
    {
        gate?.Stop();
        PlaySound(clipButtonBack);
        objectWindowResetParentGate.Hide();
    }

    public void PerformGameResetActual()
    {
        PlaySound(clipButtonAdvance);
        AdaptiveLearningManager.DeleteAllPlayerPrefsDataExceptAssetBundleRecord();
        Data.Reset();
        (stringPlayerName, TitleMenuV4.userName, playerGender, playerShipType, playerShipLastPosition) = ("", "", Gender.None, 0, Data.playerShipLastPos);
        panelCollisionBlocker.Show();
        SceneTransitionV4.SceneLoad(stringSceneNameTitle, 0);
        Track("ResetAllData");
    }

    public void PanelDebugToggle()
    {
        panelDebugMenu.Active = !panelDebugMenu.Active;
        if (panelDebugMenu.Active)
            Track("OpenDebugMenu");
        PlaySound(clipButtonAdvance);
    }

    public void DebugShipUnlockAll()
    {
        for (var ship = 1; ship < Spaceships.Types; ship++)
            ShipUnlock(ship);
    }

    public void DebugShipLockAll() => Data.playerShipTypeUnlock.Clear();

    private void Close(ScaleTween window)
    {
        PlaySound(clipButtonAdvance);
        window.Object.Hide();
    }

    private IEnumerator<Wait> RunParentGate()
    {
        objectWindowResetParentGate.Show();
        var sum = GrownUpSum.Draw();
        labelWindowParentGateMessage.Text = sum.Question;
        inputWindowParentGateAnswer.Value = "";
        inputWindowParentGateAnswer.Select();
        foreach (var tween in tweenerWindowResetParentGateParentSpriteNormal)
            tween.Reset();
        yield return 0.5f;
        foreach (var tween in tweenerWindowResetParentGateParentSpriteNormal)
            tween.Forward();
        (intWindowParentGateAnswer, boolWindowParentGateAnswerSubmit) = (sum.Answer, false);
        while (true)
        {
            yield return Wait.Until(() => boolWindowParentGateAnswerSubmit);
            boolWindowParentGateAnswerSubmit = false;
            if (sum.IsSolvedBy(inputWindowParentGateAnswer.Value))
                break;
            PlaySound(clipButtonBack);
            Notify("Incorrect answer.");
            inputWindowParentGateAnswer.Value = "";
            inputWindowParentGateAnswer.Select();
        }
        objectWindowResetParentGate.Hide();
        PlaySound(clipButtonAdvance);
        PerformGameResetActual();
    }

    private void Notify(string message)
    {
        labelNotificationWindow.ShowTerm(message);
        Open(tweenerNotificationWindow.Object);
        notice?.Stop();
        notice = StartRoutine(RunHiding());

        IEnumerator<Wait> RunHiding()
        {
            yield return 3;
            tweenerNotificationWindow.Object.Hide();
        }
    }
}
