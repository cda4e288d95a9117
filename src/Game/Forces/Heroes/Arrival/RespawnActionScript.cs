using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Heroes;

/// <summary>Brings a fallen hero back to life after some time. He stays out of play until he is deployed again.</summary>
public partial class RespawnActionScript : ActionBehaviour
{
    [Setting("respawnTime?")] private readonly Accumulator cooldown = new() { total = 15 };
    private HealthBehaviour _health = null!;

    public Event<SceneObject> EventRespawned { get; } = new();

    public Accumulator GetCooldown() => cooldown;

    /// <summary>He is back in the next step.</summary>
    public void FillRespawn() => cooldown.Fill();

    /// <summary>The time begins with his death, not when the animation is over.</summary>
    public override void RunPassive()
    {
        if (isActive) cooldown.Increase(Time.Delta);
    }

    public override bool Run()
    {
        if (!isActive) return false;
        if (!cooldown.IsFull()) return true;
        _health.Enabled = true;
        _health.SetToMax();
        StopRunning();
        Get<DisableActionScript>()?.DisableObject();
        EventRespawned.Raise(Object);
        return false;
    }

    protected override void OnCreate()
    {
        _health = Get<HealthBehaviour>()!;
        _health.EventDeath.Add(HandleDeath);
    }

    private void HandleDeath(HealthBehaviour hero)
    {
        cooldown.Deplete();
        hero.Enabled = false;
        Get<TargetableBehaviour>()?.Enabled = false;
        isActive = true;
    }
}
