using System.Globalization;
using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Menus;

/// <summary>What the gates of the kindergarten edition ask: a sum that its children can't do yet.</summary>
public readonly record struct GrownUpSum(int Factor)
{
    private const int Times = 5;

    public static GrownUpSum Draw() => new(GameRandom.Range(2, 5));

    public string Question => GameSetting.GetLocalizedString("What is {0} X 5?").Replace("{0}", Factor.ToString(CultureInfo.InvariantCulture));

    public int Answer => Factor * Times;

    public bool IsSolvedBy(string typed) => int.TryParse(typed.Trim(), NumberStyles.None, CultureInfo.InvariantCulture, out var number) && number == Answer;
}
