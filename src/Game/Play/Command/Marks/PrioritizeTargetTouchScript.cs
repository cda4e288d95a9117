using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Command;

/// <summary>Clicking an enemy marks it as the first one to attack. Clicking it again removes the mark.</summary>
public sealed class PrioritizeTargetTouchScript : TouchBehaviour
{
    [NameOf("text")] private const string NobodyNear = "REMARK_MARK_NEEDS_SQUAD";

    /// <summary>The number of the player who sets the mark.</summary>
    public int player;

    public Template priorityTargetIndicatorTemplate = null!;

    /// <summary>An additional arrow over the target.</summary>
    public Template? priorityTargetArrowTemplate;

    private readonly List<CanAttackValidator> weapons = []; // some soldiers have one for buildings and one for everybody else
    private World? world;
    private Camera? worldCamera;
    private PoolableStructReference<TargetableBehaviour> lastTargetable;

    public override bool BeginTouch(KelvTouch touch)
    {
        if (touch.fingerId != PlatformInputConfiguration.PRIORITY_TARGET_FINGER_ID || worldCamera == null) return false;
        if (world == null || world.GetPlayerController(player) == null) return false;
        lastTargetable.Reference = PointedAt.ForMark(world, player, worldCamera.ScreenToWorld(touch.position));
        return lastTargetable.Reference != null;
    }

    public override void EndTouch(KelvTouch touch)
    {
        var target = lastTargetable.Reference;
        if (touch.canceled || target == null || !target.IsSelectable()) return;
        var place = worldCamera!.ScreenToWorld(touch.position);
        if (!EnemiesUnderPointer.IsTouched(target, place) && world!.GetMissedEnemy(player, place) != target) return;
        if (PlayersHand.IsAiming) return; // the click is for the power
        touch.canceled = true; // the click wasn't on the ground, so the selection stays
        var controller = world!.GetPlayerController(player)!;
        var parts = target.GetInParents<MultipleTargetsProvider>();
        if (!(Exists(parts) ? controller.ToggleManualTargets(parts.GetMultipleTargets()) : controller.ToggleManualTarget(target))) return;
        Show(priorityTargetIndicatorTemplate, target, controller);
        if (priorityTargetArrowTemplate != null) Show(priorityTargetArrowTemplate, target, controller);
        if (!target.isAutotargetable && controller is ArmyPlayerController army && !CanAnybodyAttack(target, army))
            army.ShowRemark(target.GetTargetPoint(), NobodyNear);
    }

    public override bool SwallowTouches() => false;

    protected override void OnStart()
    {
        world = UniqueGameObjects.GetWorld();
        worldCamera = UniqueGameObjects.GetWorldCamera();
    }

    /// <summary>Some also go to it if it isn't far.</summary>
    private bool CanAnybodyAttack(TargetableBehaviour target, ArmyPlayerController army) =>
        world!.GetSquads().Exists(squad => squad.Get<ChasePriorityTargetSquadScript>()?.GoesTo(target) == true)
        || world.GetPlayerUnits(army.playerName).Exists(unit =>
        {
            weapons.Clear();
            unit.Object.GetAllInChildren(weapons);
            return weapons.Exists(weapon => weapon.CanAttackTarget(target)) || unit.Get<ChaseTargetActionScriptMeleeUnits>()?.GoesTo(target) == true;
        });

    private static void Show(Template template, TargetableBehaviour target, PlayerControllerBase controller)
    {
        var marker = PoolManager.Spawn(template);
        if (marker != null) marker.Get<PriorityTargetViewScript>()!.SetTarget(target, controller);
    }
}
