using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

// One piece of music at a time: whichever scene opens, its own ends what an earlier scene has left behind.

/// <summary>The first menu's music. It goes on through the scenes that follow.</summary>
public sealed class Menu01Music : Behaviour
{
    private static readonly Shared<Menu01Music?> _instance = new(() => null);

    public static Menu01Music? Instance => _instance.Value;

    protected override void OnCreated()
    {
        Music.End("GameMusic", "MenuMusic");
        if (Instance is not null)
        {
            Music.End(Object);
            return;
        }
        SceneLoader.KeepAcrossScenes(Object);
        _instance.Value = this;
    }
}

public sealed class MenusMusicPlay : Behaviour
{
    private static readonly Shared<MenusMusicPlay?> _instance = new(() => null);

    public static MenusMusicPlay? Instance => _instance.Value;

    protected override void OnCreated()
    {
        Music.End("GameMusic", "Menu01Music", "MenuMusic01");
        _instance.Value = this;
    }

    public void DeleteTheSingleton() => Object.DestroyNow();
}

/// <summary>A game's own music.</summary>
public sealed class GameMusic : Behaviour
{
    protected override void OnCreated() => Music.End("MenuMusic", "Menu01Music", "MenuMusic01");
}

file static class Music
{
    public static void End(params ReadOnlySpan<string> names)
    {
        foreach (var name in names)
            if (Finder.Named(name) is { } music)
                End(music);
    }

    /// <summary>Hidden first, so that not even one note of it is heard.</summary>
    public static void End(SceneObject music)
    {
        music.Hide();
        music.Destroy();
    }
}
