using Tolvik.Game.Core;

namespace Tolvik.Screens.Multiplayer;

/// <summary>A race as it is recorded: one entry of each list for an answer. Kept as plain JSON.</summary>
public sealed class MultiplayerUserData
{
    public string playerID = "";

    /// <summary>"True" or "False".</summary>
    public string[] answeredStr = [];

    /// <summary>Seconds from the start of play.</summary>
    public double[] time = [];
    public bool[] isCorrect = [];
    public int[] difficulty = [];

    /// <summary>Null for what is no whole recording.</summary>
    public static MultiplayerUserData? Read(string? json) =>
        GameJson.ReadOrNull<MultiplayerUserData>(json) is { time: { } time, isCorrect: { } right } data && time.Length == right.Length ? data : null;
}
