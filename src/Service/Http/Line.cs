namespace Tolvik.Service.Http;

/// <summary>
/// Long work of so many calls is done at a time, one of each machine. The others stand in line and take neither a thread nor a core
/// from the children who play.
/// </summary>
sealed class Line(int atOnce)
{
    private readonly Places machines = new(1), cores = new(atOnce);

    public async ValueTask<Reply> Do(Call call, Func<Reply> work) =>
        await machines.Take(call.Machine, () => cores.Take("", () => Task.FromResult(work()), call.HungUp), call.HungUp);
}
