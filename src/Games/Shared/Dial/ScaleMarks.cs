namespace Tolvik.Games.Shared;

public static class ScaleMarks
{
    /// <summary>Every how many marks of a scale get a number so that there are no more than so many: 1, 2, 5, 10, 20 and so on.</summary>
    public static int Every(int marks, int mostNumbers)
    {
        for (var ten = 1; ; ten *= 10)
            foreach (var every in (ReadOnlySpan<int>)[ten, 2 * ten, 5 * ten])
                if ((marks - 1) / every < mostNumbers)
                    return every;
    }
}
