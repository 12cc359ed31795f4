namespace Tolvik.Games.Grade2.JunkYard;

/// <summary>Whole inches, halves and quarters.</summary>
public sealed class GameManager_JunkPlot : PlotGame;

/// <summary>Whole inches only.</summary>
public sealed class GameManager_JunkPlot2 : PlotGame;

/// <summary>Halves, quarters and eighths.</summary>
public sealed class GameManager_JunkPlot3 : PlotGame;
