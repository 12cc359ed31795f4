using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Accounts;

/// <summary>How the only child of a device gets in, through the controls; for tests and tools.</summary>
public static class LoginPlayer
{
    /// <summary>Chooses English where the language is asked, presses PLAY, and takes grade, avatar and nickname as they come.</summary>
    public static IHand LogIn(this IHand hand)
    {
        hand.Until(static () => Finder.First<ProfileLogin>() is not null, "the login").Seconds(0.5f);
        if (Finder.Named(GameSetup.LANGUAGE_CODE_OF_ENGLISH_US) is { } english)
            hand.Seconds(0.6f).Tap(english).Until(() => !english.ActiveInHierarchy, "the languages to close").Seconds(0.2f);
        hand.Tap(Finder.Named("play")!).Until(
            static () => SceneLoader.ActiveName is GameSetting.SCENE_OF_AVATAR_SELECTION or GameSetting.SCENE_OF_PLANET_SELECTION_MENU, "the way in");
        return hand.ChooseLook();
    }

    /// <summary>Goes through the choice of grade, avatar and nickname, which only a new child is asked for.</summary>
    public static IHand ChooseLook(this IHand hand)
    {
        foreach (var button in (string[])["next", "next", "next", "YES"])
            if (SceneLoader.ActiveName == GameSetting.SCENE_OF_AVATAR_SELECTION)
                hand.Seconds(2).Tap(Finder.Named(button)!);
        return hand;
    }
}
