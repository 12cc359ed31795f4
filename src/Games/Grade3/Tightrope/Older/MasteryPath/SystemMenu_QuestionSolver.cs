using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Grade3.Tightrope;

/// <summary>A planet's name, what is said about it, and where it leads.</summary>
public sealed class SystemMenu_PlanetInfo_QuestionSolver : Behaviour
{
    public string planetInfoHeader = "", planetInfoBody = "", planetSceneName = "";
}

/// <summary>The way into the mastery path: the child flies a ship up to its planet. A new visit begins here.</summary>
public sealed class SystemMenu_QuestionSolver : Behaviour
{
    private const float StartY = -1700, CameraRest = 522, Landed = 4;

    public SceneObject ui_Camera, playerShip;

    /// <summary>Leaves when it has brought the ship to the planet.</summary>
    public SceneObject flightControl;
    public AudioSource playerShipSound;
    public ParticleSystem[] playerThrusters = [];
    public SystemMenu_PlanetInfo_QuestionSolver planet;

    /// <summary>Grows out of the planet until it covers everything.</summary>
    public ScaleTween sceneTransition;
    public ScaleTween planetMessage;
    public Label planetLabelHeader, planetLabelBody;
    public float delayBeforeSceneLoad = 0.6f;

    /// <summary>Units in a step of physics, and the share of the way that the landing ship covers in a second.</summary>
    public float playerShipMovementSpeed = 10, playerShipLandingSpeed = 3;
    public float distanceBetweenPlanetAndShipToStop = 780;

    private bool bool_ShipMoved, isLanding;

    /// <summary>Until the ship has come to the planet.</summary>
    [NotCopied] public bool bool_PlayerControllable { get; private set; }

    /// <summary>The sky is pressed.</summary>
    public void movingShip()
    {
        if (!bool_PlayerControllable)
            return;
        bool_ShipMoved = true;
        Burn(true);
    }

    public void stopShip()
    {
        bool_ShipMoved = false;
        flightControl.Active = bool_PlayerControllable;
        if (!isLanding)
            Burn(false);
    }

    public void EnterSelectedPlanet()
    {
        if (!isLanding)
            StartRoutine(cEnterSelectedPlanet());
    }

    protected override void Start()
    {
        bool_PlayerControllable = true;
        playerShip.LocalPosition = new(0, StartY, 0);
        planetMessage.Object.Hide();
        Burn(false);
        DataStorage_QuestionSolver.currentUserLevel = DataStorage_QuestionSolver.currentGamePlayed = 0;
    }

    protected override void PhysicsUpdate()
    {
        var share = GameClock.FrameTime;
        if (!bool_PlayerControllable)
        {
            var place = ui_Camera.LocalPosition;
            ui_Camera.LocalPosition = Vector3.Lerp(place, place with { Y = CameraRest }, share);
            return;
        }
        ui_Camera.Position = Vector3.Lerp(ui_Camera.Position, playerShip.Position, share);
        if (bool_ShipMoved)
            playerShip.LocalPosition += new Vector3(0, playerShipMovementSpeed, 0);
        if (Vector3.Distance(planet.Object.LocalPosition, playerShip.LocalPosition) < distanceBetweenPlanetAndShipToStop)
            Arrive();
    }

    private void Arrive()
    {
        bool_PlayerControllable = bool_ShipMoved = false;
        planetLabelHeader.ShowTerm(planet.planetInfoHeader);
        planetLabelBody.ShowTerm(planet.planetInfoBody);
        planetMessage.Object.Show();
        planetMessage.Restart();
    }

    private void Burn(bool isOn)
    {
        if (isOn)
            playerShipSound.Play();
        else
            playerShipSound.Stop();
        foreach (var thruster in playerThrusters)
            thruster.Object.Active = isOn;
    }

    private IEnumerator<Wait> cEnterSelectedPlanet()
    {
        isLanding = true;
        planetMessage.Object.Hide();
        Burn(true);
        yield return Wait.For(GlideTo(Vector3.Zero));
        Burn(false);
        yield return Wait.For(GlideTo(new(0, -500, 0)));
        sceneTransition.Object.Show();
        sceneTransition.Object.Position = planet.Object.Position;
        yield return Wait.Frame;
        sceneTransition.Forward();
        yield return delayBeforeSceneLoad;
        if (planet.planetSceneName.Length == 0)
        {
            GameLog.Error("ERROR: Scene name to transition to is empty.");
            yield break;
        }
        GameLog.Debug("Moving to scene: " + planet.planetSceneName);
        SceneLoader.Load(planet.planetSceneName);
    }

    private IEnumerator<Wait> GlideTo(Vector3 place)
    {
        while (Vector3.Distance(playerShip.LocalPosition, place) > Landed)
        {
            playerShip.LocalPosition = Vector3.Lerp(playerShip.LocalPosition, place, playerShipLandingSpeed * GameClock.FrameTime);
            yield return Wait.Frame;
        }
    }
}
