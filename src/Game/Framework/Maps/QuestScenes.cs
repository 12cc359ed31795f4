namespace Tolvik.Game.Framework;

/// <summary>The quest's scenes: story, map, the game that the alarm calls to, the end, and the page of the daily quest.</summary>
public static class QuestScenes
{
    public const string Intro = "Prototype_Intro", Map = "Prototype_Navigation", Game = "Prototype_CountingSnake",
        End = "Prototype_End", Daily = "DailyQuestResult";
}
