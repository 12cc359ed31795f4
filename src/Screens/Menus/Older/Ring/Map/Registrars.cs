using Tolvik.Engine;

namespace Tolvik.Screens.Menus.Older.Ring;

/// <summary>Stands somewhere in the scene and tells the hub where.</summary>
public abstract class Registrar : RingPiece
{
    protected sealed override void OnCreated()
    {
        base.OnCreated();
        Register();
    }

    protected abstract void Register();
}

public sealed class PlanetHeaderLabelSelfReg : Registrar
{
    protected override void Register() => objr.planetHeaderLabel = Object.Get<Label>();
}

public sealed class PlanetDescLabelSelfReg : Registrar
{
    protected override void Register() => objr.planetDescLabel = Object.Get<Label>();
}

public sealed class SelfRegistrar : Registrar
{
    protected override void Register() => objr.systemNameLabel = Object;
}

public sealed class MainUIRootReg : Registrar
{
    protected override void Register() => objr.mainUIRoot = Object;
}

public sealed class SelfRegisterBG : Registrar
{
    protected override void Register() => objr.backgroundT = Object;
}

public sealed class SignUpPanelReg : Registrar
{
    protected override void Register()
    {
        objr.signUpPanel = Object;
        Object.Hide();
    }
}
