using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine.Drawing;
using Quellmarch.Squads;

namespace Quellmarch.Command;

/// <summary>Clicking an enemy marks it as the first one to attack. Clicking it again removes the mark.</summary>
public sealed class PrioritizeTargetTouchScript : TouchBehaviour
{
    /// <summary>The number of the player who sets the mark.</summary>
    public int player;

    public Template priorityTargetIndicatorTemplate = null!;

    /// <summary>An additional arrow over the target.</summary>
    public Template? priorityTargetArrowTemplate;

    private World? world;
    private GameBackgroundTouchBehaviour? gameBackgroundTouch;
    private Camera? worldCamera;
    private PoolableStructReference<TargetableBehaviour> lastTargetable;

    public override bool BeginTouch(KelvTouch touch)
    {
        if (touch.fingerId != PlatformInputConfiguration.PRIORITY_TARGET_FINGER_ID || world == null || worldCamera == null) return false;
        var controller = world.GetPlayerController(player);
        var point = worldCamera.ScreenToWorld(touch.position);
        var enemy = controller == null ? null : world.GetTouchedEnemy(controller, point);
        lastTargetable.Reference = enemy == null || IsBehindStructure(enemy, point) ? null : enemy;
        return lastTargetable.Reference != null;
    }

    public override void EndTouch(KelvTouch touch)
    {
        var target = lastTargetable.Reference;
        if (touch.canceled || target == null || !target.IsSelectable()) return;
        if (!EnemiesUnderPointer.IsTouched(target, worldCamera!.ScreenToWorld(touch.position))) return;
        if (gameBackgroundTouch != null && gameBackgroundTouch.ExistsPowerSelected()) return; // the click is for the power
        touch.canceled = true; // the click wasn't on the ground, so the selection stays
        var controller = world!.GetPlayerController(player)!;
        var parts = target.GetInParents<MultipleTargetsProvider>();
        if (!(Exists(parts) ? controller.ToggleManualTargets(parts.GetMultipleTargets()) : controller.ToggleManualTarget(target))) return;
        Show(priorityTargetIndicatorTemplate, target, controller);
        if (priorityTargetArrowTemplate != null) Show(priorityTargetArrowTemplate, target, controller);
    }

    public override bool SwallowTouches() => false;

    protected override void OnStart()
    {
        world = UniqueGameObjects.GetWorld();
        gameBackgroundTouch = UniqueGameObjects.GetGameBackgroundTouch();
        worldCamera = UniqueGameObjects.GetWorldCamera();
    }

    /// <summary>
    /// Then the click is for the player's tower in front of him. Of a flyer, who is always in front, only the body counts, and not the flash of his gun.
    /// </summary>
    private bool IsBehindStructure(TargetableBehaviour enemy, Vector2 point) =>
        StructuresUnderPointer.FindFront(world!, player, point) is { Exists: true } structure
        && (enemy.movementSpaceType == MovementSpaceType.Air ? enemy.Get<BasicSpriteTouchBehaviour>() is { } picture && !picture.IsBodyAt(point)
            : structure.Transform.Position.Y < enemy.Transform.Position.Y);

    private static void Show(Template template, TargetableBehaviour target, PlayerControllerBase controller)
    {
        var marker = PoolManager.Spawn(template);
        if (marker != null) marker.Get<PriorityTargetViewScript>()!.SetTarget(target, controller);
    }
}
