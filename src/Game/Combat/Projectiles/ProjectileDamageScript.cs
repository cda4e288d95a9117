using Quellmarch.Army;
using Quellmarch.Engine;

namespace Quellmarch.Combat.Projectiles;

/// <summary>What a projectile carries: the damage, in whose name and against whom.</summary>
public class ProjectileDamageScript : Component
{
    public Damage damage = new();

    private readonly List<string> _targetPlayers = [];
    private PlayerFlags _targetPlayerFlags;

    /// <summary>Who is to blame; null means the projectile itself.</summary>
    [NotAuthored] public SceneObject? damageSource;

    public PlayerFlags TargetPlayerFlags
    {
        get => _targetPlayerFlags;
        set
        {
            _targetPlayerFlags = value;
            _targetPlayers.Clear();
            Players.CollectPlayers(value, _targetPlayers);
        }
    }

    public List<string> TargetPlayers => _targetPlayers;
}
