using Quellmarch.Battlefield;
using Quellmarch.Engine;

namespace Quellmarch.Combat;

/// <summary>What a projectile carries: the damage, in whose name and against whom. Launchers fill it before each shot.</summary>
public class ProjectileDamageScript : Component
{
    public Damage damage = new();

    private readonly List<string> targetPlayers = [];
    private PlayerFlags targetPlayerFlags;

    /// <summary>Who is to blame; null means the projectile itself.</summary>
    [NotAuthored] public SceneObject? damageSource;

    public Damage Damage => damage;

    public SceneObject? DamageSource { get => damageSource; set => damageSource = value; }

    public PlayerFlags TargetPlayerFlags
    {
        get => targetPlayerFlags;
        set
        {
            targetPlayerFlags = value;
            targetPlayers.Clear();
            Players.CollectPlayers(value, targetPlayers);
        }
    }

    public List<string> TargetPlayers => targetPlayers;

    /// <summary>The damage is copied, and scaled by the modifier; without one, that of the last shot stays.</summary>
    public void Configure(SceneObject? damageSource, Damage? damage, List<string> targetPlayers, DamageModifierBehaviour? damageModifier)
    {
        this.damageSource = damageSource;
        if (damage != null) this.damage.SetDamage(damage);
        if (targetPlayers != this.targetPlayers)
        {
            this.targetPlayers.Clear();
            this.targetPlayers.AddRange(targetPlayers);
        }
        targetPlayerFlags = Players.GetPlayerFlags(this.targetPlayers);
        if (damageModifier == null) return;
        this.damage.minDamage = damageModifier.ApplyDamage(this.damage.minDamage);
        this.damage.maxDamage = damageModifier.ApplyDamage(this.damage.maxDamage);
    }

    /// <summary>Takes over the load of another projectile.</summary>
    public void Configure(ProjectileDamageScript other) => Configure(other.damageSource, other.damage, other.targetPlayers, null);
}
