using Tolvik.Engine;

namespace Tolvik.Screens.Menus;

public enum SeasonEvent { None, ChristmasTheme }

// A season dresses the sky, and greets once while the game runs.
public sealed partial class UserInformationWindow
{
    private static readonly Shared<bool> Greeted = new(() => false);

    public SeasonEvent currentSeason;
    public SceneObject[] listObjectsThemeGeneral = [], listObjectsThemeChristmas = [];
    public SceneObject notificationGreetingChristmas;

    public static bool seenSeasonGreetings { get => Greeted.Value; set => Greeted.Value = value; }

    private void DressForSeason()
    {
        foreach (var thing in listObjectsThemeGeneral)
            thing.Active = currentSeason == SeasonEvent.None;
        foreach (var thing in listObjectsThemeChristmas)
            thing.Active = currentSeason == SeasonEvent.ChristmasTheme;
    }

    /// <summary>Not for a child who is new here.</summary>
    private void GreetForSeason()
    {
        var isNew = Map!.profile!.signed_up == 0 && !seenIntroduction;
        if (isNew || currentSeason == SeasonEvent.None || seenSeasonGreetings)
            return;
        seenSeasonGreetings = true;
        notificationGreetingChristmas.Show();
    }
}
