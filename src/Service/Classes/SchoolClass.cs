using Tolvik.Service.Http;

namespace Tolvik.Service.Classes;

/// <summary>A class as its teacher wrote it down. All codes are in capitals.</summary>
sealed record SchoolClass(string Code, string Name, Playlist[] Playlists, Quiz[] Quizzes, ClassTest[] Tests);

sealed record Playlist(int Id, string Name, DateTimeOffset Due, string[] Planets, bool IsCancelled)
{
    public const string Active = "active", Expired = "expired", Cancelled = "cancelled";

    /// <summary>What a child is told of once. With more time it is another end.</summary>
    public string Ending => IsCancelled ? Cancelled : Due.Sent();

    public string StatusAt(DateTimeOffset now) => IsCancelled ? Cancelled : now >= Due ? Expired : Active;
}

sealed record Quiz(int Id, string Code, string Title, string Note, int Planet, int Level, DateTimeOffset Start, DateTimeOffset End);

/// <summary>The same questions are asked twice: before a topic, and from <paramref name="PostFrom"/> on.</summary>
sealed record ClassTest(int Id, string Grade, string Topic, DateTimeOffset PostFrom, TestQuestion[] Questions);

/// <param name="Picture">A picture's name, a second line of text, or empty.</param>
/// <param name="Choices">Four texts or names of pictures, the right one first.</param>
sealed record TestQuestion(string Text, string Picture, string[] Choices);
