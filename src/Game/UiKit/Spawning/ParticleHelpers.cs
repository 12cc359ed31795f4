using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>Pulls the particles of a system towards its own place, late in their lives.</summary>
public sealed class ParticleAttractor : Behaviour
{
    public ParticleSystem? AffectedParticles;

    /// <summary>
    /// The part of the way to this object that a particle goes in a frame. It depends on the particle's time, from 0
    /// when the pull begins to 1 at its end.
    /// </summary>
    public Func<float, float> curveX = Ease.Linear, curveY = Ease.Linear;

    /// <summary>The part of a particle's life after which the pull begins; at 1 there is none.</summary>
    public float ActivationTreshold = 1;

    private float m_fCursorMultiplier = 1;

    protected override void OnCreated() => Setup();

    /// <summary>Call it again after changing the threshold.</summary>
    public void Setup() => m_fCursorMultiplier = 1 / (1 - ActivationTreshold);

    protected override void LateUpdate()
    {
        if (!AffectedParticles.Exists() || ActivationTreshold >= 1)
            return;
        var place = AffectedParticles.Object.ToLocal(Object.Position);
        var m_vParticlesTarget = new Vector2(place.X, place.Y);
        foreach (ref var particle in AffectedParticles.Particles)
        {
            var m_fCursor = (particle.Part - ActivationTreshold) * m_fCursorMultiplier;
            if (m_fCursor >= 0)
                particle.Position += (m_vParticlesTarget - particle.Position) * Vector2.Clamp(new(curveX(m_fCursor), curveY(m_fCursor)), Vector2.Zero, Vector2.One);
        }
    }
}

/// <summary>Shows its object anew once at the start, so that its effect begins with the scene.</summary>
public sealed class ParticleCameraScript : Behaviour
{
    protected override void Start()
    {
        Object.Hide();
        Object.Show();
    }
}

/// <summary>Gives an effect its place from back to front.</summary>
public sealed class ParticleSortingLayerFix : Behaviour
{
    public int sortLayer = 5;
    public string layerName = "ForeGround";

    protected override void Start()
    {
        if (Object.Find<ParticleSystem>() is { } system)
            system.Depth = VFXSorter.DepthOf(layerName, sortLayer);
    }
}

/// <summary>Gives all effects on and below its object one place from back to front.</summary>
public sealed class VFXSorter : Behaviour
{
    public int sortingOrder;
    public string sortingLayer = "Default";

    protected override void OnCreated()
    {
        foreach (var system in Object.AllInChildren<ParticleSystem>(hiddenToo: true))
            system.Depth = DepthOf(sortingLayer, sortingOrder);
    }

    /// <summary>Any named layer lies in front of the default one.</summary>
    internal static int DepthOf(string layer, int order) => order + (layer == "Default" ? 0 : 1000);
}
