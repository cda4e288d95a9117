using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Sprites;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Army;

/// <summary>Lets a pilot who has lost his mecha call a new one after some time and jump into it.</summary>
public sealed class MechaPilotCallMechaActionBehaviour : GenericAnimatedAbilityBehaviour
{
    private const float SpawnDelay = 1.25f;
    private const float JumpHeight = 40;
    private const float VisionRange = 200, VisionTime = 2.5f, VisionFade = 0.25f;

    /// <summary>The distance between the pilot and the new mecha.</summary>
    public float mechaPositionOffset = 70;

    /// <summary>The pilot during the jump.</summary>
    public Template pilotJumpTemplate = null!;
    public Vector3 pilotJumpStartPositionOffset = new(0, 0, 50);
    public int pilotJumpGravity = -2000;
    public float pilotJumpT1 = 0.6f;

    /// <summary>Makes the place visible during the arrival.</summary>
    public Template armyVisionTemplate = null!;

    [NotAuthored, PerUse] public Template? mechaSquadToCall;

    private readonly Action spawnSquad;
    private SquadMemberBehaviour? squadMember;
    private SceneObject? mechaSquadObject;
    private int tweenDelayToSpawnId = -1;
    private bool isCalling;

    public MechaPilotCallMechaActionBehaviour() => spawnSquad = SpawnSquad;

    /// <summary>Has to be called for each ejected pilot.</summary>
    public void Init(float timeToLive)
    {
        cooldown.total = timeToLive;
        cooldown.Reset();
        SetCommandPoints(1);
    }

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_SPECIAL_ATTACK_1;

    public override bool AbilityCondition() => abilityEnabled && mechaSquadToCall != null && base.AbilityCondition();

    public override void OnStartRunning()
    {
        SetCalling(true);
        tweenDelayToSpawnId = Work.Call(this, SpawnDelay, spawnSquad);
        base.OnStartRunning();
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        CancelSpawn();
        SetCalling(false);
    }

    public void SpawnSquad()
    {
        CancelSpawn();
        if (targetable!.GetPlayerController() is not ArmyPlayerController player) return;
        var place = FindPlace();
        mechaSquadObject = player.SpawnSquadOnlyWithPosition(place, mechaSquadToCall!, consumeCommandPoints: false);
        if (mechaSquadObject != null && mechaSquadObject.Get<SquadBehaviour>() is { } mecha)
        {
            SetCommandPoints(0); // it has the pilot's place now, even if he is sent home before he jumps
            mecha.ChangeSquadPosition(place, showFeedback: true);
            player.OnSquadDeployed(mecha);
        }
        Utils.CreateTemporaryVision(armyVisionTemplate, Players.PLAYER_0, VisionRange, place, VisionTime, VisionFade);
    }

    public override void OnAnimationAbilityEnd(SpriteAnimator? animator, Clip? clip)
    {
        if (!IsActiveAndEnabled || !isActive || !ReferenceEquals(clip, this.clip)) return;
        if (tweenDelayToSpawnId >= 0) SpawnSquad(); // if the clip is too short, he still gets his mecha
        if (mechaSquadObject != null) JumpToMecha(new Vector3(mechaSquadObject.Transform.Position.ToVector2(), JumpHeight));
        StopRunning();
        if (squadMember == null || squadMember.squad == null) return;
        SetCommandPoints(0);
        squadMember.squad.DismissSquad(playSound: false);
    }

    public void JumpToMecha(Vector3 destination)
    {
        var from = Transform.Position with { Z = 0 };
        var jumper = PoolManager.Spawn(pilotJumpTemplate);
        if (jumper == null) return;
        jumper.Transform.Place(from);
        var flight = jumper.Get<ParabolaBehaviour>()!;
        (flight.g, flight.t1) = (pilotJumpGravity, pilotJumpT1);
        flight.Fire(from + pilotJumpStartPositionOffset, destination, new AttackTarget());
    }

    public override void OnPooled()
    {
        base.OnPooled();
        CancelSpawn();
        SetCalling(false);
        mechaSquadObject = null;
        if (health != null) health.SetToMax();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        squadMember = Get<SquadMemberBehaviour>();
    }

    /// <summary>In front of him, but not beyond something that he couldn't cross.</summary>
    private Vector2 FindPlace()
    {
        var from = targetable!.GetPosition();
        var side = animator!.Get<Sprite>()!.FlipX ? -1 : 1;
        NavMesh2dUtils.CheckStraightNavPath(
            from.ToVector3(), (from + new Vector2(side * mechaPositionOffset, 0)).ToVector3(), out var end, NavMeshAreaMasks.Walkable);
        var place = targetable.CanLeapTo(end.ToVector2()) ? end.ToVector2() : from;
        return NavMesh2dUtils.AdjustsPositionToWorld(place, mechaPositionOffset, NavMeshAreaMasks.Walkable);
    }

    /// <summary>The pilot is invulnerable meanwhile.</summary>
    private void SetCalling(bool calling)
    {
        if (isCalling == calling) return;
        isCalling = calling;
        targetable!.CanReceiveModifier = !calling;
        if (health != null) health.invulnerable = calling;
    }

    private void CancelSpawn()
    {
        Work.Cancel(tweenDelayToSpawnId);
        tweenDelayToSpawnId = -1;
    }

    private void SetCommandPoints(int points)
    {
        var squad = squadMember == null ? null : squadMember.squad;
        if (squad != null && squad.Get<CommandPointsScript>() is { } cost) cost.commandPoints = points;
    }
}
