using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

/// <summary>Keeps the glow on the energy bar as long as the bar itself.</summary>
public sealed class EnergyBarGlowScript : Component
{
    public Image realBar = null!;
    public Image bar = null!;

    protected override void OnLateFrame() => bar.SetShare(realBar.GetShare());
}
