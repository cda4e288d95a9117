using Quellmarch.Combat;
using Quellmarch.Engine.Sprites;
using Quellmarch.Settings;

namespace Quellmarch.Enemies;

/// <summary>Her pods leave poison: a puddle on the ground, or a cloud that stays with flying units.</summary>
public sealed partial class EnemyFellwrightBlightMotherRangeAttackBehaviour : RangeAttackBehaviourWithReloadAndProjectile
{
    public Sprite? blightMotherSprite;
    public Template groundAreaTemplate = null!;
    public Template airAreaTemplate = null!;

    [Setting("toxicArea")] private GenericAreaDamageConfiguration areaConfiguration;
    [Setting("airToxicArea")] private GenericAreaDamageConfiguration airAreaConfiguration;

    protected override void ConfigureProjectileDamage(SceneObject projectile, bool targetGround)
    {
        base.ConfigureProjectileDamage(projectile, targetGround);
        var grenade = projectile.Get<GenericAreaCreatorGrenadeScript>();
        if (grenade == null) return;
        // The grenade tells the area who threw it, and at whom.
        grenade.areaTemplate = targetGround ? groundAreaTemplate : airAreaTemplate;
        grenade.Configure(targetGround ? areaConfiguration : airAreaConfiguration);
    }

    protected override Vector2 SetFlip(Vector2 offset) =>
        blightMotherSprite != null && blightMotherSprite.FlipX ? offset with { X = -offset.X } : offset;
}
