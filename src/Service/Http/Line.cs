namespace Tolvik.Service.Http;

/// <summary>
/// So many calls of one kind are answered at a time, and so many of each machine. The others stand in line and take neither a thread
/// nor a core from the children who play.
/// </summary>
sealed class Line(int ofEach, int atOnce)
{
    private readonly Places machines = new(ofEach), cores = new(atOnce);

    public Task<T> Do<T>(Call call, Func<T> work) =>
        machines.Take(call.Machine, () => cores.Take("", () => Task.FromResult(work()), call.HungUp), call.HungUp);
}
