using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Army;

/// <summary>Makes bought armor visible: the unit's clips are permanently replaced with those whose names end in "_upgraded".</summary>
public sealed class ArmyUnitSkinScript : Component, IConfigurationReceiver
{
    public const string Upgraded = "_upgraded";

    /// <summary>If content sets none, its own object is used.</summary>
    public SceneObject? unit;

    /// <summary>Displayed after the skin has changed; empty keeps the current one.</summary>
    [NameOf("sprite")] public string defaultSpriteName = "";

    /// <summary>The new silhouette for teleports; empty keeps the current one.</summary>
    [NameOf("sprite")] public string teleportFrame = "";

    private readonly List<Skinnable> skinnables = [];
    private string currentPostfix = "";

    public bool Updated { get; private set; }

    public void OnConfiguration(Configuration configuration)
    {
        if (configuration.GetInt("skin", 0) > 0 && currentPostfix != Upgraded) UpdateSkin(Upgraded);
    }

    public void UpdateSkin(string postfix)
    {
        currentPostfix = postfix;
        if (unit == null) unit = Object;
        DressMoves(unit, postfix);
        DressAttack(unit, postfix);
        DressSwap(unit, postfix);
        skinnables.Clear();
        unit.GetAll(skinnables);
        foreach (var skinnable in skinnables) skinnable.UpdateSkin(postfix);
        var named = unit.Get<NamedSpriteComponent>();
        if (named != null && defaultSpriteName.Length > 0)
        {
            named.spriteName = defaultSpriteName;
            named.ForceSetSprite();
        }
        Updated = true;
    }

    private static void DressMoves(SceneObject unit, string postfix)
    {
        var idle = unit.Get<IdleBehaviour>();
        if (idle != null) idle.Configure(idle.idleClipName + postfix, idle.animator!);
        var walk = unit.Get<MovementSimpleAnimationDelegate>();
        if (walk != null) walk.Configure(walk.movementClipName + postfix, walk.animator!);
        var ways = unit.Get<MovementMultipleAnimationDelegate>();
        if (ways != null) ways.Configure(ways.movementClipName + postfix, ways.movementUpClipName + postfix, ways.movementDownClipName + postfix);
        var death = unit.Get<SimpleAnimationDeathHandlerBehaviour>();
        if (death != null) death.Configure(death.deathClipName + postfix);
    }

    private static void DressAttack(SceneObject unit, string postfix)
    {
        var shoot = unit.Get<RangeAttackMultipleDirectionAnimationDelegate>();
        if (shoot != null) shoot.Configure(shoot.shootClipName + postfix, shoot.shootUpClipName + postfix, shoot.shootDownClipName + postfix);
        if (shoot is RangeAttackMultipleDirectionAnimationMarine marine)
            marine.ConfigureAdditionalClips(marine.shootUpAngleClipName + postfix, marine.shootDownAngleClipName + postfix);
        var reload = unit.Get<ReloadAttackBehaviourWithAnimation>();
        if (reload != null)
            reload.Configure(Extend(reload.reloadClipName, postfix), Extend(reload.reloadUpClipName, postfix), Extend(reload.reloadDownClipName, postfix));
        if (reload is ReloadAttackBehaviourMarine angles)
            angles.ConfigureAdditionalClips(angles.reloadUpAngleClipName + postfix, angles.reloadDownAngleClipName + postfix);
        var tracking = unit.Get<RotationTrackingBehaviour>();
        if (tracking != null) tracking.Configure(tracking.rotationAnimationName + postfix);
    }

    private void DressSwap(SceneObject unit, string postfix)
    {
        var swap = unit.Get<UnitArmySwapScript>();
        if (swap == null) return;
        swap.unitArmorTeleportInAnimationName = Extend(swap.unitArmorTeleportInAnimationName, postfix);
        swap.unitArmorTeleportOutAnimationName = Extend(swap.unitArmorTeleportOutAnimationName, postfix);
        if (teleportFrame.Length > 0) swap.teleportFrame = teleportFrame;
    }

    private static string Extend(string name, string postfix) => name.Length == 0 ? name : name + postfix;
}
