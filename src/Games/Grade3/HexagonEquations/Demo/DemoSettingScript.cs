using System.Globalization;
using Tolvik.Engine;

namespace Tolvik.Games.Grade3.HexagonEquations.Demo;

/// <summary>The operator's panel over a running game. What is changed holds from the next player on.</summary>
public sealed class DemoSettingScript : Behaviour
{
    public DemoGame mainGameScript;
    public SceneObject timeDifficultySettingPanel;
    public InputField gameTimeInputUILabelClass;

    public void OnClickTimeDifficultySettingButton()
    {
        GameClock.Scale = 0;
        gameTimeInputUILabelClass.Value = mainGameScript.timerPerLvl.ToString(CultureInfo.InvariantCulture);
        timeDifficultySettingPanel.Show();
    }

    public void OnClickCancelButton()
    {
        timeDifficultySettingPanel.Hide();
        GameClock.Scale = 1;
    }

    /// <summary>What is no number of seconds is refused.</summary>
    public void OnChangeGameTime()
    {
        if (int.TryParse(gameTimeInputUILabelClass.Value, CultureInfo.InvariantCulture, out var seconds) && seconds > 0)
            Restart(DemoMenuScript.GameTimeKey, seconds);
    }

    /// <summary>Another set of questions.</summary>
    public void OnClickDifficulty(int set) => Restart(DemoMenuScript.SetKey, set);

    private static void Restart(string key, int value)
    {
        StoredSettings.SetText(key, value.ToString(CultureInfo.InvariantCulture));
        GameClock.Scale = 1;
        SceneLoader.Reload();
    }
}
