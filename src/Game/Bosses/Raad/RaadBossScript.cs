using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Hud;
using Quellmarch.Settings;

namespace Quellmarch.Bosses;

/// <summary>
/// The boss of the Raad at one of his places. While he is dead his portal stands open, and he comes back after his time unless somebody
/// has gone through it.
/// </summary>
public sealed class RaadBossScript : Component, IConfigurationReceiver
{
    public RaadBossModel model = null!;

    /// <summary>Lets the Rarozira into the portal: on while he is dead.</summary>
    public SceneObject portalRaroziraRegion = null!;

    /// <summary>Keeps everybody out of it: on while he lives.</summary>
    public SceneObject portalNavObstacle = null!;

    private readonly List<RaadBossSpecialAttackScript> specialAttacks = [];
    private RaadBossPowersActionBehaviour powersAction = null!; // these from its creation on
    private TargetableBehaviour targetable = null!;
    private DisableActionScript disableAction = null!;
    private BossFightView? bossFightView;
    private bool isOnPosition, isDead, respawnDisabled;

    public Event EventBossDeath { get; } = new();

    /// <summary>He will be back soon.</summary>
    public Event EventBossPreRespawn { get; } = new();

    public Event EventBossRespawn { get; } = new();

    /// <summary>It shows his health, and what he wins back of it.</summary>
    public void SetFightView(BossFightView? view)
    {
        bossFightView = view;
        Get<RaadBossTotalRageSpecialAttackScript>()?.SetFightView(view as RaadBossFightView);
    }

    public void OnConfiguration(Configuration configuration)
    {
        if (configuration.HasValue("delayAfterAttacks")) model.Configure(configuration.GetFloat("delayAfterAttacks"));
    }

    /// <summary>He rises, and does nothing yet.</summary>
    public void Spawn(int portal)
    {
        Object.SetActive(true);
        (isOnPosition, respawnDisabled) = (true, false);
        disableAction.DisableObject();
        model.Spawn(() => UpdateRaroziraGateState(dead: false));
    }

    /// <summary>The fight begins.</summary>
    public void Activate()
    {
        disableAction.EnableObject();
        foreach (var attack in specialAttacks) attack.Init();
        powersAction.OnBossStart();
    }

    /// <summary>The next death here is his last one.</summary>
    public void DisableRespawn() => respawnDisabled = true;

    /// <summary>He leaves this place for good.</summary>
    public void DestroyBoss()
    {
        Object.SetActive(false);
        powersAction.OnBossDestroyed();
        isOnPosition = false;
        foreach (var attack in specialAttacks) attack.DestroySpecialAttack();
        UpdateRaroziraGateState(dead: true);
        if (!isDead) model.Death(null);
    }

    public void PlayDeathAnimation() => model.PlayFinalDeath();

    protected override void OnCreate()
    {
        powersAction = Get<RaadBossPowersActionBehaviour>()!;
        disableAction = Get<DisableActionScript>()!;
        targetable = Get<TargetableBehaviour>()!;
        Object.GetAll(specialAttacks);
        var respawn = Get<RaadBossRespawnActionScript>()!;
        respawn.EventRespawned.Add(_ => HandleRespawned());
        respawn.EventPreRespawn.Add(_ => EventBossPreRespawn.Raise());
        Get<HealthBehaviour>()!.EventDeath.Add(_ => HandleDeath());
    }

    /// <summary>His turn comes later. Until then only his view has seen to it that he isn't seen.</summary>
    protected override void OnStart()
    {
        if (!isOnPosition) Object.SetActive(false);
    }

    protected override void OnPhysicsStep()
    {
        if (isOnPosition && bossFightView != null) bossFightView.SetCurrentHealth(targetable.health!.GetFactor());
    }

    private void HandleDeath()
    {
        if (!Object.ActiveInScene) return;
        EnableTargetable(false);
        powersAction.OnBossDeath();
        UpdateRaroziraGateState(dead: true);
        EventBossDeath.Raise();
        isDead = true;
    }

    private void HandleRespawned()
    {
        if (respawnDisabled) return;
        UpdateRaroziraGateState(dead: false);
        model.Respawn(OnRisen);
        EventBossRespawn.Raise();
        isDead = false;
    }

    private void OnRisen()
    {
        powersAction.Activate();
        disableAction.EnableObject();
        EnableTargetable(true);
        targetable.SetSelectable(); // his death had forbidden it
    }

    private void EnableTargetable(bool enabled)
    {
        targetable.Enabled = targetable.CanBeTarget = enabled;
        targetable.health!.Enabled = enabled;
    }

    private void UpdateRaroziraGateState(bool dead)
    {
        portalRaroziraRegion.SetActive(dead && isOnPosition);
        portalNavObstacle.SetActive(!dead && isOnPosition);
    }
}
