using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Shared;

/// <summary>
/// A shut gate and who wants to get through. It is near at first and in the end; while a child works at its console it stands small
/// beside the question.
/// </summary>
public sealed class Gate : Behaviour
{
    public const int HeroX = -320, Feet = -620;

    private const float ZoomTime = 1, RunTime = 1, SmallGate = 0.34f, SmallHero = 0.56f;

    public SceneObject partOne, Door, Fire, RedCover, unlocked;

    /// <summary>The polygon stays in the sky when the hero has left, or on the shut door.</summary>
    public Sprite stars;

    public Ride ride;
    public Hero partOneCharacter;
    public string fireSound = "";

    /// <summary>Everything is shut, and the hero is still on the way.</summary>
    public void Shut()
    {
        const int outside = -800;
        ComeNear();
        Door.ScaleTo(1, 0);
        Fire.Hide();
        unlocked.Hide();
        RedCover.Show();
        stars.Object.Hide();
        ride.Return();
        partOneCharacter.Object.Show();
        partOneCharacter.Object.LocalPosition = new(outside, Feet, 0);
    }

    public void Arrive(float seconds) => partOneCharacter.Object.MoveTo(HeroX, Feet, seconds, Ease.Out);

    /// <summary>Makes room for the console.</summary>
    public IEnumerator<Wait> StepBack()
    {
        const int gateX = 440, gateFeet = 306, heroX = 352, heroFeet = 298;
        partOne.MoveTo(gateX, gateFeet, ZoomTime, Ease.InOut);
        partOne.ScaleTo(SmallGate, ZoomTime, Ease.InOut);
        partOneCharacter.Object.MoveTo(heroX, heroFeet, ZoomTime, Ease.InOut);
        yield return partOneCharacter.Object.ScaleTo(SmallHero, ZoomTime, Ease.InOut);
    }

    /// <summary>At once.</summary>
    public void ComeNear()
    {
        const int gateX = 130;
        partOne.MoveTo(gateX, Feet + 30, 0);
        partOne.ScaleTo(1, 0);
        partOneCharacter.Object.MoveTo(HeroX, Feet, 0);
        partOneCharacter.Object.ScaleTo(1, 0);
    }

    /// <summary>The door rolls up, and the hero runs through.</summary>
    public IEnumerator<Wait> Open()
    {
        const float opening = 0.2f, rolling = 0.5f, away = 0.64f;
        const int inside = 10;
        RedCover.Hide();
        unlocked.Show();
        Door.ScaleTo(new Vector3(1, 0, 1), rolling, Ease.InOut);
        Feel.Hear("door");
        yield return opening;
        partOneCharacter.Answer(isRight: true);
        partOneCharacter.Object.MoveTo(inside, Feet + 50, RunTime, Ease.InOut);
        partOneCharacter.Object.ScaleTo(away, RunTime, Ease.InOut);
    }

    public void ShowStars(CoordinatePolygon polygon, bool inSky)
    {
        (stars.Picture, stars.Depth) = (GateArt.Stars(polygon), inSky ? 0 : 1);
        stars.UseNaturalSize();
        stars.Object.Show();
    }

    /// <summary>Once the hero has run there he gets in, and off they go.</summary>
    public IEnumerator<Wait> Leave(float seconds)
    {
        const float boarding = 0.4f;
        yield return RunTime;
        partOneCharacter.Object.MoveToWorld(ride.rider.Object.Position, boarding, Ease.InOut);
        yield return partOneCharacter.Object.ScaleTo(0.2f, boarding, Ease.InOut);
        partOneCharacter.Object.Hide();
        ride.Leave(seconds - RunTime - boarding);
    }

    public void Burn()
    {
        Fire.Show();
        Feel.Hear(fireSound);
    }
}
