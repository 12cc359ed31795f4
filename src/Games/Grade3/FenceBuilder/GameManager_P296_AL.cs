namespace Tolvik.Games.Grade3.FenceBuilder;

/// <summary>The adaptive build.</summary>
public sealed class GameManager_P296_AL : FenceGame
{
    public GameManager_P296_AL() => feedbackTime = 1.5f;

    protected override string AnswerText => string.Join(", ", new[]
    {
        Order.Area is null ? null : $"Area: {Field.Area}",
        Order.Perimeter is null ? null : $"Perimeter: {Field.Perimeter}",
    }.OfType<string>());
}
