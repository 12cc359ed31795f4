using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>Who sleeps between two electrodes until the right spark wakes him.</summary>
public sealed class Sleeper : Behaviour
{
    public const string Asleep = "Asleep", Sparked = "Sparked", Awake = "Awake", Dark = "Dark";

    public Animator body;

    /// <summary>Rise while he sleeps.</summary>
    public SceneObject dreams;
    public ParticleSystem stars;

    public void Sleep() => Turn(Asleep);

    public void Spark()
    {
        const float secondClap = 0.5f;
        Turn(Sparked);
        Feel.Hear("buzz");
        After(secondClap, () => Feel.Hear("power-up"));
    }

    public void Wake()
    {
        Turn(Awake);
        stars.Object.Replay();
        Feel.Hear("magic");
    }

    public void Fail()
    {
        Turn(Dark);
        Feel.Hear("power-down");
    }

    private void Turn(string state)
    {
        dreams.Active = state is Asleep or Dark;
        body.Play(state, 0);
    }
}
