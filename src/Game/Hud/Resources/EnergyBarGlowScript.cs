using Quellmarch.Engine;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

/// <summary>Keeps the light on the energy bar as long as the bar.</summary>
public class EnergyBarGlowScript : Component
{
    public Image realBar = null!;
    public Image bar = null!;

    protected override void OnLateFrame() => bar.SetShare(realBar.GetShare());
}
