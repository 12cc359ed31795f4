namespace Tolvik.Games.Grade4.FractionBatteries;

/// <summary>The planets of this folder. Each kind of sum has one that takes its time and one with a timer.</summary>
static class BatterySite
{
    public const string Adding = "135", FastAdding = "136", Charging = "171", FastCharging = "142";
}
