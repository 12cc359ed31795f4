using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Multiplayer;

/// <summary>What is played when the service gives nothing.</summary>
public static class LocalData
{
    /// <summary>A ghost race as the service would send it, without opponents. Its questions are others each time.</summary>
    public static string PM01 => GameJson.Write(new JsonResponsePMulti01
    {
        status = "success",
        data = new()
        {
            planet_top_score = [new()],
            questions = new() { player = [new() { question = RaceQuestions.MakeBuiltIn(GameRandom.Dice) }] },
        },
    });
}
