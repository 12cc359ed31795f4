namespace Tolvik.Games.Kindergarten.HighFive;

/// <summary>What the two characters of a planet differ in, and how it is asked for.</summary>
/// <param name="More">Asks for the greater one.</param>
/// <param name="Intro">The clip that greets the child.</param>
public sealed record Measure(string PlanetId, string More, string Less, string Intro)
{
    public static readonly Measure
        Height = new("281", "High five the taller zivorero", "High five the shorter zivorero", "WelcomeToClassWhoIsTaller"),
        Size = new("291", "High five the bigger alien", "High five the smaller alien", "WelcomeToTheZooSeeCreaturesThatAreBigAndSmall"),
        Length = new("292", "High five the longer animal", "High five the shorter animal",
            "WelcomeToTheZooSeeCreaturesThatAreShortAndLong"),
        Weight = new("293", "High five the zivorero who has the heavier bag", "High five the zivorero who has the lighter bag",
            "WelcomeToTheGymLetsSeeHowMuchYouWeight"),
        Juice = new("294", "High five the zivorero who has more juice", "High five the zivorero who has less juice",
            "WelcomeToClassWhoGotMoreJuice");

    public static Measure Of(string planetId) => new[] { Height, Size, Length, Weight, Juice }.Single(each => each.PlanetId == planetId);

    public static bool IsRight(ResponseQuestion_HighFive question, int side) => question.answer == $"{side}";

    /// <summary>Any other text counts as asking for the lesser one.</summary>
    public bool AsksForMore(ResponseQuestion_HighFive question) => question.question == More;

    /// <summary>Who has more of it, so that the one whom the answer names is the one asked for.</summary>
    public int Greater(ResponseQuestion_HighFive question) => AsksForMore(question) == (question.answer == "0") ? 0 : 1;

    public ResponseQuestion_HighFive Ask(bool forMore, int side) => new() { question = forMore ? More : Less, answer = $"{side}" };

    public ResponseQuestion_HighFive AskAny(Random random) => Ask(random.Next(2) == 0, random.Next(2));
}
