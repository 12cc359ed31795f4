using Tolvik.Game.Contract;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade3.HexagonEquations.Demo;

/// <summary>For who plays without a name: "Brave Lumo".</summary>
public static class DemoNames
{
    public static string GenerateRandomName(Random random) => $"{random.Pick([.. NicknameWords.First])} {random.Pick([.. NicknameWords.Second])}";
}
