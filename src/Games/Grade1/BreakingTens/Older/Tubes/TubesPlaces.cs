using System.Numerics;

namespace Tolvik.Games.Grade1.BreakingTens;

/// <summary>Where the moving parts of the laboratory stand, for the scene that places them and the game that moves them.</summary>
static class TubesPlaces
{
    /// <summary>The two panels with the tubes: at rest, after a knock, where they come from and where they go.</summary>
    public const int PanelX = 43, PanelY = -85, KnockedY = -71, EntranceY = 970, ExitY = 1200;

    /// <summary>The answer's panel, in sight and away.</summary>
    public const int AnswerX = -303, AnswerY = -1175, AnswerAwayY = -2015;

    /// <summary>On their panels: the middles of the tubes, and their floors.</summary>
    public const int LeftX = -296, RightX = 182, FloorY = 34;

    /// <summary>Where the cells of tubes that begin full fall from.</summary>
    public const int LeftFallX = -237, RightFallX = 227, FallY = 1300;

    /// <summary>The scientist stands on the floor until the answer needs the room, and then, smaller, beside the equation.</summary>
    public static readonly Vector2 OnFloor = new(0, -760), InCorner = new(440, 590);
    public const float CornerScale = 0.46f;

    public static readonly Floor LeftShut = new(LeftX, FloorY), LeftOpen = new(-478, -210, Angle: -80, Length: 0.3f);
    public static readonly Floor RightShut = new(RightX, FloorY), RightOpen = new(384, -230, Angle: 80, Length: 0.4f);

    public readonly record struct Floor(float X, float Y, float Angle = 0, float Length = 1);
}
