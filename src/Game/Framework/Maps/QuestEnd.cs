using Tolvik.Engine;

namespace Tolvik.Game.Framework;

/// <summary>The page that follows a quest's game and leads back to the map. It lies in the game's scene from the start, unseen.</summary>
public abstract class QuestEnd : Behaviour
{
    public const string Template = "Prefabs/Panel_LevelUp";

    /// <param name="in_isQuestResult">Of a quest that may be tried again,</param>
    /// <param name="in_isGotChest">unless it has brought its chest.</param>
    public abstract void OnResultPage(bool in_isQuestResult, bool in_isGotChest);
}
