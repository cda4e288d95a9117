using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;

namespace Quellmarch.Hud;

/// <summary>Gives the energy bar beside it the main player's energy.</summary>
[Requires(typeof(EnergyBarEngineUIImageScript))]
public class EnergyBarMainPlayerScript : Component
{
    protected override void OnStart()
    {
        if (UniqueGameObjects.GetMainPlayerEnergy() is { } energy) Get<EnergyBarEngineUIImageScript>()!.SetEnergy(energy);
    }
}
