using Quellmarch.Engine.Content;

namespace Quellmarch.Hud;

/// <summary>Connects the energy bar on the same object to the main player's energy.</summary>
[Requires(typeof(EnergyBarEngineUIImageScript))]
public sealed class EnergyBarMainPlayerScript : Component
{
    protected override void OnStart()
    {
        if (UniqueGameObjects.GetMainPlayerEnergy() is { } energy) Get<EnergyBarEngineUIImageScript>()!.SetEnergy(energy);
    }
}
