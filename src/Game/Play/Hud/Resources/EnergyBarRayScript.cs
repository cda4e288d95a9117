using Quellmarch.Engine.Interface;
using Quellmarch.Presentation;

namespace Quellmarch.Hud;

/// <summary>Shoots rays of light from random places of the energy bar.</summary>
public sealed class EnergyBarRayScript : Component
{
    [Plays("EnergyBarRay", "None")] public List<StateAnimator> barRayList = [];

    /// <summary>Called by the bar's glow.</summary>
    public void TryToRay()
    {
        var ray = barRayList[Rng.Range(0, barRayList.Count)];
        ray.Object.SetActive(true);
        ray.Play("EnergyBarRay", 0);
    }
}
