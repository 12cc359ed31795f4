/*
 * Fills the card from the catalogue's entry, with the service's texts in its place where they are
 * known, and keeps the planet so that Play can open its game.
 */
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;

namespace Tolvik.Screens.Menus;

/// <summary>Tells what a planet of the first menu is about, and opens its game.</summary>
public sealed class PlanetCard : Behaviour
{
    public API_UI2 api;
    public SceneObject card, loadingPanel;
    public Sprite picture;
    public Label title, description;

    private PlanetEntry? planet;

    public void Open(PlanetEntry chosen)
    {
        planet = chosen;
        picture.Picture = PlanetArt.Of(chosen, picture.Width);
        var (name, about) = (chosen.Title, chosen.Skill);
        // Needs a system with an id that lists this planet. CallAPI has to come before its two
        // texts are read, and an empty description leaves the skill in place.
        if (API_UI2.sPlanetResponse?.data?.Find(system => system.planets?.Exists(each => each.planet_id == chosen.Id) == true) is { system_id: { } system })
        {
            api.CallAPI(system, chosen.Id);
            (name, about) = (api.PlanetHeaderAPI, api.PlanetDescAPI is { Length: > 0 } known ? known : about);
        }
        title.ShowTerm(PlanetEntry.TermOf(name, chosen.Id));
        description.ShowTerm(about);
        card.Show();
    }

    public void Close() => card.Hide();

    public void Play()
    {
        // A loading page in sight means a game is already on its way.
        if (planet is not null && !loadingPanel.Active)
            OlderMenu.Open(planet.SceneName, GradeContent.GradeOf(planet.Grade), loadingPanel);
    }
}
