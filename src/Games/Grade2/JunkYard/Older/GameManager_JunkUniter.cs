namespace Tolvik.Games.Grade2.JunkYard;

/// <summary>The first-generation build.</summary>
public sealed class GameManager_JunkUniter : DifferenceGame;
