using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Settings;

namespace Quellmarch.Bosses;

/// <summary>Hits every soldier on the line from here to the end of a laser, twice a second while it is on.</summary>
public sealed class RaadBossLaserAttackDamageScript : Component, IConfigurationReceiver
{
    /// <summary>Finds units that may be on the line. Content defines how it searches.</summary>
    public CustomAttack attack = new();

    /// <summary>Half the width of the beam.</summary>
    public float attackDistance = 45;

    private readonly Damage damage = new();
    private readonly Accumulator findTargetsCooldown = new() { total = Utils.RATE_FIND_AREADAMAGE_TARGETS_TIME };
    private readonly List<TargetableBehaviour> struck = [];
    private Transform endPosition = null!; // set by the configuration
    private SceneObject attackCenter = null!;
    private bool isActive;

    public void Configure(Transform end)
    {
        endPosition = end;
        attackCenter = new SceneObject("AttackCenter");
        attackCenter.Transform.SetParent(Transform);
        attack.Init(new ClosestTargetSearcher(), attackCenter.Transform);
        attack.searcherParameters.SetTargetPlayerFlags(PlayerFlags.Player0);
        attack.searcherParameters.transform = attackCenter.Transform;
        UpdateAttack();
    }

    public void TurnOn()
    {
        if (isActive) return;
        isActive = true;
        UpdateAttack();
        findTargetsCooldown.Fill();
        attack.ForceCollect();
    }

    public void TurnOff() => isActive = false;

    public void OnConfiguration(Configuration configuration)
    {
        ConfigurationUtils.ConfigureDamage(configuration, damage, attack.searcherParameters);
        attackDistance = configuration.GetFloat("laserWidth", 2 * attackDistance) / 2;
    }

    protected override void OnPhysicsStep()
    {
        if (!isActive) return;
        attack.Update(Time.Delta);
        if (!findTargetsCooldown.IsDue(Time.Delta)) return;
        struck.Clear();
        foreach (var target in attack.Targets)
            if (IsOnLine(target.GetPosition())) struck.Add(target);
        foreach (var target in struck) Utils.DoDirectDamage(Object, target.GetPosition().ToVector3(), new DamageParameter { target = target, damage = damage });
    }

    /// <summary>The range covers the whole line.</summary>
    private void UpdateAttack()
    {
        var (start, end) = (Transform.Position.ToVector2(), endPosition.Position.ToVector2());
        attackCenter.Transform.Place(((start + end) / 2).ToVector3());
        (attack.range.minRange, attack.range.maxRange) = (0, Vector2.Distance(start, end));
    }

    private bool IsOnLine(Vector2 place)
    {
        var (start, end) = (Transform.Position.ToVector2(), endPosition.Position.ToVector2());
        var way = Vector2.Normalize(end - start);
        var along = Vector2.Dot(place - start, way);
        return along >= 0 && along <= Vector2.Distance(start, end)
            && Vector2.DistanceSquared(place, start + way * along) <= attackDistance * attackDistance;
    }
}
