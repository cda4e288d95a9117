using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Command;
using Quellmarch.Hud;
using Quellmarch.Settings;

namespace Quellmarch.Bosses;

/// <summary>
/// The boss of the Raad at one of his places. While he is dead, his portal is open. He comes back after some time, unless someone has gone
/// through it.
/// </summary>
public sealed class RaadBossScript : Component, IConfigurationReceiver
{
    public RaadBossModel model = null!;

    /// <summary>Lets the Rarozira into the portal. Switched on while he is dead.</summary>
    public SceneObject portalRaroziraRegion = null!;

    /// <summary>Keeps everyone out of the portal. Switched on while he is alive.</summary>
    public SceneObject portalNavObstacle = null!;

    private readonly List<RaadBossSpecialAttackScript> specialAttacks = [];
    private RaadBossPowersActionBehaviour powersAction = null!;
    private TargetableBehaviour targetable = null!;
    private DisableActionScript disableAction = null!;
    private BeyondHarmScript beyondHarm = null!; // while he talks
    private BossFightView? bossFightView;
    private bool isOnPosition, isDead, respawnDisabled;

    public Event EventBossDeath { get; } = new();

    /// <summary>Raised when he is about to come back.</summary>
    public Event EventBossPreRespawn { get; } = new();

    public Event EventBossRespawn { get; } = new();

    /// <summary>Until he stands in his portal, he can't begin the fight: he would drop his first charges.</summary>
    public bool IsRising { get; private set; }

    /// <summary>The panel shows his health, and how much of it he regains.</summary>
    public void SetFightView(BossFightView? view)
    {
        bossFightView = view;
        ClaimFightView();
        Get<RaadBossTotalRageSpecialAttackScript>()?.SetFightView(view as RaadBossFightView);
    }

    /// <summary>From now on, the panel is about him here, and no longer about him at another place.</summary>
    public void ClaimFightView()
    {
        if (bossFightView != null) bossFightView.SetBoss(Get<HealthBehaviour>()!);
    }

    public void OnConfiguration(Configuration configuration)
    {
        if (configuration.HasValue("delayAfterAttacks")) model.Configure(configuration.GetFloat("delayAfterAttacks"));
    }

    /// <summary>He rises, but does nothing yet, and nobody shoots at him while he talks.</summary>
    public void Spawn(int portal)
    {
        Object.SetActive(true);
        EnableTargetable(false);
        beyondHarm.Enabled = true;
        (isOnPosition, respawnDisabled, IsRising) = (true, false, true);
        disableAction.DisableObject();
        model.Spawn(() =>
        {
            IsRising = false;
            UpdateRaroziraGateState(dead: false);
        });
    }

    /// <summary>The fight begins.</summary>
    public void Activate()
    {
        EnableTargetable(true);
        beyondHarm.Enabled = false;
        disableAction.EnableObject();
        foreach (var attack in specialAttacks) attack.Init();
        powersAction.OnBossStart();
    }

    /// <summary>His next death at this place is permanent.</summary>
    public void DisableRespawn() => respawnDisabled = true;

    /// <summary>He leaves this place permanently.</summary>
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
        beyondHarm = Get<BeyondHarmScript>()!;
        Object.GetAll(specialAttacks);
        var respawn = Get<RaadBossRespawnActionScript>()!;
        respawn.EventRespawned.Add(_ => HandleRespawned());
        respawn.EventPreRespawn.Add(_ => EventBossPreRespawn.Raise());
        Get<HealthBehaviour>()!.EventDeath.Add(_ => HandleDeath());
    }

    /// <summary>If the fight begins elsewhere, he is switched off here. Until now, only his view has kept him invisible.</summary>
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
        targetable.SetSelectable(); // his death had turned this off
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
