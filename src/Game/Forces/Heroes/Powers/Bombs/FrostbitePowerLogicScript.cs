using Quellmarch.Combat;
using Quellmarch.Engine.Content;

namespace Quellmarch.Heroes;

/// <summary>Freezes everyone where it lands.</summary>
public sealed class FrostbitePowerLogicScript : GenericBombLogicScript
{
    public Template frostbiteAreaTemplate = null!;
    [NameOf("sound")] public string soundOnHitName = "";

    /// <summary>The area is switched off until the bomb lands.</summary>
    protected override void ConfigureOthers(Vector2 target, ParabolaBehaviour parabola)
    {
        var area = PoolManager.Spawn(frostbiteAreaTemplate);
        if (area == null) return;
        area.Transform.Place(target.ToVector3());
        area.Get<AreaEffectBehaviour>()!.Init();
        var freight = parabola.Get<ProjectileActivateObjectOnHit>()!;
        if (freight.soundOnHitName != soundOnHitName)
        {
            freight.soundOnHitName = soundOnHitName;
            freight.InitSound();
        }
        freight.AddObjectToActivate(area);
    }
}
