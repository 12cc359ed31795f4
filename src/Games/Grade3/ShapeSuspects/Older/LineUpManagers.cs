namespace Tolvik.Games.Grade3.ShapeSuspects;

/// <summary>Shape families in five questions.</summary>
public sealed class P51_GameManger_257_Reskin : LineUpGame
{
    protected override float GatheringTime => 0.3f;
}

/// <summary>Properties of shapes in five questions.</summary>
public sealed class P51_GameManager_304 : LineUpGame;
