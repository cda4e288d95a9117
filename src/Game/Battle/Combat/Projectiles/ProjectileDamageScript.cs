using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

/// <summary>The damage of a projectile, its source and its targets. Launchers set them for each shot.</summary>
public class ProjectileDamageScript : Component
{
    public Damage damage = new();

    private readonly List<string> targetPlayers = [];
    private PlayerFlags targetPlayerFlags;

    /// <summary>The attacker; null means the projectile itself.</summary>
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

    /// <summary>Copies the damage and scales it with the modifier. Without a damage, that of the last shot is kept.</summary>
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
        if (damageModifier != null) damageModifier.ApplyTo(this.damage);
    }

    /// <summary>Copies the settings of a different projectile.</summary>
    public void Configure(ProjectileDamageScript other) => Configure(other.damageSource, other.damage, other.targetPlayers, null);
}
