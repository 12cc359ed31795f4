using System.Globalization;
using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Framework;

/// <summary>
/// Development builds: opens the game anew at a chosen level, for practice. The choice holds until the result page or
/// <see cref="SelectDifficultyNone"/> ends it.
/// </summary>
public sealed class DifficultySelectorScript : Behaviour
{
    public enum DifficultySelection { DIFFICULTY_ONE, DIFFICULTY_TWO, DIFFICULTY_THREE, DIFFICULTY_FOUR, DIFFICULTY_FIVE, DIFFICULTY_NONE }

    private sealed class Choice
    {
        public DifficultySelection Selected = DifficultySelection.DIFFICULTY_NONE;
        public bool IsPractice;
        public int Current;
        public bool IsDebug;
        public string Address = "";
        public string Level = "";
    }

    private static readonly Shared<Choice> Made = new(() => new());

    public SceneObject difficultyPanel;

    public static DifficultySelection difficultySelected { get => Made.Value.Selected; set => Made.Value.Selected = value; }

    public static bool isPracticeMode { get => Made.Value.IsPractice; set => Made.Value.IsPractice = value; }

    public static int currentDifficulty { get => Made.Value.Current; set => Made.Value.Current = value; }

    public static bool isDebug { get => Made.Value.IsDebug; set => Made.Value.IsDebug = value; }

    /// <summary>"?difficulty=3", for games that build the address of their questions themselves.</summary>
    public static string selectedDifficultiesURL { get => Made.Value.Address; set => Made.Value.Address = value; }

    /// <summary>"1" to "5"; empty when none was chosen.</summary>
    public static string selectedDifficultyString { get => Made.Value.Level; set => Made.Value.Level = value; }

    public void SelectDifficulty1() => Select(1);

    public void SelectDifficulty2() => Select(2);

    public void SelectDifficulty3() => Select(3);

    public void SelectDifficulty4() => Select(4);

    public void SelectDifficulty5() => Select(5);

    public void SelectDifficultyNone()
    {
        difficultySelected = DifficultySelection.DIFFICULTY_NONE;
        selectedDifficultiesURL = selectedDifficultyString = "";
        isPracticeMode = false;
    }

    public void SetIsPracticeMode()
    {
        isPracticeMode = true;
        GameClock.Scale = 1;
        SceneLoader.Reload();
    }

    public void ClickToShow() => difficultyPanel.Show();

    public void ClickToHide() => difficultyPanel.Hide();

    internal void Select(int level)
    {
        difficultySelected = (DifficultySelection)(level - 1);
        selectedDifficultyString = level.ToString(CultureInfo.InvariantCulture);
        selectedDifficultiesURL = "?difficulty=" + selectedDifficultyString;
        SetIsPracticeMode();
    }
}

[Template("Prefabs/Panel_DifficultySelection")]
sealed class DifficultyPanelTemplate : GameDesign
{
    protected override void Build()
    {
        Here.Layer = Core.InterfaceCamera.Layer;
        Here.Add<Panel>().Depth = 2000;
        var selector = Here.Add<DifficultySelectorScript>();
        selector.difficultyPanel = Group("Panel");
        using var _ = Inside(selector.difficultyPanel);
        Veil();
        using (Inside(Sheet("Sheet", 0, 0, 900, 500)))
        {
            Text("Title", "Difficulty", 0, 135, Letters.Heading, 600);
            for (var level = 1; level <= 5; level++)
            {
                var chosen = level;
                Button($"Button_{level}", (level - 3) * 156, -40, Look.Tile(level - 1), level.ToString(CultureInfo.InvariantCulture), Finger, 150)
                    .Calls(() => selector.Select(chosen));
            }
            IconButton("Button_Close", 400, 200, Icon.Close, Finger, Tint.Red).Calls(selector.ClickToHide);
        }
    }
}
