using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Settings;

namespace Quellmarch.Stages;

/// <summary>
/// A plant that charges in three steps, and shows a spore for each. When someone breaks it, it explodes and hurts everything around it. It
/// then grows again. Shortly after its own explosion, its neighbors explode too.
/// </summary>
public sealed partial class BorealisExplosivePlant : Component, IConfigurationReceiver
{
    /// <summary>The number of steps after 0, which means exploded.</summary>
    public const int MAX_STATES = 3;

    private const int NotScheduled = -1;

    public BorealisExplosivePlantModel model = null!;

    /// <summary>The damage for each step.</summary>
    public Damage?[] damages = new Damage?[MAX_STATES];

    /// <summary>The players whose units are hurt, from its owner's point of view.</summary>
    public PlayerAllianceType targetAlliances = PlayerAllianceType.Ally | PlayerAllianceType.Enemy;
    public int initialState;

    /// <summary>Seconds until it explodes after a neighbor.</summary>
    public float chainExplosionDelay = 0.15f;

    [Setting("mutateCooldown")] private readonly Accumulator _rechargeCooldown = new() { total = 1 };
    private readonly List<string> targetPlayers = [];
    private TargetableBehaviour _targetable = null!;
    [Setting("mutateCooldownRandom")] private float _desyncTime;
    private int _state, _delayedExplosionTweenId = NotScheduled;
    private bool _delayedExplosion;

    public int CurrentState => _state;

    /// <summary>The radius of an explosion at the current step.</summary>
    public float CurrentRange => _state > 0 ? damages[_state - 1]!.areaDamageRange : 0;

    public void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        ConfigurationUtils.ConfigureDamage(configuration, damages[0] ??= new Damage(), null, "damage1");
        ConfigurationUtils.ConfigureDamage(configuration, damages[1] ??= new Damage(), null, "damage2");
        ConfigurationUtils.ConfigureDamage(configuration, damages[2] ??= new Damage(), null, "damage3");
    }

    public void ChangeState(int state)
    {
        _state = state;
        var charged = state > 0;
        if (_targetable.CanBeTarget != charged) _targetable.SetSelectable(charged);
        _targetable.CanBeTarget = charged;
        _targetable.health!.SetInvulnerable(!charged);
        if (!charged) (_delayedExplosion, _delayedExplosionTweenId) = (false, NotScheduled);
        model.ChangeState(this);
        _rechargeCooldown.Reset();
        if (_desyncTime > 0) _rechargeCooldown.current += Rng.Range(-_desyncTime, _desyncTime);
    }

    public void Explode()
    {
        if (_state > 0)
        {
            PlayersManager.CollectPlayers(_targetable.player, targetAlliances, targetPlayers);
            Utils.DoDamage(Object, _targetable.GetTargetPoint3d(), new DamageParameter { damage = damages[_state - 1]!, targetPlayers = targetPlayers });
            model.Explode(this);
            EndOrders();
        }
        ChangeState(0);
    }

    /// <summary>Several neighbors can hit the plant while its own explosion is still delayed.</summary>
    public void OnDeath(HealthBehaviour dead)
    {
        if (_delayedExplosionTweenId != NotScheduled) return;
        if (!_delayedExplosion)
        {
            Explode();
            return;
        }
        _delayedExplosionTweenId = Work.Call(this, chainExplosionDelay, Explode);
        _delayedExplosion = false;
    }

    protected override void OnStart()
    {
        _targetable = GetInChildren<TargetableBehaviour>()!;
        _targetable.health!.EventDeath.Add(OnDeath);
        _targetable.health.EventDamageReceived.Add(OnDamageReceived);
        ChangeState(initialState);
    }

    protected override void OnPhysicsStep()
    {
        if (_state == MAX_STATES || _delayedExplosionTweenId != NotScheduled) return;
        _rechargeCooldown.Increase(Time.Delta);
        if (!_rechargeCooldown.IsFull()) return;
        if (_state == 0) _targetable.health!.SetToMax();
        ChangeState(_state + 1);
    }

    /// <summary>When it has grown again, it charges for the next enemies.</summary>
    private void EndOrders()
    {
        if (UniqueGameObjects.GetWorld() is not { } world) return;
        foreach (var squad in world.GetSquads())
            if (squad.Order.Target == _targetable) squad.Order.Target = null;
    }

    private void OnDamageReceived(HealthBehaviour health, DamageData damage)
    {
        if (damage.Source is { } source && source.Get<BorealisExplosivePlant>() != null) _delayedExplosion = true;
    }
}
