using Tolvik.Engine;

namespace Tolvik.Games.Grade3.Tightrope;

/// <summary>What the mastery path's scenes know of a visit. It lasts until the program ends or another player comes.</summary>
public sealed class DataStorage_QuestionSolver : Behaviour
{
    private static readonly Shared<Visit> Last = new(() => new(""));

    /// <summary>The place of the map where the character stands.</summary>
    public static int currentUserLevel
    {
        get => Current.Place;
        set => Current.Place = value;
    }

    /// <summary>1 once a lesson was seen to its end.</summary>
    public static int currentGamePlayed
    {
        get => Current.Lessons;
        set => Current.Lessons = value;
    }

    public static int howManyInARowToPass
    {
        get => Current.InARow;
        set => Current.InARow = value;
    }

    /// <summary>"1" to "5".</summary>
    public static string difficulty
    {
        get => Current.Level;
        set => Current.Level = value;
    }

    private static Visit Current
    {
        get
        {
            var player = StoredSettings.GetText("X-game-code");
            return Last.Value.Player == player ? Last.Value : Last.Value = new(player);
        }
    }

    public static void SetUpCharPathNodeIndex(int in_currentIndex) => currentUserLevel = in_currentIndex;

    public void TwoToPass() => howManyInARowToPass = 2;

    public void ThreeToPass() => howManyInARowToPass = 3;

    public void FourToPass() => howManyInARowToPass = 4;

    public void FiveToPass() => howManyInARowToPass = 5;

    public void Difficulty1() => difficulty = "1";

    public void Difficulty2() => difficulty = "2";

    public void Difficulty3() => difficulty = "3";

    public void Difficulty4() => difficulty = "4";

    public void Difficulty5() => difficulty = "5";

    private sealed class Visit(string player)
    {
        public readonly string Player = player;
        public int Place, Lessons, InARow = 5;
        public string Level = "1";
    }
}
