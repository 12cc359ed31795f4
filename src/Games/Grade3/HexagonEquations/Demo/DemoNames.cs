using Tolvik.Game.Contract;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade3.HexagonEquations.Demo;

/// <summary>Makes up a name such as "Brave Lumo" for players who give none.</summary>
public static class DemoNames
{
    public static string GenerateRandomName(Random random) => $"{random.Pick([.. NicknameWords.First])} {random.Pick([.. NicknameWords.Second])}";
}
