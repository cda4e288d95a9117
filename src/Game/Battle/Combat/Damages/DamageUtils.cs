using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

// The central method for almost every hit: it determines who is hit and how hard. Handlers of a hit can cause further hits.
public static class DamageUtils
{
    // Healths with several bodies that have already been hit. Each hit in progress uses its own part of the list.
    private static readonly List<HealthBehaviour> avoidMultipleDamageTargets = [];

    extension(Utils)
    {
        /// <summary>
        /// Hits a point on the ground with a height above it. Area damage affects everything around it, other damage only the target.
        /// All units that were hit are added to the results, including dead ones.
        /// </summary>
        public static void DoDamage(SceneObject? damageSource, Vector3 position,
            in DamageParameter damageParameter, List<TargetableBehaviour>? resultTargets = null)
        {
            if (damageParameter.damage.rangeType == RangeType.Area) DoAreaDamage(damageSource, position, damageParameter, resultTargets);
            else DoDirectDamage(damageSource, position, damageParameter, resultTargets);
        }

        public static void DoAreaDamage(SceneObject? damageSource, Vector3 position, in DamageParameter p, List<TargetableBehaviour>? resultTargets = null)
        {
            var targets = Utils.temporaryTargetLists.GetTemporaryList();
            var filter = new TargetsFilter
            {
                areaCenter = position.ToVector2(),
                range = p.damage.areaDamageRange,
                targets = targets,
                movementSpaceType = p.damage.considerAllMovementSpace ? MovementSpaceType.All : GetMovementSpace(p.target, position),
                targetType = TargetType.All,
            };
            if (p.targetPlayers != null) Utils.CollectTargetsInArea(p.targetPlayers, filter);
            else Utils.CollectTargetsInArea(p.targetPlayersFlags, filter);
            if (p.damage.sparesEdges) SpareEdges(filter);
            Strike(damageSource, position, p, targets, resultTargets);
        }

        public static void DoDirectDamage(SceneObject? damageSource, Vector3 position, in DamageParameter p, List<TargetableBehaviour>? resultTargets = null)
        {
            if (p.target == null || p.target.health == null || !p.target.health.IsAlive()) return;
            var targets = Utils.temporaryTargetLists.GetTemporaryList();
            targets.Add(p.target);
            Strike(damageSource, position, p, targets, resultTargets);
        }

        /// <summary>The target's own space. Without a target, a height above a limit is air.</summary>
        public static MovementSpaceType GetMovementSpace(TargetableBehaviour? target, Vector3 position)
        {
            if (target != null) return target.movementSpaceType;
            return position.Z >= Utils.FLYING_UNITS_HEIGHT ? MovementSpaceType.Air : MovementSpaceType.Ground;
        }

        /// <summary>Hits each of the targets, which all need a health. A health with several bodies is only hit once.</summary>
        public static void DoDamageToTargets(Vector2 areaCenter, SceneObject? damageSource,
            Damage damage, bool bleed, List<TargetableBehaviour> targets, bool disableAnimation)
        {
            var count = targets.Count;
            var first = avoidMultipleDamageTargets.Count;
            try
            {
                for (var i = 0; i < targets.Count; i++)
                {
                    var target = targets[i];
                    var health = target.health!;
                    if (health.hasMultipleTargets)
                    {
                        if (avoidMultipleDamageTargets.IndexOf(health, first) >= 0) continue;
                        avoidMultipleDamageTargets.Add(health);
                    }
                    var amount = GetAmount(damage, target, areaCenter);
                    if (damage.distributedDamage) amount /= count;
                    health.doDamage(new DamageData(damageSource, amount, damage.damageType,
                        damage.rangeType, damage.armorPenetration, damage.instakill, disableAnimation)
                    {
                        bleed = bleed,
                    });
                }
            }
            finally
            {
                avoidMultipleDamageTargets.RemoveRange(first, avoidMultipleDamageTargets.Count - first);
            }
        }

        private static void SpareEdges(in TargetsFilter area)
        {
            for (var i = area.targets!.Count - 1; i >= 0; i--)
                if (!Utils.IsInRange(area.areaCenter, area.targets[i].GetPosition(), area.range)) area.targets.RemoveAt(i);
        }

        private static void Strike(SceneObject? damageSource, Vector3 position, in DamageParameter p,
            List<TargetableBehaviour> targets, List<TargetableBehaviour>? resultTargets)
        {
            try
            {
                resultTargets?.AddRange(targets);
                DoDamageToTargets(position.ToVector2(), damageSource, p.damage, p.bleed, targets, p.disableAnimation);
            }
            finally { Utils.temporaryTargetLists.ReleaseList(targets); }
        }

        private static float GetAmount(Damage damage, TargetableBehaviour target, Vector2 areaCenter)
        {
            var amount = damage.rangeType == RangeType.Area && damage.areaDamageReducedByDistance
                ? damage.GetAreaDamage(target.GetPosition() - areaCenter)
                : damage.GetRandomDamage();
            if (target.targetType == TargetType.Structure) amount *= damage.structureDamageMultiplier;
            if (target.movementSpaceType == MovementSpaceType.Air) amount *= damage.airDamageMultiplier;
            if (target.rangeType == TargetRangeType.Ranged && damage.rangeType == RangeType.Melee) amount *= damage.meleeVsRangedMultiplier;
            if (damage.criticalChance >= 1 && Rng.Range(1, 101) <= damage.criticalChance) amount *= damage.criticalMultiplier;
            return amount;
        }
    }
}
