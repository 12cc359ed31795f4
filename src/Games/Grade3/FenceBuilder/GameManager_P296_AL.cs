namespace Tolvik.Games.Grade3.FenceBuilder;

/// <summary>The adaptive build.</summary>
public sealed class GameManager_P296_AL : FenceGame
{
    protected override string AnswerText => string.Join(", ", new[]
    {
        Order.Area is null ? null : $"Area: {Field.Area}",
        Order.Perimeter is null ? null : $"Perimeter: {Field.Perimeter}",
    }.OfType<string>());
}
