using System.Text.Json.Serialization;
using Tolvik.Engine;
using Tolvik.Game.Core;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade6.CargoColumns;

/// <summary>How many blocks stand in each column at first, and how many fall. Which numbers they bear is drawn here.</summary>
public sealed class ResponseQuestion_P334 : ResponseQuestion
{
    /// <summary>A whole number; empty means none.</summary>
    [Numbered(4, "questionVar#", First = 0)] public string?[] questionVars { get; set; } = [];

    public int blocks { get; set; }

    /// <summary>Drawn once, so that a second try brings the same numbers in the same order.</summary>
    [JsonIgnore]
    public Cargo Cargo => field ??= Cargo.Draw(this, GameRandom.Dice);
}
