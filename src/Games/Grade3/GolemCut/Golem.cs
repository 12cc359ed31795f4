using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.GolemCut;

/// <summary>A giant of stone that sleeps until its gem is cut.</summary>
public sealed class Golem : Behaviour
{
    internal const string Asleep = "Asleep", Awake = "Golem New", Standing = "Standing";

    public Animator golemAnimator;
    public SceneObject head, chest, leftEyeShineSpriteObject, rightEyeShineSpriteObject;

    /// <summary>The gem in its equal parts, which shines in the golem's chest as long as it is awake.</summary>
    public P04_GemScript heart;

    public void FallAsleep()
    {
        golemAnimator.Play(Asleep);
        ShineEyes(false);
        chest.Hide();
    }

    /// <summary>Sets the cut gem into the golem's chest and counts its parts.</summary>
    public void TakeHeart(P04_GemScript gem, IEnumerable<string> cuts, float seconds)
    {
        heart.Show(gem.Gem, gem.Tint);
        heart.StandApart(cuts, apart: 12);
        chest.Show();
        chest.Pop();
        heart.CountPieces(seconds);
    }

    public void WakeUp() => golemAnimator.Play(Awake, 0);

    public void ShineEyes(bool isOn) => (leftEyeShineSpriteObject.Active, rightEyeShineSpriteObject.Active) = (isOn, isOn);
}
