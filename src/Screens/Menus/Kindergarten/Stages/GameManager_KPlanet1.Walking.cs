using Tolvik.Engine;

namespace Tolvik.Screens.Menus;

// From stage to stage, and what opens there.
public sealed partial class GameManager_KPlanet1
{
    private const float StepForward = 0.03f, StepSeconds = 0.2f;

    /// <summary>Whether the child may walk to the stage of this name.</summary>
    public bool checkIsStagePlayable(string name)
    {
        if (isDebug || name == startObject.Name)
            return true;
        return name != endObject.Name && Array.FindLast(stageScripts, stage => stage.stage_id == name) is { stage_isAvailableToPlay: true };
    }

    public void walkToPercentage(SceneObject stageObj)
    {
        if (!isAbleToSelectStage || isGoingBackToSpace || !int.TryParse(stageObj.Name, out var number) || number < 0 || number >= stagesPercentage.Length)
            return;
        EndIntroScroll();
        isAbleToSelectStage = false;
        (selectedObjectName, stageDetail) = (stageObj.Name, stageObj.Find<PlanetStageScript>());
        var target = stagesPercentage[number];
        if (stageDetail is not null)
            narrator.Say(stageDetail.stage_name);
        if (target == percentage)
        {
            FillDetail();
            onFinishedWalk();
        }
        else if (checkIsStagePlayable(stageObj.Name))
            StartRoutine(RunWalk(target));
        else
            StartRoutine(playWalkDenyAnim());
    }

    private IEnumerator<Wait> RunWalk(float target)
    {
        handOnMap.Hide();
        var from = percentage;
        percentage = target;
        character.charState = CharacterScript.CharacterState.WALKING;
        PanelStageDetail.Close();
        PanelBackToSpace.Close();
        After(0.3f, FillDetail);
        // The view may have been elsewhere: it glides along, so that the child is never torn away from what was pressed.
        Glide(1 - target, speedWalk);
        yield return character.Object.Count(from, target, speedWalk, PutCharacter);
        onFinishedWalk();
    }

    private void onFinishedWalk()
    {
        GameLog.Debug("selectedObjectName : " + selectedObjectName);
        isAbleToSelectStage = true;
        StoredSettings.SetFloat(planet.LastPlaceKey, percentage);
        StoredSettings.Commit();
        character.charState = CharacterScript.CharacterState.IDLE;
        ShowRocket();
        OpenPanel();
    }

    /// <summary>A step ahead, and back: the way is closed. The child stays where it stood, and so does what its panel says.</summary>
    private IEnumerator<Wait> playWalkDenyAnim()
    {
        var wasOpen = PanelStageDetail.IsOpen;
        PanelStageDetail.Close();
        character.charState = CharacterScript.CharacterState.WALKING;
        Glide(1 - percentage, StepSeconds * 2);
        yield return character.Object.Count(percentage, percentage + StepForward, StepSeconds, PutCharacter);
        yield return 0.01f;
        yield return character.Object.Count(percentage + StepForward, percentage, StepSeconds, PutCharacter);
        character.charState = CharacterScript.CharacterState.DENY;
        PlaySound(s_deny);
        yield return 0.5f;
        character.charState = CharacterScript.CharacterState.IDLE;
        if (wasOpen || percentage == stagesPercentage[0])
            OpenPanel();
        isAbleToSelectStage = true;
    }

    /// <summary>Opens the panel of the place where the child stands: the ship or a stage.</summary>
    private void OpenPanel()
    {
        var here = Array.IndexOf(stagesPercentage, percentage);
        if (here <= 0)
        {
            PanelStageDetail.Close();
            PlaySound(s_backToSpace);
            PanelBackToSpace.Open();
            return;
        }
        PanelStageDetail.Object.SetParent(stages[here], Keep.Local);
        PanelStageDetail.Object.LocalPosition = new(0, -100, 0);
        PanelBackToSpace.Close();
        PlaySound(s_showDialog);
        PanelStageDetail.Open();
    }

    private void FillDetail()
    {
        if (stageDetail is { } stage)
            PanelStageDetail.Object.Get<PanelStageDetailScript>().setData(
                stage.stage_desc, stage.stage_skillPercentage, stage.stage_isPassed, stage.sceneName, stage.isStageIconAtRightSideOfScreen, stage.s_LetsGo);
    }

    private void PutCharacter(float fraction) => character.Object.LocalPosition = Kit.OnPath(path, fraction);

    private void Glide(float place, float seconds) => verticleScrollBar.Object.Count(verticleScrollBar.Value, place, seconds, UpdateScroll);

    private void ShowRocket()
    {
        if (percentage > iconRocketTriggerPercentage)
            iconRocket.Open();
        else
            iconRocket.Close();
    }

    private void PlaySound(AudioClip? clip)
    {
        audioSource.Stop();
        if (clip is not null)
            audioSource.PlayOneShot(clip);
    }
}
