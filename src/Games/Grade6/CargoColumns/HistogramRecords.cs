using System.Text.Json.Serialization;
using Tolvik.Engine;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Games.Grade6.CargoColumns;

/// <summary>How many blocks stand in each column at first, and how many fall. Which numbers they bear is drawn here.</summary>
public sealed class ResponseQuestion_P334 : ResponseQuestion
{
    /// <summary>A whole number; empty means none.</summary>
    public string? questionVar0 { get; set; }

    public string? questionVar1 { get; set; }

    public string? questionVar2 { get; set; }

    public string? questionVar3 { get; set; }

    public int blocks { get; set; }

    /// <summary>Drawn once, so that a second try brings the same numbers in the same order.</summary>
    [JsonIgnore]
    public Cargo Cargo => field ??= Cargo.Draw(this, GameRandom.Dice);
}
