namespace Tolvik.Bench;

internal static class Report
{
    /// <param name="goal">The most that is promised; null where nothing is.</param>
    public static void Line(string what, double value, string unit, double? goal = null) =>
        Console.WriteLine($"{what,-58}{value,9:0.###} {unit,-12}{(goal is null ? "" : $" goal {goal}")}{(value > goal ? "   MISSED" : "")}".TrimEnd());

    /// <summary>Shows how busy the machine is: if it has much else to do, the other figures say little.</summary>
    public static void Load()
    {
        if (File.Exists("/proc/loadavg"))
            Line("Load of the machine in the last minute", double.Parse(File.ReadAllText("/proc/loadavg").Split(' ')[0]), $"on {Environment.ProcessorCount} cores");
    }

    public static double Median(this IEnumerable<double> values)
    {
        var sorted = values.Order().ToArray();
        return sorted[sorted.Length / 2];
    }
}
