using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Menus;

// Finding a planet, hearing what it is, and landing. Both maps.
public sealed partial class SystemMenuV4
{
    private const float Near = 4, PointerReach = 370;

    public float shipToPlanetSelectRadius = 400;
    public Vector3 planetSelectedViewOffset = new(0, 150, 0);
    public Vector3 positionShipLandPlanetOffset1 = new(0, 300, 0), positionShipLandPlanetOffset2 = new(0, 50, 0), panelShipLandParticlePosOffset = new(0, -100, 0);
    public float floatShipLandPlanetLerpRate1 = 8, floatShipLandPlanetLerpRate2 = 4;

    // Translation keys.
    public string stringPlanetInfoHeaderLock = "LOCKED", stringPlanetInfoBodyLock = "You cannot enter this planet now. Please come back later.";

    public ScaleTween tweenerPlanetInfo;
    public SceneObject objectPlanetInfoPointer, objectButtonEnterPlanet;
    public Label labelPlanetInfoHeader, labelPlanetInfoBody;

    /// <summary>The dust of a landing, and the spark between the ship and a rock.</summary>
    public ParticleSystem panelShipLandParticle, particleSystemSpark;

    /// <summary>The small map, which opens the large one.</summary>
    public SceneObject cameraMain, objectRadarPlayerShipSprite;
    public SceneObject objectGalaxyMap, objectMapIconPlayerShip;

    /// <summary>The size of the large and of the small map, as a share of the space that they show.</summary>
    public float multiplierMapIconPosition = 0.1f, multiplierRadarPosition = 0.02f;

    [NotCopied] public SystemMenuV4_PlanetInfo[] listPlanetSelectable = [];
    [NotCopied] public SystemMenuV4_PlanetInfo? planetCurrentSelected;
    [NotCopied] public bool displayMap, enteringPlanet;

    /// <summary>The scene that is being entered.</summary>
    [NotCopied] public string stringNextScene = "";

    [NotCopied] private Vector3 pointerHome;

    /// <summary>The planet whose texts the card shows.</summary>
    [NotCopied] private SystemMenuV4_PlanetInfo? described;

    /// <summary>It says its name, and the ship sets out for it. One that was reached is entered by the card's button alone.</summary>
    public void PlanetTouch(SystemMenuV4_PlanetInfo planet)
    {
        if (planet == planetCurrentSelected || !allowPlayerControl || CheckIfWindowIsOpen())
            return;
        HearFirstTouch();
        course = planet;
        narrator.Say(planet.planetInfoHeader);
    }

    public void EnterSelectedPlanet()
    {
        if (!enteringPlanet && allowPlayerControl && planetCurrentSelected is { isLocked: false } planet && playerGender != Gender.None && !CheckIfWindowIsOpen())
            StartRoutine(RunLanding(planet));
    }

    public void ToggleMapDisplay()
    {
        if (playerGender == Gender.None)
            GameLog.Debug("Cannot open map. Gender is None.");
        else if (objectPanelPlayerRecords.Active)
            GameLog.Debug("Cannot open map. Player records panel is open.");
        else if (!displayMap && !cameraMain.Active)
            GameLog.Debug("Cannot open map. Either it is already open or minimap is not visible.");
        else if (tappedShip && (displayMap || !CheckIfWindowIsOpen()))
        {
            displayMap = !displayMap;
            if (displayMap)
                Track("OpenedFullMap");
            PlaySound(displayMap ? clipButtonAdvance : clipButtonBack);
            objectGalaxyMap.Active = displayMap;
        }
    }

    /// <summary>A planet on the map was pressed.</summary>
    public void FlyFromMap(SystemMenuV4_PlanetInfo planet)
    {
        ToggleMapDisplay();
        PlanetTouch(planet);
    }

    private void FindPlanet()
    {
        if (planetCurrentSelected is null)
        {
            foreach (var planet in listPlanetSelectable)
                // Behind the story nothing is found yet, and on its course a ship passes the others by.
                if (allowPlayerControl && (course is null || course == planet) && DistanceTo(planet) < shipToPlanetSelectRadius)
                {
                    Select(planet);
                    break;
                }
        }
        else if (DistanceTo(planetCurrentSelected) < shipToPlanetSelectRadius)
            Describe(planetCurrentSelected);
        else
        {
            planetCurrentSelected = null;
            tweenerPlanetInfo.Reverse();
        }
        cameraMain.Active = planetCurrentSelected is null && tappedShip && playerGender != Gender.None && !CheckIfWindowIsOpen();
    }

    private float DistanceTo(SystemMenuV4_PlanetInfo planet) => Vector3.Distance(planet.Object.LocalPosition, objectPlayerShip.LocalPosition);

    private void Select(SystemMenuV4_PlanetInfo planet)
    {
        planetCurrentSelected = planet;
        Describe(planet);
        tweenerPlanetInfo.Object.Show();
        tweenerPlanetInfo.Forward();
        // One that was pressed has said it already.
        if (course != planet)
            StartRoutine(RunNaming());

        IEnumerator<Wait> RunNaming()
        {
            yield return WhileCovered;
            yield return Wait.While(() => tweenerPanelCongratulations.Object.Active);
            if (planetCurrentSelected == planet)
                narrator.Say(planet.planetInfoHeader);
        }
    }

    private void Describe(SystemMenuV4_PlanetInfo planet)
    {
        if (objectButtonEnterPlanet.Active == !planet.isLocked && described == planet)
            return;
        described = planet;
        objectButtonEnterPlanet.Active = !planet.isLocked;
        labelPlanetInfoHeader.ShowTerm(planet.isLocked ? stringPlanetInfoHeaderLock : planet.planetInfoHeader);
        labelPlanetInfoBody.ShowTerm(planet.isLocked ? stringPlanetInfoBodyLock : planet.planetInfoBody);
    }

    private void PointAtPlanet()
    {
        if (planetCurrentSelected is { } planet)
            objectPlanetInfoPointer.LocalPosition = pointerHome
                + new Vector3(Math.Clamp(objectGroupNavigation.X + planet.Object.X, -PointerReach, PointerReach), 0, 0);
    }

    private void ShowOnMaps()
    {
        var place = objectPlayerShip.LocalPosition;
        objectMapIconPlayerShip.LocalPosition = place * multiplierMapIconPosition;
        objectRadarPlayerShipSprite.LocalPosition = place * multiplierRadarPosition;
        objectMapIconPlayerShip.Angle = objectRadarPlayerShipSprite.Angle = objectPlayerShip.Angle;
    }

    private IEnumerator<Wait> RunLanding(SystemMenuV4_PlanetInfo planet)
    {
        Track("EnterPlanet", $"{planet.planetInfoHeader} ({planet.planetSceneName})");
        (enteringPlanet, shipMove, course, speedThrustCurrent, mCameraFollow) = (true, false, null, 0, CameraFollow.SelectedPlanet);
        PlaySound(clipButtonAdvance);
        Burn(true);
        var (above, ground) = (planet.Object.LocalPosition + positionShipLandPlanetOffset1, planet.Object.LocalPosition + positionShipLandPlanetOffset2);
        Data.playerShipType = playerShipType;
        // The next visit starts above this planet.
        Data.playerShipLastPos = playerShipLastPosition = above;
        GameSystemDataManagement.Save();
        yield return Wait.For(RunTo(above, floatShipLandPlanetLerpRate1));
        PlaySound(clipShipLand);
        yield return 0.06f;
        panelShipLandParticle.Object.LocalPosition = ground + panelShipLandParticlePosOffset;
        Replay(panelShipLandParticle);
        objectPlayerShip.ScaleTo(0.55f, 1, Ease.InOut);
        yield return Wait.For(RunTo(ground, floatShipLandPlanetLerpRate2));
        panelShipLandParticle.Stop();
        Burn(false);
        stringNextScene = planet.planetSceneName;
        panelCollisionBlocker.Show();
        SceneTransitionV4.SceneLoad(stringNextScene, SceneTransitionV4.CircleType);
    }

    private IEnumerator<Wait> RunTo(Vector3 target, float rate)
    {
        while (Vector3.Distance(objectPlayerShip.LocalPosition, target) > Near)
        {
            objectPlayerShip.LocalPosition = Kit.Lerp(objectPlayerShip.LocalPosition, target, GameClock.FrameTime * rate);
            yield return Wait.Frame;
        }
    }
}
