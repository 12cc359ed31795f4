namespace Tolvik.Service.Http;

/// <summary>
/// So many calls of one kind are answered at a time, and so many of each caller. The others stand in line and take neither a thread
/// nor a core from the children who play. Each machine has a line of its own: one that calls for many players keeps no other waiting.
/// </summary>
sealed class Line(int ofEach, int atOnce)
{
    private readonly Places callers = new(ofEach), machines = new(atOnce), cores = new(atOnce);

    /// <param name="player">Where it is known, so that a school behind one address isn't one caller. Otherwise the machine counts.</param>
    public Task<T> Do<T>(Call call, Func<T> work, string? player = null) =>
        callers.Take(player ?? call.Machine, () => machines.Take(call.Machine, () => cores.Take("",
            () => Task.FromResult(work()), call.HungUp), call.HungUp), call.HungUp);
}
