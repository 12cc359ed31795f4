using Tolvik.Engine;
using Tolvik.Game.Adaptive;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Menus;

// The hand for a child who doesn't touch anything that leads on. It shows the way to a planet that isn't saved yet, and into it.
public sealed partial class SystemMenuV4
{
    private const float Patience = 5, ScaleOnButton = 0.6f;

    internal PlanetWays ways;

    /// <summary>Seconds without a touch that leads anywhere.</summary>
    [NotCopied] private float untouched;
    [NotCopied] private SystemMenuV4_PlanetInfo? shownPlanet;

    private void Guide(float step)
    {
        var isWaiting = allowPlayerControl && !shipMove && course is null && !enteringPlanet && !CheckIfWindowIsOpen() && !SceneTransitionV4.IsCovering;
        untouched = isWaiting ? untouched + step : 0;
        if (untouched < Patience)
        {
            shownPlanet = null;
            objectPlayerShipHighlight.Hide();
            return;
        }
        shownPlanet ??= listPlanetSelectable.OrderBy(IsSaved).ThenBy(DistanceTo).First();
        objectPlayerShipHighlight.Show();
        var button = shownPlanet == planetCurrentSelected ? objectButtonEnterPlanet : ways.SignTo(shownPlanet);
        objectPlayerShipHighlight.Position = (button ?? shownPlanet.Object).Position;
        objectPlayerShipHighlight.LocalScale = new(button is null ? 1 : ScaleOnButton);
    }

    private static bool IsSaved(SystemMenuV4_PlanetInfo planet) => IsEnded(KindergartenPlanets.All.Single(each => each.SceneName == planet.planetSceneName));
}
