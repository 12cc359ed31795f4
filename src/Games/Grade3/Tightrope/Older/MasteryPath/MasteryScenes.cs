namespace Tolvik.Games.Grade3.Tightrope;

/// <summary>The mastery path leads from the flight to the map, and from there to the lesson and the game, and back.</summary>
static class MasteryScenes
{
    public const string Flight = "QuestionSolver_SystemMenu", Map = "QuestionSolver_Map", Lesson = "QuestionSolver_Lesson";
    public const string Game = "P209_QuestionSolver";
}
