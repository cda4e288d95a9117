using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Units;

/// <summary>
/// Completes an enemy. Its template only contains its special features; everything that all enemies have in common is added here when
/// it is created. Existing components of the template aren't changed.
/// </summary>
[Order(-50)] // so that the unit's other components find those that are added here
public class EnemyUnitScript : UnitScript
{
    // Only the first entry of each list is used.
    public EnemyUnitDeathConfiguration[] genericDeathConfiguration = [];
    public EnemyUnitShadowConfiguration[] shadowConfigurations = [];
    public EnemyUnitAnimationsConfiguration animationsConfiguration = new();
    public int[] relocateOverlappingPriority = [];
    public HealthBarConfiguration[] healthBarConfiguration = [];
    public bool addSquadUnit = true;

    private SceneObject model = null!;

    /// <summary>Relative to the unit's position.</summary>
    public System.Numerics.Vector3 GetModelPosition() => model.Transform.LocalPosition;

    protected override void OnCreate()
    {
        var child = Object.Child("Model");
        if (child == null) throw new InvalidOperationException($"{Object.Path} has no child \"Model\".");
        model = child;
        AddWalk();
        AddBody();
        AddActions();
        AddRest();
        AddDeathEffect();
        if (relocateOverlappingPriority.Length > 0)
            Object.AddComponentIfNotExist<RelocateOverlappingScript>(script => script.Priority = relocateOverlappingPriority[0]);
        if (Get<TargetableBehaviour>() is { } body && ElbowRoom.IsLarge(body)) Object.AddComponentIfNotExist<ElbowRoom>();
        Object.AddComponentIfNotExist<ApproachAttackTargetActionScript>();
        if (addSquadUnit) Object.AddComponentIfNotExist<SquadUnitScript>();
        var arbiter = Object.AddComponentIfNotExist<ActionsBehaviour>();
        AddHealthBar();
        var chase = GetInChildren<ChaseTargetActionScript>();
        if (chase != null) chase.SetMovement(Get<NavMovementBehaviour>());
        base.OnCreate();
        CreateShadowComponent();
        arbiter.ReloadActions();
    }

    protected virtual void CreateShadowComponent()
    {
        if (shadowConfigurations.Length == 0 || Get<ShadowOwnerBehaviour>() != null) return;
        var shadow = shadowConfigurations[0];
        Object.Add<ShadowOwnerBehaviour>().Configure(shadow.template, shadow.size, 0);
    }

    private void AddWalk()
    {
        var clip = animationsConfiguration.walkAnimationClip;
        if (clip.Length == 0) return;
        if (Get<MovementAnimationDelegate>() != null) FailForAnimationBehaviour(nameof(MovementSimpleAnimationDelegate), clip);
        Object.Add<MovementSimpleAnimationDelegate>().Configure(clip, model.Get<SpriteAnimator>()!);
    }

    private void AddBody()
    {
        Object.AddComponentIfNotExist<QuadTreeBehaviour>();
        var armor = Object.AddComponentIfNotExist<ArmorBehaviour>();
        Object.AddComponentIfNotExist<HealthBehaviour>().armor = armor;
        Object.AddComponentIfNotExist<ModifiersBehaviour>();
        Object.AddComponentIfNotExist<DamageModifierBehaviour>();
        Object.AddComponentIfNotExist<MovementBehaviour>();
        Object.AddComponentIfNotExist<NavMovementBehaviour>().movementAnimationDelegate = GetInChildren<MovementAnimationDelegate>();
        Object.AddComponentIfNotExist<LayerBehaviour>(layer => layer.SetLayer(Layer.LayerName.Entities, 0));
    }

    private void AddActions()
    {
        Object.AddComponentIfNotExist<ChangeRallyPointBehaviour>();
        Object.AddComponentIfNotExist<DeathActionScript>();
        Object.AddComponentIfNotExist<UnitPassiveRegenerationBehaviour>();
        Object.AddComponentIfNotExist<FollowPathBehaviour>();
        Object.AddComponentIfNotExist<StunActionScript>();
        Object.AddComponentIfNotExist<PatrolZoneAIActionBehaviour>();
        Object.AddComponentIfNotExist<EngageTargetWithinPatrolZoneAIActionBehaviour>();
    }

    private void AddRest()
    {
        var clip = animationsConfiguration.idleAnimationClip;
        if (clip.Length == 0) return;
        if (Get<IdleBehaviour>() != null) FailForAnimationBehaviour(nameof(IdleBehaviour), clip);
        var idle = Object.Add<IdleBehaviour>();
        idle.Configure(clip, model.Get<SpriteAnimator>()!);
        idle.random = true;
    }

    private void AddDeathEffect()
    {
        if (genericDeathConfiguration.Length == 0) return;
        var death = genericDeathConfiguration[0];
        // Flying units burst in the air.
        var isFlying = Get<TargetableBehaviour>() is { } t && t.movementSpaceType == MovementSpaceType.Air;
        Object.AddComponentIfNotExist<PeripheralDeathEffectScript>()
            .Configure(death.configuration, death.size, isFlying ? model.Transform : Transform);
    }

    private void AddHealthBar()
    {
        if (healthBarConfiguration.Length == 0 || Get<HealthBarOwnerScript>() != null) return;
        Object.Add<HealthBarOwnerScript>().Configure(healthBarConfiguration[0]);
    }

    private static void FailForAnimationBehaviour(string behaviour, string clip) => throw new InvalidOperationException(
        $"Failed to create dynamically {behaviour} for animation {clip}, it already contains a script {behaviour}.");
}
