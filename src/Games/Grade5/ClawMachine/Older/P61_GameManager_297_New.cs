using Tolvik.Engine;

namespace Tolvik.Games.Grade5.ClawMachine;

/// <summary>In five questions. After a broken robot the right shapes ride in again.</summary>
public sealed class P61_GameManager_297_New : ClawGame
{
    protected override (float Claw, float Belt) Times => (0.3f, 1);

    protected override IEnumerator<Wait> RunSolution()
    {
        StartRoutine(RunShowCorrectOptionAnimation());
        yield return 5;
    }
}
