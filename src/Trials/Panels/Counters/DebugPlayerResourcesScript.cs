using Quellmarch.Battlefield;

namespace Quellmarch.Developer;

/// <summary>A player's energy and its maximum.</summary>
internal sealed class DebugPlayerResourcesScript : DebugPlayerText
{
    protected override object[] GetValues() =>
        Player!.Get<PlayerEnergyScript>() is { } energy ? [energy.GetCurrentEnergy(), energy.GetTotalEnergy()] : [0, 0];
}
