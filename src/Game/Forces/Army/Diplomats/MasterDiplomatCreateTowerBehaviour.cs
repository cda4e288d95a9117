using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Army;

/// <summary>Builds a small temporary tower next to the diplomat.</summary>
[Setting("towerSpecial.cooldown", Into = "cooldown")]
public sealed partial class MasterDiplomatCreateTowerBehaviour : GenericAnimatedAbilityBehaviour, IConfigurationReceiver
{
    [Carries(typeof(MasterDiplomatTowerScript))] public Template towerTemplate = null!;

    /// <summary>Shown until the tower is finished; has an <see cref="AnimationActivateObjectOnEnd"/>.</summary>
    public Template? risingTemplate;

    private MasterDiplomatTowerChache? towers;
    private Sprite? sprite;
    private Vector2 towerPosition;
    [Setting("towerSpecial.towerSeparation")] private float towerSeparation = 20;
    [Setting("towerSpecial.maxTowersInWorld")] private int maxTowersInWorld;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_ATTACK_1;

    public override bool AbilityCondition() => FindValidPosition() && (towers == null || towers.CachedObjects.Count < maxTowersInWorld);

    public override void PlayAbilityAnimation()
    {
        PlayAnimation();
        if (sprite != null) sprite.FlipX = towerPosition.X < Transform.Position.X;
    }

    public override IEnumerator<Wait> OnAbilityAnimationEvent()
    {
        yield return Wait.Frame;
        CreateTower();
        PlayAbilitySound();
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        cooldown.Deplete();
    }

    public void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        var block = configuration.GetConfiguration("towerSpecial");
        SetEnabled(block.GetBool("enabled", false));
        cooldown.Deplete();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        towers = MasterDiplomatTowerChache.Find();
        sprite = animator == null ? null : animator.Sprite;
    }

    private bool FindValidPosition()
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(Rng.Range(0, 360)));
        towerPosition = Transform.Position.ToVector2() + new Vector2(cos, sin) * towerSeparation;
        var world = UniqueGameObjects.GetWorld();
        return world != null && world.IsValidPosition(towerPosition);
    }

    private void CreateTower()
    {
        var tower = PoolManager.Spawn(towerTemplate);
        if (tower == null) return;
        tower.Transform.Place(towerPosition.ToVector3());
        var rising = risingTemplate == null ? null : PoolManager.Spawn(risingTemplate);
        if (rising == null) return;
        rising.Transform.Place(towerPosition.ToVector3());
        rising.Get<AnimationActivateObjectOnEnd>()!.AddObjectToActivate(tower);
    }
}
