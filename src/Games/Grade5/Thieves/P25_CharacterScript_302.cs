using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Grade5.Thieves;

/// <summary>A thief or a police officer, who walks between the street, the building's door and the airship.</summary>
public sealed class P25_CharacterScript_302 : Behaviour
{
    private const float OffScreen = -1100, Vanishing = 0.1f;

    /// <summary>Mirrored for the way back.</summary>
    public SceneObject sideView;
    public SceneObject doorPoint, airshipPoint;

    private Vector3 doorPosition, airshipPosition, onOffPosition;

    protected override void OnCreated()
    {
        (doorPosition, airshipPosition) = (doorPoint.LocalPosition, airshipPoint.LocalPosition);
        onOffPosition = new(doorPosition.X + 200, doorPosition.Y + 50, 0);
    }

    public void ResetSuspectOutScreen() => PutAt(new(OffScreen, doorPosition.Y, 0), scale: 1);

    public void ResetPoliceOutScreen() => PutAt(airshipPosition, scale: 0);

    public void PlaySuspectWalkIntoBuilding(float delay) => StartRoutine(StartSuspectWalkInBuildingAnimation(delay));

    /// <summary>Only a thief who was found comes out.</summary>
    public void PlaySuspectWalkOutBuilding(bool isCorrect, float delay)
    {
        if (!isCorrect)
            return;
        PutAt(onOffPosition, scale: 1);
        StartRoutine(StartSuspectCapturedAnimation(delay));
    }

    public void PlayPoliceWalkIntoBuilding(float delay)
    {
        Turn(isLeaving: false);
        Object.LocalScale = new(1);
        StartRoutine(StartPoliceWalkInBuildingAnimation(delay));
    }

    public void PlayPoliceWalkOutBuilding()
    {
        Turn(isLeaving: true);
        PutAt(onOffPosition, scale: 1);
        StartRoutine(StartPoliceCaptureAnimation());
    }

    private IEnumerator<Wait> StartSuspectWalkInBuildingAnimation(float delay)
    {
        Turn(isLeaving: false);
        yield return delay;
        Object.MoveTo(doorPosition, 0.5f, Ease.Out);
        yield return 0.6f;
        yield return Object.MoveTo(onOffPosition, 0.2f);
        Object.ScaleTo(0, Vanishing);
    }

    private IEnumerator<Wait> StartSuspectCapturedAnimation(float delay)
    {
        Turn(isLeaving: true);
        yield return delay;
        Object.MoveTo(doorPosition, 0.2f);
        yield return 0.3f;
        Object.MoveTo(airshipPosition, 0.7f, Ease.InOut);
    }

    private IEnumerator<Wait> StartPoliceWalkInBuildingAnimation(float delay)
    {
        yield return delay;
        Object.MoveTo(doorPosition, 0.6f, Ease.Out);
        yield return 0.7f;
        yield return Object.MoveTo(onOffPosition, 0.3f);
        Object.ScaleTo(0, Vanishing);
    }

    private IEnumerator<Wait> StartPoliceCaptureAnimation()
    {
        Object.MoveTo(doorPosition, 0.3f);
        yield return 0.4f;
        Object.MoveTo(airshipPosition, 1, Ease.InOut);
    }

    private void Turn(bool isLeaving) => sideView.LocalScale = new(isLeaving ? -1 : 1, 1, 1);

    private void PutAt(Vector3 place, float scale)
    {
        Object.MoveTo(place, 0);
        Object.ScaleTo(scale, 0);
    }
}
