using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Army;

/// <summary>Teleports from enemy to enemy, hits each of them, and returns to his starting point.</summary>
[Setting("multiDash?.enabled", false, Into = "abilityEnabled")]
[Setting("multiDash?.minRange", Into = "range.minRange")]
[Setting("multiDash?.maxRange", Into = "range.maxRange")]
[Setting("multiDash?.cooldown", Into = "cooldown")]
public sealed partial class MasterGuardianMultiDashBehaviour : PhasedAbility, IConfigurationReceiver
{
    /// <summary>How far ahead he aims at a moving target, in seconds.</summary>
    private const float Ahead = 0.3f;
    private const float Reach = 15;

    public Sprite sprite = null!;

    /// <summary>Played at each jump.</summary>
    [NameOf("sound")] public string jumpSoundName = "";

    private readonly AbilityAim aim = new();
    private readonly AttackTarget teleportTarget = new();
    [Setting("multiDash?.jumpArea", Into = "maxRange")] private readonly Range teleportJumpRange = new();
    [Setting("multiDash?.damage?")] private readonly Damage damage = new();
    private readonly ClosestTargetSearcher targetSearcher = new();

    // The targets hit during this use, all possible next targets, and those of them that haven't been hit yet.
    private readonly List<TargetableBehaviour> markedTargets = [], tempMarkedList = [], selectedTargetList = [];

    private IAudiable jumpSound = null!;
    private NavMovementBehaviour movement = null!;
    private Vector2 originalPosition;
    [Setting("multiDash?.jumps")] private int totalJumps;
    private int currentJumps;

    public bool ShouldTeleportAgain => currentJumps < totalJumps;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_SPECIAL_ATTACK_1;

    public override bool AbilityCondition() => totalJumps > 0 && aim.Find(range);

    public override void OnStartRunning()
    {
        movement.StandStill();
        tempMarkedList.Clear();
        markedTargets.Clear();
        currentJumps = 0;
        originalPosition = targetable!.GetPosition();
        abilityAnimation.PlayStart(this);
    }

    /// <summary>If he is interrupted, he stays where he is.</summary>
    public override void OnStopRunning()
    {
        base.OnStopRunning();
        currentJumps = 0;
        cooldown.Reset();
    }

    public void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        if (configuration.HasValue("multiDash")) cooldown.Deplete();
    }

    protected override void AfterStart()
    {
        var target = aim.Target.GetTarget();
        if (target != null && target.IsAlive() || aim.Find(range))
        {
            teleportTarget.CopyFromAttackTarget(aim.Target);
            Jump();
        }
        else Return();
    }

    protected override void AfterMiddle()
    {
        if (ShouldTeleportAgain && FindNextTarget()) Jump();
        else Return();
    }

    protected override void TakeEffect()
    {
        var target = isActive ? teleportTarget.GetTarget() : null;
        if (target == null) return;
        markedTargets.Add(target);
        Utils.DoDamage(Object, targetable!.GetPosition().ToVector3(), new DamageParameter
        {
            targetPlayers = targetable.EnemyPlayers, target = target, damage = damage,
        });
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        movement = Get<NavMovementBehaviour>()!;
        jumpSound = new AudioHandlerSoundGroup(jumpSoundName);
        targetSearcher.Init();
        aim.Init(targetable!);
        aim.Search.ignoreBarriers = true;
        aim.Search.targetType = TargetType.Unit;
        aim.Search.movementTargetType = MovementSpaceType.Ground;
        aim.Search.checkStraightNavPath = true;
    }

    private void Jump()
    {
        var place = teleportTarget.GetTargetEstimatedPosition(Ahead).ToVector2();
        sprite.FlipX = place.X < targetable!.GetPosition().X;
        MoveTo(GuardianSteps.StopBefore(place, targetable, Reach));
        currentJumps++;
        jumpSound.Play(Transform);
        abilityAnimation.PlayMiddle(this);
    }

    private void Return()
    {
        if (currentJumps > 0) MoveTo(originalPosition);
        abilityAnimation.PlayEnd(this);
    }

    private void MoveTo(Vector2 place) => Transform.Place(place.ToVector3());

    /// <summary>Selects a random target, but none twice until all others have been hit. A single remaining target is hit again.</summary>
    private bool FindNextTarget()
    {
        tempMarkedList.Clear();
        selectedTargetList.Clear();
        targetSearcher.CollectValidTargets(aim.Search, teleportJumpRange, targetable!.GetPosition(), tempMarkedList);
        foreach (var target in tempMarkedList)
            if (!markedTargets.Contains(target)) selectedTargetList.Add(target);
        if (selectedTargetList.Count == 0 && tempMarkedList.Count > 0)
        {
            markedTargets.Clear();
            selectedTargetList.AddRange(tempMarkedList);
        }
        if (selectedTargetList.Count > 0) teleportTarget.SetTarget(selectedTargetList[Rng.Range(0, selectedTargetList.Count)]);
        var next = teleportTarget.GetTarget();
        return next != null && next.IsAlive();
    }
}
