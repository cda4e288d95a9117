using Quellmarch.Engine;
using Quellmarch.Engine.Interface;
using Quellmarch.Squads;

namespace Quellmarch.Hud;

/// <summary>Fills a bar by a player's energy, a little behind it.</summary>
public class EnergyBarEngineUIImageScript : Component
{
    public Image bar = null!;
    public float tweenSpeed = 3;

    private PlayerEnergyScript? energy;

    public void SetEnergy(PlayerEnergyScript energy) => this.energy = energy;

    protected override void OnLateFrame()
    {
        if (energy == null) return;
        var share = Math.Clamp(energy.GetPercentage(), 0, 1); // rewards may fill it beyond its capacity
        bar.SetShare(float.Lerp(bar.GetShare(), share, Math.Min(tweenSpeed * Time.Delta, 1)));
    }
}
