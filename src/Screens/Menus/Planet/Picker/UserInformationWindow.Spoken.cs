using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Menus;

// For children who don't read yet: the menu says which planet is in front, and its topic when that has changed.
public sealed partial class UserInformationWindow
{
    public const int LastSpokenGrade = 2;

    public Narrator narrator;

    private int saidSystem = -1, saidPlanet;

    private void SayPlanet()
    {
        if (!planetManager.IsReady || HasSheetOpen || currentSystem < 0 || planetManager.selectedPlanetID == saidPlanet)
            return;
        var topic = currentSystem == saidSystem ? "" : Systems[currentSystem].name ?? "";
        (saidSystem, saidPlanet) = (currentSystem, planetManager.selectedPlanetID);
        if (displayGrade <= LastSpokenGrade)
            narrator.Say([.. new[] { topic, planetManager.selectedPlanetTerm }.Where(Narrator.HasClip)]);
    }
}
