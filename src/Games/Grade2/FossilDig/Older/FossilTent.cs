using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade2.FossilDig;

/// <summary>Where the two aliens carry their finds. They come out of it for each question.</summary>
public sealed class FossilTent : Behaviour
{
    private const float StepTime = 0.3f, WayOut = 0.7f;

    public Sprite tentSpriteObject;
    public Hero digger, professor;
    public Vector2 tentDoorPosition;

    private Vector3 initialDiggerAlienPosition, initialProfessorAlienPosition;

    public void WalkIn()
    {
        const float diggersWay = 0.7f, professorsWay = 1;
        Open(true);
        StartRoutine(RunIn(digger, diggersWay, closes: false));
        StartRoutine(RunIn(professor, professorsWay, closes: true));
    }

    public void WalkOut()
    {
        StopAllRoutines();
        Open(true);
        StartRoutine(RunOut(professor, initialProfessorAlienPosition, delay: 0));
        StartRoutine(RunOut(digger, initialDiggerAlienPosition, delay: StepTime));
    }

    protected override void OnCreated() =>
        (initialDiggerAlienPosition, initialProfessorAlienPosition) = (digger.Object.LocalPosition, professor.Object.LocalPosition);

    private IEnumerator<Wait> RunIn(Hero alien, float seconds, bool closes)
    {
        yield return alien.Object.MoveTo(alien.Object.X, tentDoorPosition.Y, StepTime);
        yield return alien.Object.MoveTo(new(tentDoorPosition, 0), seconds);
        alien.Object.Hide();
        if (closes)
            Open(false);
    }

    private IEnumerator<Wait> RunOut(Hero alien, Vector3 home, float delay)
    {
        alien.Object.Hide();
        yield return delay;
        alien.Object.Show();
        alien.Object.LocalPosition = new(tentDoorPosition, 0);
        if (delay > 0)
            Open(false);
        yield return alien.Object.MoveTo(home.X, tentDoorPosition.Y, WayOut);
        yield return alien.Object.MoveTo(home, StepTime);
    }

    private void Open(bool isOpen) => tentSpriteObject.Picture = SiteArt.Tent(isOpen);
}
