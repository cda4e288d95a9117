using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Controls;
using Quellmarch.Engine.Ground;
using Quellmarch.Units;

namespace Quellmarch.Squads;

/// <summary>Sends a squad somewhere, stops it, and shows where it goes.</summary>
public static class SquadOrders
{
    private const float Foot = 12; // from the center of a soldier

    extension(SquadBehaviour squad)
    {
        /// <summary>Sends the squad to the touched place.</summary>
        public void ChangeSquadPosition(KelvTouch touch) =>
            squad.ChangeSquadPosition(UniqueGameObjects.GetWorldCamera()!.ScreenToWorld(touch.position), showFeedback: true);

        /// <summary>A new order: all members go there in a new formation, and the squad is no longer marked. With feedback, the place is.</summary>
        public void ChangeSquadPosition(Vector2 point, bool showFeedback)
        {
            squad.Order = new SquadOrder();
            if (!squad.IsTeleporting) squad.SetSelected(false);
            squad.GoTo(point, showFeedback);
        }

        /// <summary>A new order against an enemy whom all members can attack from where they stand. Returns false if somebody has to walk.</summary>
        public bool AttackFromHere(TargetableBehaviour enemy)
        {
            var before = squad.Order;
            squad.Order = new SquadOrder { Target = enemy, HasPlaceInFight = true }; // some weapons only hit him if he is chosen
            if (!new PlaceInFight(squad).IsTakenFor(enemy))
            {
                squad.Order = before;
                return false;
            }
            squad.rallyPoint = squad.Transform.Position.ToVector2();
            return true;
        }

        /// <summary>The player's order to stay here.</summary>
        public void HoldPosition() => squad.StopFor(new SquadOrder { IsToStay = true });

        /// <summary>Whatever the squad was doing, that is over now, for example because a film begins.</summary>
        public void EndOrder() => squad.StopFor(new SquadOrder());

        private void StopFor(SquadOrder order)
        {
            squad.Order = order;
            squad.StopSquad();
        }

        /// <summary>A part of the way to where the squad was sent, or a place nearby. Its order stays the same.</summary>
        public void GoTo(Vector2 point, bool showFeedback = false)
        {
            if (squad.recalculatePositionsOnMove) squad.Reform();
            squad.MoveFormation(point, showFeedback);
            if (squad.isSelected) squad.SelectSquad(); // the flag moves too
        }

        /// <summary>The members go toward the enemy whom they attack, until they can hit him.</summary>
        internal void GoAfter(TargetableBehaviour enemy)
        {
            if (squad.Order.Delay == null) squad.MoveMembers(enemy.GetPosition()); // otherwise it would walk into what it waits for
        }

        /// <summary>The squad makes room for something. It still attacks whoever it was sent against, or waits for them.</summary>
        public void StepAside(Vector2 place) => new PlaceInFight(squad).Take(place);

        /// <summary>Something is in the squad's way, and its destination is in front of that. Without a gate, it waits until there is a way.</summary>
        public void Delay(Vector2 goal, Component? gate = null) => squad.Order.Delay = new Delay(squad.Order.Delay?.Goal ?? goal, gate);

        /// <summary>The squad no longer waits for this. Behind it, the way can still be missing.</summary>
        public void GoOn()
        {
            if (squad.Order.Delay is not { } delay) return;
            squad.Order.Delay = null;
            var nearSide = new GatheringPlace().Find(squad, delay.Goal);
            squad.GoTo(nearSide ?? delay.Goal);
            if (nearSide != null) squad.Delay(delay.Goal);
        }

        /// <summary>Called when a new path has opened. Members that got stuck since this time on the way to their place continue.</summary>
        public void GoOn(double since)
        {
            if (squad.Order.Delay is { } delay)
            {
                if (delay.Gate == null && squad.Order.LastMoved >= since) squad.GoOn();
                return;
            }
            for (var i = 0; i < squad.Count; i++)
                if (squad.squadSlots[i].unit != null && squad.squadSlots[i].order is { Exists: true } order)
                    order.GoOn(since, i * squad.movementDelayBetweenUnits);
        }

        /// <summary>The members gather around the first of them and stay there.</summary>
        public void StopSquad() => squad.MoveFormation(squad.FindFooting(squad.Transform.Position.ToVector2()), showFeedback: false, forStop: true);

        /// <summary>Beside a chasm, the place to the left or right of this one where nobody in the squad is partly over the edge.</summary>
        public Vector2 FindFooting(Vector2 place) => squad.world is { Exists: true, hasChasm: true }
            ? SceneGround.Current.KeepOffSides(place, squad.Count > 1 ? squad.separation + Foot : Foot, squad.GetNavMovementMask()) : place;

        /// <summary>All members stop where they are. This becomes their formation, so that none of them leaves its place again.</summary>
        public void HaltSquad()
        {
            squad.rallyPoint = squad.Transform.Position.ToVector2();
            foreach (var slot in squad.squadSlots)
            {
                if (slot.unit == null) continue;
                var place = slot.unit.Transform.Position.ToVector2();
                slot.position = place - squad.rallyPoint;
                if (slot.order == null) continue;
                slot.order.ChangeRallyPoint(place, showFeedback: false); // ends an order that hasn't begun yet
                slot.order.Stop();
            }
        }

        /// <summary>The speed of the slowest member on its way, without what slows it at the moment; 0 if none can walk.</summary>
        public float GetSpeed()
        {
            var slowest = float.PositiveInfinity;
            foreach (var slot in squad.squadSlots)
                if (slot.unit != null && slot.unit.Get<MovementBehaviour>() is { } movement)
                    slowest = Math.Min(slowest, movement.Speed * (slot.unit.Get<LongWays>()?.GetHaste(squad.rallyPoint) ?? 1));
            return float.IsFinite(slowest) ? slowest : 0;
        }

        /// <summary>The maximum speed for the current order.</summary>
        public void SetPace(float speed)
        {
            foreach (var slot in squad.squadSlots)
                if (slot.order != null) slot.order.Pace = speed;
        }

        public bool IsMoving()
        {
            foreach (var slot in squad.squadSlots)
                if (slot.unit != null && slot.unit.ActiveInScene && slot.order != null && slot.order.IsRunning()) return true;
            return false;
        }

        public void ShowChangeRallyPointFeedback()
        {
            squad.ShowMovementFeedback();
            squad.ShowRallyFlag(looping: false);
        }

        public void ShowMovementFeedback()
        {
            if (squad.player == null || squad.player.movementIndicatorViewTemplate == null) return;
            var marker = PoolManager.Spawn(squad.player.movementIndicatorViewTemplate);
            if (marker != null) marker.Get<MovementIndicatorViewScript>()!.Show(squad.rallyPoint);
        }

        /// <summary>Shows the flag only while the squad moves. With looping, it stays until it is hidden.</summary>
        public void ShowRallyFlag(bool looping)
        {
            if (squad.RallyFlag != null && squad.IsMoving()) squad.RallyFlag.Show(squad.rallyPoint, looping);
        }

        public void HideRallyFlag()
        {
            if (squad.RallyFlag != null) squad.RallyFlag.Hide();
        }

        internal void TakeRallyFlag()
        {
            var order = squad.unit == null ? null : squad.unit.Get<ChangeRallyPointBehaviourBase>();
            var template = order == null ? null : order.GetRallyPointTemplate();
            var flag = template == null ? null : PoolManager.Spawn(template);
            if (flag != null) squad.RallyFlag = flag.Get<RallyFlagScript>();
        }

        internal void ReturnRallyFlag()
        {
            if (squad.RallyFlag != null) PoolManager.ReturnToPoolOrDestroy(squad.RallyFlag.Object);
            squad.RallyFlag = null;
        }

        /// <summary>
        /// Sends only the members, for example to a place on their way: the squad's destination stays. They start one after the other, except for
        /// members that are already moving or just stopping.
        /// </summary>
        public void MoveMembers(Vector2 point, bool forStop = false)
        {
            var delay = 0f;
            for (var i = 0; i < squad.Count; i++)
            {
                var slot = squad.squadSlots[i];
                if (slot.unit == null || slot.isArriving) continue;
                if (slot.order != null) slot.order.Pace = float.PositiveInfinity;
                var place = (point + slot.position).RoundCoordinates();
                if (forStop) Redirect(slot, place);
                else if (slot.order != null && slot.order.IsRunning()) slot.order.JustChangeRallyPoint(place, showFeedback: false);
                else if (slot.order != null) slot.order.ChangeRallyPoint(place, delay, showFeedback: false);
                delay += squad.movementDelayBetweenUnits;
            }
        }
    }

    /// <summary>
    /// Takes effect immediately, even if the member is still waiting for its turn to start. Members that already stand stay where they are:
    /// their places may be on the other side of a barrier.
    /// </summary>
    private static void Redirect(SquadSlot slot, Vector2 place)
    {
        if (slot.order == null) return;
        if (!slot.order.RallyPointRequested && !slot.order.IsRunning())
        {
            if (slot.unit!.Get<ChaseTargetActionScriptMeleeUnits>() is { isActive: false }) slot.order.Stop(); // it may be on its way back from a fight
            return;
        }
        if (slot.order.RallyPointRequested) slot.order.ChangeRallyPoint(slot.unit!.Transform.Position.ToVector2(), showFeedback: false);
        slot.order.JustChangeRallyPoint(place, showFeedback: false);
    }
}
