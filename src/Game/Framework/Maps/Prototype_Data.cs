using Tolvik.Engine;

namespace Tolvik.Game.Framework;

/// <summary>What the quest map and the games opened from it tell each other. It stays when scenes change.</summary>
public sealed class Prototype_Data : Behaviour
{
    private static readonly Shared<Prototype_Data?> Live = new(() => null);

    /// <summary>The child comes back from a game, so the map greets nobody.</summary>
    public bool isResumeFromGame;

    /// <summary>The place on the path whose game was opened last.</summary>
    public int currentIndex;

    /// <summary>Null until the quest's first scene has been open.</summary>
    public static Prototype_Data? instance => Live.Value;

    /// <summary>For the map, when it opens a game: the child will come back to this place.</summary>
    public static void LeaveForGame(int place)
    {
        if (instance is { } notes)
            (notes.isResumeFromGame, notes.currentIndex) = (true, place);
    }

    /// <summary>For a game's own way back, whoever opened it.</summary>
    public static void ReturnToMap()
    {
        instance?.isResumeFromGame = true;
        SceneLoader.Load(QuestScenes.Map);
    }

    protected override void OnCreated()
    {
        if (instance is not null)
        {
            Object.Destroy();
            return;
        }
        Live.Value = this;
        SceneLoader.KeepAcrossScenes(Object);
    }
}
