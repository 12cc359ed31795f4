using System.Collections.Concurrent;

namespace Tolvik.Engine;

/// <summary>
/// Brings results from other threads back to the game's thread, at a frame's start. In tests an answer arrives a fixed
/// number of frames after it was asked for, in the order asked, so two runs are the same however fast the machine is.
/// </summary>
internal sealed class Inbox(int framesPerAnswer)
{
    private sealed record Asked(Task Work, Action Answer, int Due);

    private readonly ConcurrentQueue<Action> calls = new();
    private readonly List<Asked> waiting = [];

    /// <summary>From any thread: run this at the next frame's start.</summary>
    public void Post(Action call) => calls.Enqueue(call);

    /// <summary>From the game's thread: run the answer once the work is done.</summary>
    public void Await(Task work, Action answer) =>
        waiting.Add(new(work, answer, RunningGame.Current.Ticks.Frame + framesPerAnswer));

    public void HandOver()
    {
        // Calls that are posted now, by these calls, wait for the next frame.
        for (var left = calls.Count; left > 0 && calls.TryDequeue(out var call); left--)
            Lifecycle.Safely(call);
        var frame = RunningGame.Current.Ticks.Frame;
        for (var i = 0; i < waiting.Count; i++)
        {
            var asked = waiting[i];
            if (framesPerAnswer > 0)
            {
                if (frame < asked.Due)
                    return;
                // In tests the game's time stands still until the answer is there.
                ((IAsyncResult)asked.Work).AsyncWaitHandle.WaitOne();
            }
            else if (!asked.Work.IsCompleted)
                continue;
            waiting.RemoveAt(i--);
            Lifecycle.Safely(asked.Answer);
        }
    }
}

/// <summary>Work that runs beside the game, such as a request or a load.</summary>
public static class Beside
{
    /// <summary>Runs work on another thread and hands its result, or what went wrong, back at a frame's start.</summary>
    public static void Run<T>(Func<Task<T>> work, Action<T?, Exception?> answer)
    {
        var task = Task.Run(work);
        RunningGame.Current.Inbox.Await(task, () =>
        {
            if (task.IsCompletedSuccessfully)
                answer(task.GetAwaiter().GetResult(), null);
            else
                answer(default, task.Exception?.InnerException ?? new OperationCanceledException());
        });
    }
}
