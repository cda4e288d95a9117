using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Heroes;
using Quellmarch.Hud;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Stages;

/// <summary>
/// Every now and then, the Ambassadress survives a deadly hit. A sign above her shows when she is hurt or about to be hit by a stone.
/// </summary>
public sealed partial class AmbassadressLifeSaverBehaviour : ActionBehaviour, IConfigurationReceiver
{
    private const float AlertRange = 35, WarningTime = 2;

    /// <summary>The sign, which is shown for a short time.</summary>
    public SceneObject specialWarning = null!;

    [Setting("lifeSaver.cooldown")] private readonly Accumulator cooldown = new();
    private readonly Accumulator cooldownAlert = new() { total = 0.1f };
    private readonly Action<HeroMarinePowerInvencibleModifier> shieldConfigurator;
    [Setting("lifeSaver.minLife")] private float minLife;
    [Setting("lifeSaver.invencibleDuration")] private float invencibleDuration;
    private int warningTween;
    private HealthBehaviour health = null!;
    private ModifiersBehaviour? modifiers;
    private MeteoriteControllerScript? meteorites;
    private HeroPortraitUIPortraitScript? portrait;

    public AmbassadressLifeSaverBehaviour() => shieldConfigurator = shield => shield.Configure(null, invencibleDuration);

    private bool IsShielded => modifiers != null && modifiers.GetModifier<HeroMarinePowerInvencibleModifier>() != null;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_SPECIAL_ATTACK_1;

    public void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        cooldown.Fill();
    }

    public override void RunPassive()
    {
        cooldown.Increase(Time.Delta);
        if (!cooldownAlert.IsDue(Time.Delta)) return;
        if (meteorites == null) return;
        foreach (var warning in meteorites.meteoriteWarningList)
            if (Utils.IsInRange(Transform.Position.ToVector2(), warning.Transform.Position.ToVector2(), AlertRange)) RedAlert();
    }

    /// <summary>Her portrait turns red as well.</summary>
    public void RedAlert()
    {
        LoadPortrait();
        if (portrait != null) portrait.DoDamageFeedback();
        ShowWarning();
    }

    protected override void OnCreate()
    {
        (health, modifiers) = (Get<HealthBehaviour>()!, Get<ModifiersBehaviour>());
        health.EventPreProcessDamage.Add(PreProcessDamage);
        health.EventDamageReceived.Add(OnHeroDamageReceived);
        specialWarning.SetActive(false);
    }

    protected override void OnStart()
    {
        meteorites = SceneObject.FindFirst<MeteoriteControllerScript>();
        LoadPortrait();
    }

    protected override void OnDestroy() => health.EventPreProcessDamage.Remove(PreProcessDamage);

    private void PreProcessDamage(HealthBehaviour.HealthEvent hit)
    {
        if (!cooldown.IsFull() || !IsActiveAndEnabled || IsShielded) return;
        if (!hit.damageData.instakill && health.currentHealth - hit.damageData.damage > 0) return;
        health.currentHealth = Math.Min(health.currentHealth, minLife);
        ModifierUtils.AddModifier(modifiers, null, shieldConfigurator);
        cooldown.Reset();
        (hit.damageData.damage, hit.damageData.instakill) = (0, false);
    }

    private void OnHeroDamageReceived(HealthBehaviour from, DamageData damage)
    {
        if (damage.damage > 0) ShowWarning();
    }

    private void ShowWarning()
    {
        specialWarning.SetActive(true);
        Work.Cancel(warningTween);
        warningTween = Work.Call(this, WarningTime, () => specialWarning.SetActive(false));
    }

    private void LoadPortrait()
    {
        if (portrait == null && UniqueGameObjects.GetSecondaryHeroPortrait() is { } hers)
            portrait = hers.GetInChildren<HeroPortraitUIPortraitScript>(includeInactive: true);
    }
}
