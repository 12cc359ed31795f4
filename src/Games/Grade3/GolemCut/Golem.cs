using Tolvik.Engine;

namespace Tolvik.Games.Grade3.GolemCut;

/// <summary>A giant of stone that sleeps until its gem is cut.</summary>
public sealed class Golem : Behaviour
{
    internal const string Asleep = "Asleep", Awake = "Golem New", Standing = "Standing";

    public Animator golemAnimator;
    public SceneObject head, leftEyeShineSpriteObject, rightEyeShineSpriteObject;

    public void FallAsleep()
    {
        golemAnimator.Play(Asleep);
        ShineEyes(false);
    }

    public void WakeUp() => golemAnimator.Play(Awake, 0);

    public void ShineEyes(bool isOn) => (leftEyeShineSpriteObject.Active, rightEyeShineSpriteObject.Active) = (isOn, isOn);
}
