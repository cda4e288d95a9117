using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Sprites;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>
/// Leads a pack, which isn't afraid of fire while the alpha is alive. When it has been left alone for a while, the alpha fades: no one
/// notices it, and its first bite is the strongest. When it dies, the pack breaks up.
/// </summary>
public sealed partial class EnemyFenrirWolfAlphaScript : Component, IConfigurationReceiver, Poolable
{
    private const float HiddenAlpha = 0.5f, BuffSeconds = 9999;

    /// <summary>False for one that never fades.</summary>
    public bool hides = true;

    [Setting("invisibleCooldown?")] private readonly Accumulator invisibleCooldown = new() { total = 3 };
    private readonly Action<BaseDamageBuffModifier> buffConfiguration;
    private readonly List<SquadUnit> membersTmp = [];
    [Setting("buffDamageMultiplier?")] private float buffDamageMultiplier = 1.5f;

    private SquadUnitScript squadUnit = null!;
    private HealthBehaviour health = null!;
    private EnemyFenrirWolfRangeAttackBehaviour rangeAttack = null!;
    private TargetableBehaviour targetable = null!;
    private Sprite modelSprite = null!;

    /// <summary>The pack that it leads. The other wolves may already have left it when the alpha dies.</summary>
    private Squad? pack;

    public EnemyFenrirWolfAlphaScript() => buffConfiguration = buff => buff.Configure(null, BuffSeconds, buffDamageMultiplier);

    public bool IsHidden => !targetable.isAutotargetable;

    public void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        invisibleCooldown.Fill();
    }

    public void OnPooled()
    {
        BreakUpPack();
        SetHidden(false);
        invisibleCooldown.Fill();
    }

    protected override void OnCreate()
    {
        squadUnit = Get<SquadUnitScript>()!;
        health = Get<HealthBehaviour>()!;
        rangeAttack = Get<EnemyFenrirWolfRangeAttackBehaviour>()!;
        targetable = Get<TargetableBehaviour>()!;
        modelSprite = GetInChildren<Sprite>()!;
        rangeAttack.RaiseFireEvent.Add(OnBite);
        health.EventDamageReceived.Add(OnDamageReceived);
        health.EventDeath.Add(OnDeath);
        invisibleCooldown.Fill();
    }

    protected override void OnDestroy()
    {
        rangeAttack.RaiseFireEvent.Remove(OnBite);
        health.EventDamageReceived.Remove(OnDamageReceived);
        health.EventDeath.Remove(OnDeath);
        BreakUpPack();
    }

    protected override void OnPhysicsStep()
    {
        if (!health.IsAlive()) return;
        invisibleCooldown.Increase(Time.Delta);
        if ((hides && invisibleCooldown.IsFull()) != IsHidden) SetHidden(!IsHidden);
        if (squadUnit.GetSquad() == pack) return;
        BreakUpPack();
        pack = squadUnit.GetSquad();
        if (pack != null) SetLed(pack.GetMembers(), true);
    }

    private void SetHidden(bool hidden)
    {
        targetable.isAutotargetable = !hidden;
        modelSprite.Alpha = hidden ? HiddenAlpha : 1;
        if (hidden) ModifierUtils.AddModifier(targetable.modifiers, ModifierIdentifiers.FenrirAlphaDamageBuffModifier, buffConfiguration);
        else if (targetable.modifiers != null) targetable.modifiers.RemoveModifier(ModifierIdentifiers.FenrirAlphaDamageBuffModifier);
    }

    private void BreakUpPack()
    {
        if (pack == null) return;
        membersTmp.AddRange(pack.GetMembers()); // a copy, because wolves that leave are removed from the pack's list
        pack = null;
        SetLed(membersTmp, false);
        foreach (var member in membersTmp) member.LeaveSquad();
        membersTmp.Clear();
    }

    private void SetLed(List<SquadUnit> members, bool led)
    {
        foreach (var member in members)
        {
            if (!Exists(member) || squadUnit == member as SquadUnitScript) continue;
            var unit = member.GetGameObject();
            unit.Get<EnemyFenrirWolfRangeAttackBehaviour>()?.HasLeader = led;
            unit.Get<FearFireBehaviour>()?.SetSpecialEnabled(!led);
        }
    }

    private void OnBite(RangeAttackBehaviour attack, AttackTarget target) => invisibleCooldown.Deplete();

    private void OnDamageReceived(HealthBehaviour hurt, DamageData damage) => invisibleCooldown.Deplete();

    private void OnDeath(HealthBehaviour dead)
    {
        SetHidden(false);
        BreakUpPack();
    }
}
