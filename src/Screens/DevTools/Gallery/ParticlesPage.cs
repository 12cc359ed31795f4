using Tolvik.Engine;

namespace Tolvik.Screens.DevTools.Gallery;

/// <summary>Each effect is one call. Showing its object lets it fly; hiding and showing it does so again.</summary>
[Template("Gallery/Particles")]
sealed class ParticlesPage : GalleryPage
{
    protected override void Build()
    {
        Page(Backdrops.Space(7), "Particles", "What is in the box?");
        Image("box", "gift", 0, 130, 330).Animated().State("Idle", clip => clip.Hover()).Loop();
        var show = Part<Fireworks>("show", 0, 250);
        using (Inside(show))
            show.effects =
            [
                Part<ParticleSystem>("Confetti").Confetti(), Part<ParticleSystem>("Stars").StarBurst(), Part<ParticleSystem>("Coins").Coins(),
                Part<ParticleSystem>("Smoke").Smoke(), Part<ParticleSystem>("Sparkle").Sparkle(500, 500), Part<ParticleSystem>("Bubbles").Bubbles(500),
                Part<ParticleSystem>("Hearts").Hearts(400), Part<ParticleSystem>("Flame", 0, -280).Flame(),
            ];
        for (var i = 0; i < show.effects.Length; i++)
        {
            var effect = show.effects[i];
            effect.Object.Active = effect.Name == "Sparkle";
            Button(effect.Name, (i % 4 - 1.5f) * 255, -330 - i / 4 * 200, Look.Tile(i), effect.Name, 240, 180).Calls(() => show.Play(effect));
        }
    }
}

sealed class Fireworks : Behaviour
{
    public ParticleSystem[] effects;

    public void Play(ParticleSystem wanted)
    {
        foreach (var effect in effects)
            if (effect.Loops && effect != wanted)
                effect.Object.Hide();
        // A stream is switched on and off, a burst begins anew.
        var isStream = wanted.Loops && wanted.Object.Active;
        wanted.Object.Hide();
        wanted.Object.Active = !isStream;
    }
}
