namespace Tolvik.Engine;

/// <summary>A list that is dragged inside its window.</summary>
public sealed class ScrollView : Behaviour;
