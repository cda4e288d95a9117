using static Quellmarch.Units.ActionsPriorities;

namespace Quellmarch.Units;

/// <summary>The priorities of all actions in the game.</summary>
public sealed class ActionsPrioritiesProvider : IActionsPrioritiesProvider
{
    public Dictionary<string, int> GetPriorities() => new()
    {
        ["DeathActionScript"] = 0,
        ["RecallActionScript"] = 50,
        ["DisableActionScript"] = 100,
        ["RespawnActionScript"] = 125,
        [PRIORITY_KEY_POST_DISABLE_1] = 150,
        ["StunActionScript"] = 200,
        [PRIORITY_KEY_PRE_SPECIAL_ATTACK_1] = 225,
        [PRIORITY_KEY_SPECIAL_ATTACK_1] = 250,
        [PRIORITY_KEY_SPECIAL_ATTACK_2] = 275,
        [PRIORITY_KEY_POST_SPECIAL_ATTACKS] = 290,
        ["ChangeRallyPointBehaviourBase"] = 300,
        ["RelocateOverlappingScript"] = 400,
        ["FlyingUnitRelocateInsideScreen"] = 450,
        ["ApproachAttackTargetActionScript"] = 500,
        [PRIORITY_KEY_PRE_ATTACK_0] = 950,
        [PRIORITY_KEY_PRE_ATTACK_1] = 1000,
        [PRIORITY_KEY_PRE_ATTACK_2] = 1050,
        ["ChasePriorityTargetActionScript"] = 1050,
        ["ReloadAttackBehaviour"] = 1100,
        ["RangeAttackBehaviour"] = 1200,
        [PRIORITY_KEY_POST_ATTACK_1] = 1300,
        ["ChaseTargetActionScript"] = 1500,
        [PRIORITY_KEY_POST_CHASE] = 1505,
        ["EngageTargetWithinPatrolZoneAIActionBehaviour"] = 1510,
        ["PatrolZoneBaseActionBehaviour"] = 1520,
        ["FollowPathBehaviour"] = 1530,
        ["PatrolPointsScript"] = 1535,
        ["CaptureCheckpointAIActionBehaviour"] = 1540,
        ["UnitPassiveRegenerationBehaviour"] = 1900,
        ["IdleBehaviour"] = 2000,
    };
}
