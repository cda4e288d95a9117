using Quellmarch.Battlefield;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

/// <summary>Shows a player's energy as a bar. It follows the energy with a short delay.</summary>
public sealed class EnergyBarEngineUIImageScript : Component
{
    public Image bar = null!;
    public float tweenSpeed = 3;

    private PlayerEnergyScript? energy;

    public void SetEnergy(PlayerEnergyScript energy) => this.energy = energy;

    protected override void OnLateFrame()
    {
        if (energy == null) return;
        var share = Math.Clamp(energy.GetPercentage(), 0, 1); // rewards can exceed the maximum
        bar.SetShare(float.Lerp(bar.GetShare(), share, Math.Min(tweenSpeed * Time.Delta, 1)));
    }
}
