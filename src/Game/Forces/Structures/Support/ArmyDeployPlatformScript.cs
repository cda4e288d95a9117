namespace Quellmarch.Structures;

/// <summary>Reports when squads can be deployed at its structure and when that ends.</summary>
public class ArmyDeployPlatformScript : Component
{
    /// <summary>While this is true, nothing is reported.</summary>
    public bool locked = true;

    private readonly Accumulator checkDeployZoneCooldown = new() { total = 0.1f };
    private UnitDeployerScript? unitDeployer;
    private bool isReady;

    public virtual void TurnOn() { }

    public virtual void TurnOff() { }

    protected override void OnEnable()
    {
        if (unitDeployer == null) unitDeployer = Get<UnitDeployerScript>();
    }

    /// <summary>After it is enabled again, it reports the state again.</summary>
    protected override void OnDisable() => isReady = false;

    protected override void OnPhysicsStep()
    {
        if (locked) return;
        if (!checkDeployZoneCooldown.IsDue(Time.Delta)) return;
        if (unitDeployer!.IsDeployReady() == isReady) return;
        isReady = !isReady;
        if (isReady) TurnOn();
        else TurnOff();
    }
}
