using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade4.DivisionMachine;

/// <summary>The curator, and the painting that the machine keeps behind two shutters.</summary>
public sealed class Museum : Behaviour
{
    public const string Walking = "Char_WalkIn";
    public const float OffStage = 690, CuratorX = -362;

    public Hero curator;
    public Sprite painting;
    public SceneObject[] shutters = [];
    public SceneObject light_Red, stars;

    public void Close()
    {
        painting.Picture = Resources.Picture(GameRandom.Pick(MuseumArt.Subjects));
        Open(0, 0);
        light_Red.Hide();
        stars.Hide();
        curator.Object.MoveTo(OffStage, curator.Object.LocalPosition.Y, 0);
    }

    /// <summary>Past the painting to its other side.</summary>
    public IEnumerator<Wait> WalkIn()
    {
        const float walk = 2.7f;
        curator.figure.Play(Walking);
        yield return curator.Object.MoveTo(CuratorX, curator.Object.LocalPosition.Y, walk, Ease.Linear);
        curator.figure.Play(Hero.Waiting);
    }

    public Wait Unveil(float seconds)
    {
        stars.Replay();
        return Open(1, seconds);
    }

    /// <param name="share">Of the painting that can be seen.</param>
    public Wait Open(float share, float seconds)
    {
        foreach (var shutter in shutters)
            shutter.ScaleTo(new Vector3(1 - share, 1, 1), seconds, Ease.InOut);
        return seconds;
    }
}
