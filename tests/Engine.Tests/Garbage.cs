namespace Tolvik.Engine.Tests;

internal static class Garbage
{
    /// <summary>The runtime itself takes memory when it compiles code anew, at any time. So one round without any is enough.</summary>
    public static void IsNotLeftBy(Action work)
    {
        for (var round = 0; ; round++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            work();
            var allocated = GC.GetAllocatedBytesForCurrentThread() - before;
            if (allocated == 0)
                return;
            Assert.True(round < 5, $"{allocated} bytes");
        }
    }
}
