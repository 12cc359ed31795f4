using Tolvik.Engine;

namespace Tolvik.Games.Grade3.TrainCarriages;

/// <summary>Where the people stand. A few are shown larger than many.</summary>
public sealed class Platform : Behaviour
{
    private const float Width = 1020, Height = 672, LargestScale = 1.8f;

    /// <summary>One of each kind.</summary>
    public Passenger[] templates = [];

    /// <summary>All people of this question, column by column.</summary>
    [NotCopied] public List<Passenger> People { get; private set; } = [];

    public IEnumerable<Passenger> Waiting => People.Where(person => person.IsOnPlatform);

    /// <summary>Replaces the people of the last question. The new ones are still on their bus.</summary>
    /// <param name="countsUp">The first row is the lowest one.</param>
    public void Expect(Crowd crowd, bool countsUp, Random random)
    {
        foreach (var person in People)
            person.Object.Destroy();
        var scale = Math.Min(LargestScale, Math.Min(Width / (Passenger.Width * crowd.Columns), Height / (Passenger.Height * crowd.Rows)));
        Object.LocalScale = new(scale, scale, 1);
        var people = new Dictionary<(int, int), Passenger>();
        // Who stands further down stands in front.
        foreach (var (column, row) in crowd.Spots.OrderBy(spot => countsUp ? -spot.Row : spot.Row))
        {
            var person = templates[random.Next(templates.Length)].Object.Copy(Object).Get<Passenger>();
            person.StandAt(new(
                Passenger.Width * (column - (crowd.Columns - 1) / 2f),
                Passenger.Height * (row - (crowd.Rows - 1) / 2f) * (countsUp ? 1 : -1), 0));
            people[(column, row)] = person;
        }
        People = [.. crowd.Spots.Select(spot => people[spot])];
    }
}
