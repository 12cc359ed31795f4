using Tolvik.Engine;

namespace Tolvik.Games.Grade4.LightTheCity;

/// <summary>Houses that have no light, and the coils that give it to them when the circuit is right.</summary>
public sealed class City : Behaviour
{
    private const float ChargingTime = 0.5f, LightingTime = 1, FailingTime = 0.2f;

    public SceneObject buildingLightParent, normalTeslaCoilsParent, brokenTeslaCoilsParent;
    public Sprite electricSpriteObject;
    public SceneObject[] breakDownParticleObjectArray = [];

    public void Darken()
    {
        buildingLightParent.FadeTo(0, 0);
        electricSpriteObject.Object.Hide();
        ShowCoils(areWhole: true);
    }

    public void Charge()
    {
        electricSpriteObject.Alpha = 0;
        electricSpriteObject.Object.Show();
        electricSpriteObject.Object.FadeTo(1, ChargingTime, Ease.BounceIn);
    }

    public void LightUp() => buildingLightParent.FadeTo(1, LightingTime);

    public void FadeCurrent()
    {
        foreach (var particles in breakDownParticleObjectArray)
            particles.Replay();
        electricSpriteObject.Object.FadeTo(0, FailingTime, Ease.BounceOut);
    }

    public void BreakCoils() => ShowCoils(areWhole: false);

    private void ShowCoils(bool areWhole) => (normalTeslaCoilsParent.Active, brokenTeslaCoilsParent.Active) = (areWhole, !areWhole);
}
