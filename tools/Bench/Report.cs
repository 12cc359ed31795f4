namespace Tolvik.Bench;

internal static class Report
{
    public static void Line(string what, double value, string unit, double goal) =>
        Console.WriteLine($"{what,-34}{value,9:0.###} {unit,-14} goal: under {goal:0.###}{(value < goal ? "" : "   MISSED")}");

    public static double Median(IEnumerable<double> values)
    {
        var sorted = values.Order().ToArray();
        return sorted[sorted.Length / 2];
    }
}
