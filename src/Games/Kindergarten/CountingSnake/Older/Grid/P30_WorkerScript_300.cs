using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.CountingSnake;

/// <summary>The three faces of somebody who works in the garden, for a scene's controls and animations to switch.</summary>
public sealed class P30_WorkerScript_300 : Behaviour
{
    public SceneObject normalWorkerObject, shockedWorkerObject, happyWorkerObject;

    public void OffAllWorkerStates() => normalWorkerObject.Active = shockedWorkerObject.Active = happyWorkerObject.Active = false;

    public void OnNormalWorker()
    {
        OffAllWorkerStates();
        normalWorkerObject.Show();
    }

    public void OnShockedWorker() => (shockedWorkerObject.Active, normalWorkerObject.Active) = (true, false);

    public void OnHappyWorker() => (happyWorkerObject.Active, normalWorkerObject.Active) = (true, false);
}
