using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>
/// Calls a ship to the enemy with the most health among those that can be killed instantly. There can only be one ship at a time. If there
/// is no such enemy, the ship comes to her, and the power soon recharges. The player learns why.
/// </summary>
public sealed partial class HeroShatraPowerCallMothershipBehaviour : AnimatedHeroPowerBehaviour, TargetSearcherComparer, TargetSearcherValidator
{
    [NameOf("text")] private const string NobodyToTake = "REFUSED_NOBODY_TO_TAKE";

    private const float SpeedAfterEmptyCall = 15;
    private const int Blaze = 1; // the layer that shows her stronger form

    /// <summary>Has a <see cref="HeroShatraMothershipScript"/> below it.</summary>
    public Template mothershipTemplate = null!;

    private readonly AttackTarget attackTarget = new();
    [Setting("range?")] private readonly Range range = new();
    private readonly ClosestTargetSearcher targetSearcher = new();
    [Setting("damage?")] private readonly TargetSearcherParams searcherParams = new();
    private readonly TargetComparerByDistance distanceComparer = new();
    private readonly Action<BaseDamageBuffModifier> configureDamageBuffModifierDelegate;
    private readonly PoolableGameObjectReference mothershipReference = new();
    private readonly List<ProgressionSystemOwner> stage = [];
    [Setting("extraTargets")] private Configuration mothershipExtraTargetsConfiguration = null!; // set from her settings
    [Setting("enemiesInsideCamera", false)] private bool enemiesInsideCamera = true;
    [PerUse] private float powerRechargeSpeed = 1;

    [Setting("power1SpecialDamageToEnemy.enabled", false)] private bool specialExtraDamageBought;
    [Setting("power1SpecialDamageToEnemy.bonusDamageMultiplier")] private float specialExtraDamageBonusDamageMultiplier;
    [Setting("power1SpecialDamageToEnemy.duration")] private float specialExtraDamageDuration;
    [Setting("power1SpecialExtraCredits.enabled", false)] private bool specialExtraCreditsBought;
    [Setting("power1SpecialExtraCredits.creditsPerEnemy")] private float specialExtraCreditsPerEnemy;
    [Setting("power1SpecialExtraCredits.maxCreditsWon")] private float maxSpecialExtraCreditsPerEnemy;
    private float currentSpecialExtraCredits;

    public HeroShatraPowerCallMothershipBehaviour() => configureDamageBuffModifierDelegate =
        buff => buff.Configure(null, specialExtraDamageDuration, specialExtraDamageBonusDamageMultiplier);

    public override string Obstacle => mothershipReference.Reference == null && FindVictim() == null ? NobodyToTake : "";

    public override bool CanInvoke() => mothershipReference.Reference == null && base.CanInvoke();

    public override float GetRechargeSpeed() => powerRechargeSpeed;

    public int Compare(TargetableBehaviour? x, TargetableBehaviour? y)
    {
        var order = y!.CanBeInstakilled.CompareTo(x!.CanBeInstakilled);
        if (order == 0) order = y.health!.initHealth.CompareTo(x.health!.initHealth);
        return order == 0 ? distanceComparer.Compare(x, y) : order;
    }

    public bool IsValidTarget(TargetableBehaviour target) => target.CanBeInstakilled && (!enemiesInsideCamera || target.IsOnScreen);

    protected override void OnCreate()
    {
        base.OnCreate();
        (searcherParams.source, searcherParams.transform) = (targetable, Transform);
        (searcherParams.sorter, searcherParams.validator) = (this, this);
        targetSearcher.Init();
    }

    protected override void OnStart() => SceneObject.FindAll(stage);

    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        if (animator is Sprite2dSpriteAnimatorByLayers layers && layers.CurrentClip != null)
            layers.SetLayerActive(Blaze, modifiers!.GetModifier(ModifierIdentifiers.HeroShatraSpecialExtraDamage) != null);
    }

    protected override void StartPower()
    {
        var place = Transform.Position.ToVector2();
        attackTarget.SetTarget(FindVictim());
        powerRechargeSpeed = attackTarget.HasTarget() ? 1 : SpeedAfterEmptyCall;
        StartMothership(attackTarget.HasTarget() ? attackTarget.GetTargetPosition().ToVector2() : place);
        if (specialExtraDamageBought)
            ModifierUtils.AddModifier(modifiers, ModifierIdentifiers.HeroShatraSpecialExtraDamage, configureDamageBuffModifierDelegate);
        if (specialExtraCreditsBought) EarnCredits();
    }

    private TargetableBehaviour? FindVictim()
    {
        distanceComparer.referencePosition = Transform.Position with { Z = 0 };
        return targetSearcher.FindTarget(searcherParams, range, Transform.Position.ToVector2());
    }

    private void StartMothership(Vector2 place)
    {
        var ship = PoolManager.Spawn(mothershipTemplate);
        mothershipReference.Reference = ship;
        if (ship == null) return;
        ship.Transform.Place(place.ToVector3());
        var script = ship.GetInChildren<HeroShatraMothershipScript>()!;
        script.Configure(mothershipExtraTargetsConfiguration);
        script.Init(attackTarget);
        if (script.IsEmpty && UniqueGameObjects.GetMainPlayer() is ArmyPlayerController player) player.ShowErrorFeedback(place, NobodyToTake);
    }

    /// <summary>Earns credits for each call, up to a limit for each stage.</summary>
    private void EarnCredits()
    {
        if (stage.Count == 0 || stage[0].ProgressionSystem is not { } progressionSystem) return;
        var credits = Math.Min(specialExtraCreditsPerEnemy, maxSpecialExtraCreditsPerEnemy - currentSpecialExtraCredits);
        progressionSystem.AddExtraHiddenCredits(credits);
        currentSpecialExtraCredits += credits;
    }
}
