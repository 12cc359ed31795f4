namespace Tolvik.Games.Grade3.TrainCarriages;

/// <summary>The first adaptive build. Its panel with the right answer leaves by itself.</summary>
public sealed class GameManager_P208_AL : OlderCarriageGame
{
    protected override int LayoutLevel => useDummyData ? 5 : CurrentLevel;
}
