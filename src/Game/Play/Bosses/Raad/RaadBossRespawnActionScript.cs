using Quellmarch.Heroes;
using Quellmarch.Settings;

namespace Quellmarch.Bosses;

/// <summary>Brings the boss of the Raad back, and gives a warning first. The time starts when he has sunk into the portal.</summary>
public sealed class RaadBossRespawnActionScript : RespawnActionScript, IConfigurationReceiver
{
    private readonly Accumulator _alertCooldown = new() { total = 15 };

    /// <summary>Raised once for each death, with his unit.</summary>
    public Event<SceneObject> EventPreRespawn { get; } = new();

    public new void OnConfiguration(Configuration configuration)
    {
        base.OnConfiguration(configuration);
        _alertCooldown.total = GetCooldown().total - configuration.GetFloat("respawnAlertTime", 0);
        _alertCooldown.Deplete();
    }

    public override void RunPassive() { }

    public override bool Run()
    {
        if (isActive) GetCooldown().Increase(Time.Delta);
        if (!base.Run()) return false;
        if (_alertCooldown.total <= 0 || _alertCooldown.IsFull()) return true;
        _alertCooldown.Increase(Time.Delta);
        if (_alertCooldown.IsFull()) EventPreRespawn.Raise(Object);
        return true;
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        _alertCooldown.Deplete();
    }
}
