using Quellmarch.Engine;
using Quellmarch.Hud;

namespace Quellmarch.Developer;

/// <summary>Energy that comes by itself.</summary>
internal sealed class TrialPurse : Component, PlayerResources
{
    public float energy = 60;
    public float mostEnergy = 170;

    /// <summary>A second.</summary>
    public float income = 4;

    public int freePoints = 6;
    public int allPoints = 12;

    public float CurrentEnergy => energy;
    public float TotalEnergy => mostEnergy;
    public int CurrentCommandPoints => freePoints;
    public int TotalCommandPoints => allPoints;

    /// <summary>A negative price gives some back.</summary>
    public void Pay(float price) => energy = Math.Clamp(energy - price, 0, mostEnergy);

    protected override void OnPhysicsStep() => Pay(-income * Time.Delta);
}
